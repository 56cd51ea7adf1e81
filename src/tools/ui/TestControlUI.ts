import { button, checkBox, layout } from '#engine';

const key = { skin: 'common/btn_simple1.png', x: 20, width: 72, height: 40, labelSize: 18, labelColors: '#ead3ad' };

export class TestControlUI extends layout(
  { width: 200, height: 720 },
  button('btnMons', { ...key, label: '加怪', y: 20 }),
  checkBox('chkgrid', { skin: 'common/checkbox.png', stateNum: 2, label: '显示地图格子', labelSize: 18, x: 20, y: 74 }),
  button('btnQ', { ...key, label: 'Q', y: 128 }),
  button('btnE', { ...key, label: 'E', y: 182 }),
  button('btnR', { ...key, label: 'R', y: 236 }),
  button('btn1', { ...key, label: '1', y: 290 }),
  button('btnUI', { ...key, label: '加UI', y: 344 }),
  button('btnDebug', { ...key, label: 'debug', y: 398 }),
) {}
