import { box, button, Dialog, hbox, image, label, layoutOf, panel } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

export class RealmBattleTipUI extends layoutOf(Dialog)(
  { width: 629, height: 600 },
  image('', look.dialog),
  label('', { ...contestLook.dialogTitle, text: '境域说明' }),
  button('btnClose', look.close),
  label('', { text: '所在境域', x: 34, y: 124 }),
  image('iconRealm', { x: 140, y: 90, width: 92, height: 92 }),
  label('', { text: '所有境域', x: 34, y: 218 }),
  hbox('boxRealms', { x: 140, y: 194, space: 2 }),
  box(
    '',
    { x: 28, y: 290, width: 573, height: 280 },
    image('', look.inset),
    panel(
      '',
      { x: 18, y: 16, width: 537, height: 248, vScrollBarSkin: '' },
      mhtml('txt_rules', { width: 537, leading: 10, wordWrap: true }),
    ),
  ),
) {}
