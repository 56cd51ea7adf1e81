import { button, Dialog, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';

const column = { y: 222, width: 170, align: 'center', color: '#8a5a1e' } as const;

export class TeHuiTipPanelUI extends layoutOf(Dialog)(
  { width: 580, height: 360 },
  image('', look.dialog),
  label('', { ...look.dialogTitle, text: '提 示', centerX: 0, y: 22 }),
  label('txt_offer', { centerX: 0, y: 106, fontSize: 25 }),
  label('', { text: '是否确认单独购买？', centerX: 0, y: 150, fontSize: 25 }),
  label('', { ...column, text: '单独购买', left: 80 }),
  label('', { ...column, text: '全部购买', right: 80 }),
  button('btn_one', { ...look.sideButton, left: 80, y: 260 }),
  button('btn_all', { ...look.mainButton, right: 80, y: 260 }),
  button('btn_close', look.close),
) {}
