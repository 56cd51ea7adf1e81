import { filled, look } from '#ui/controls/look';

/** What the layouts of the contests have in common. */
export const contestLook = {
  filled,
  /** A window that covers the screen. */
  screen: { width: 720, height: 1280, centerX: 0 },
  /** Made for the tallest screen: a shorter one shows its middle. */
  backdrop: { width: 720, height: 1560, centerY: 0 },
  /** Words on a backdrop. */
  light: look.outlined,
  gold: { color: '#f7e6b5', stroke: 3, strokeColor: '#1d2b2e' },
  shade: { ...look.darkPlate, mouseEnabled: false, ...filled },
  /** The line of a list's headings. */
  heads: { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', height: 40 },
  smallButton: { ...look.mainButton, width: 142, height: 52, labelSize: 28 },
  back: { stateNum: 1, x: 12, y: 10, width: 76, height: 76 },
  help: { skin: 'common/img_notice.png', width: 42, height: 42 },
  plus: { skin: 'common/img_add.png', width: 32, height: 32 },
  nothing: { skin: 'res/bg/img_kkry.png', centerX: 0, centerY: 0, visible: false },
  dialogTitle: { ...look.dialogTitle, centerX: 0, y: 22 },
} as const;
