/** Development tools are dark, with light words. */
export const LIGHT = '#dbd0b3';

export const toolButton = {
  skin: 'common/btn_4.png',
  width: 40,
  height: 30,
  labelSize: 12,
  labelColors: '#ead3ad',
} as const;

export const toolTabs = { stateNum: 2, labelColors: '#cfe0da,#fff4cf' } as const;

/** A field to type in, as large as a short value needs it. */
export const toolInput = {
  skin: 'common/textinput.png',
  sizeGrid: '8,8,8,8',
  width: 72,
  height: 32,
  fontSize: 20,
  color: LIGHT,
  align: 'center',
} as const;

/** The tester and the editor are sheets of paper with small black words. */
export const PAPER = '#f1ecdf';
export const small = { fontSize: 14, color: '#000000' } as const;
export const smallInput = { ...toolInput, height: 26, fontSize: 14 } as const;
export const smallArea = { ...smallInput, align: 'left', padding: '6,8,6,8', multiline: true, wordWrap: true } as const;
export const smallCheck = {
  skin: 'common/checkbox_0.png',
  stateNum: 3,
  labelSize: 14,
  labelColors: '#000000',
} as const;
export const smallCombo = {
  skin: 'common/combobox.png',
  sizeGrid: '8,44,8,12',
  height: 30,
  labelSize: 14,
  labelPadding: '0,30,0,6',
} as const;
export const wideButton = { ...toolButton, sizeGrid: '8,8,8,8', width: 72, height: 28, labelSize: 14 } as const;
