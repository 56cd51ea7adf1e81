import { box, button, checkBox, hbox, image, label, layout, vbox } from '#engine';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';

const link = { underline: true, color: '#2c7a92', fontSize: 21 } as const;
const tick = { skin: 'common/checkbox.png', stateNum: 2, labelSize: 25, labelColors: '#2d3f48', centerY: 0 } as const;
const service = (name: string) => ({ skin: `setting/btn_${name}.png`, stateNum: 1, width: 100, height: 100 });

export class SettingUI extends layout(
  { width: 614, height: 744 },
  box(
    '',
    { x: 20, y: 16, width: 574, height: 250 },
    image('', look.row),
    portrait('head', { x: 26, y: 26, width: 140, height: 140 }),
    button('btnHead', { skin: 'common/btn_change.png', x: 132, y: 132 }),
    label('lblAttrs', { ...link, text: '详细属性', x: 26, y: 196, width: 140, align: 'center' }),
    hbox(
      '',
      { x: 200, y: 20, space: 12, align: 'middle' },
      label('lblName', { fontSize: 30 }),
      button('btnName', { skin: 'common/btn_change2.png' }),
    ),
    label('lblLevel', { x: 200, y: 72, color: '#b0562c' }),
    label('lblGuild', { x: 200, y: 114 }),
    label('lblServer', { x: 200, y: 154 }),
    hbox(
      '',
      { x: 200, y: 192, space: 12, align: 'middle' },
      label('lblId'),
      button('btnCopy', { skin: 'setting/btn_copy.png', stateNum: 1, width: 72, height: 34 }),
    ),
  ),
  box(
    '',
    { x: 20, y: 282, width: 574, height: 84 },
    image('', look.inset),
    checkBox('chkMusic', { ...tick, label: '音乐', x: 44 }),
    checkBox('chkSound', { ...tick, label: '音效', x: 218 }),
    checkBox('chkDetail', { ...tick, label: '战斗详情', x: 392 }),
  ),
  hbox(
    'boxServices',
    { centerX: 0, y: 390, space: 12 },
    button('btnNotice', service('gg')),
    button('btnService', service('kf')),
    button('btnCode', service('dhm')),
    button('btnAgreement', service('yh')),
    button('btnPrivacy', service('ys')),
  ),
  image('', { ...look.divider, x: 40, y: 510, width: 534 }),
  vbox(
    'boxBottom',
    { centerX: 0, y: 540, space: 16, align: 'center' },
    vbox(
      'boxLinks',
      { space: 16, align: 'center' },
      label('lblChildren', { ...link, text: '儿童隐私保护政策' }),
      label('lblInfoUse', { ...link, text: '个人信息收集使用清单' }),
      label('lblInfoShare', { ...link, text: '个人信息第三方共享清单' }),
    ),
    hbox(
      'boxAccount',
      { space: 60 },
      button('btnSwitch', { ...look.sideButton, label: '切换账号', labelSize: 26, height: 52 }),
      button('btnExit', { ...look.sideButton, label: '退出游戏', labelSize: 26, height: 52 }),
    ),
  ),
  label('lblAddress', { left: 20, bottom: 6, fontSize: 18 }),
  label('lblVersion', { right: 20, bottom: 6, fontSize: 18 }),
) {}
