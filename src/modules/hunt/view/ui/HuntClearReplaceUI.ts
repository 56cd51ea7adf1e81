import { button, Dialog, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { sectionTitle } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';

const row = { type: 2, space: 12, x: 40, width: 540, height: 86, align: 'center' } as const;

export class HuntClearReplaceUI extends layoutOf(Dialog)(
  { width: 620, height: 590 },
  image('', look.dialog),
  image('', { skin: 'huntGame/imgJilu.png', centerX: 0, y: 14 }),
  sectionTitle('上次记录', { centerX: 0, y: 90 }),
  itemGridHBox('itemPre', { ...row, y: 134 }),
  sectionTitle('本次记录', { centerX: 0, y: 240 }),
  itemGridHBox('itemCurr', { ...row, y: 284 }),
  label('', { text: '是否替换?', font: 'KaiTi', fontSize: 30, centerX: 0, y: 396 }),
  label('', { text: '替换后将作为后续扫荡奖励', fontSize: 21, color: '#74848e', centerX: 0, y: 440 }),
  button('btnCancle', { ...look.sideButton, label: '取 消', centerX: -120, bottom: 36 }),
  button('btnReplace', { ...look.mainButton, label: '替 换', centerX: 120, bottom: 36 }),
) {}
