const caption = { labelFont: 'KaiTi', labelSize: 32, labelColors: '#fefeff' } as const;

/** As large as what it stands in. */
export const filled = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * How windows look, for their layouts: spread an entry into a control, and add its place and words.
 *
 * `button('btn_get', { ...look.mainButton, label: '领 取', centerX: 0, bottom: 24 })`
 */
export const look = {
  /** The button that a window is there for. */
  mainButton: { skin: 'common/btn_1.png', ...caption },
  /** Any other button beside it. */
  sideButton: { skin: 'common/btn_2.png', ...caption },

  /** The ground of a small window. Its title stands in the head. */
  dialog: { skin: 'common/img_panelDimin.png', sizeGrid: '131,147,40,165', ...filled },
  dialogTitle: { fontSize: 26, color: '#f7e6b5' },
  /** Closes the `Dialog` that it stands in. */
  close: { name: 'close', skin: 'common/btn_close.png', right: -6, top: -6, width: 54, height: 54 },

  checkBox: { skin: 'common/checkbox.png', stateNum: 2, labelSize: 23, labelColors: '#2d3f48' },
  /** Its `cell` is `ComboListItem`. */
  comboBox: {
    skin: 'common/combobox.png',
    sizeGrid: '8,44,8,12',
    height: 41,
    labelSize: 23,
    labelPadding: '0,40,0,12',
    itemHeight: 41,
  },

  /** Words that stand directly on a picture. */
  outlined: { color: '#fbf9fa', stroke: 3, strokeColor: '#1d2b2e' },
  /** Darkens a picture under light words. */
  darkPlate: { skin: 'common/img_blackBg.png', sizeGrid: '8,10,8,10' },
  /** Lies under an amount that the player holds. */
  moneyPlate: { skin: 'common/img_moneyBg.png', sizeGrid: '0,25,0,25' },
  /** Runs between two sections. */
  divider: { skin: 'common/img_line.png', sizeGrid: '0,22,0,22' },

  /** Lies under a text or under items, as large as their box. */
  inset: { skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12', ...filled },
  /** Lies under each row of a list. */
  row: { skin: 'common/img_giftBg.png', sizeGrid: '10,10,10,10', ...filled },
} as const;
