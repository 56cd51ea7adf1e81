import { box, button, Dialog, data, image, label, layoutOf, list } from '#engine';
import type { EmailData } from '#proto';
import { look } from '#ui/controls/look';
import { ItemGridRender100 } from '#ui/items/ItemGridRender100';
import { mhtml } from '#ui/text/parts';

export class MailInfoPanelUI extends layoutOf(Dialog)(
  { width: 651, height: 800 },
  data<EmailData>(),
  image('', look.dialog),
  mhtml('txt_title', {
    centerX: 0,
    y: 16,
    width: 480,
    height: 44,
    align: 'center',
    ...look.dialogTitle,
  }),
  box(
    'box_letter',
    { x: 31, width: 589, top: 70, bottom: 107 },
    image('', look.inset),
    mhtml('txt_details', { x: 23, width: 543, top: 20, bottom: 96, leading: 10, wordWrap: true, overflow: 'scroll' }),
    label('txt_sender', { right: 23, bottom: 18, align: 'right', leading: 8, fontSize: 21, color: '#6f7d80' }),
  ),
  box(
    'box_goods',
    { x: 31, width: 589, bottom: 107 },
    image('', look.inset),
    list('list_goods', {
      cell: ItemGridRender100,
      x: 32,
      y: 16,
      width: 524,
      repeatX: 5,
      spaceX: 6,
      spaceY: 5,
      vScrollBarSkin: '',
    }),
  ),
  button('btn_get', { ...look.mainButton, label: '领 取', centerX: 0, bottom: 31 }),
  button('btn_del', { ...look.sideButton, label: '删 除', centerX: 0, bottom: 31 }),
  button('btnClose', look.close),
) {}
