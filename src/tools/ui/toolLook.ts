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
