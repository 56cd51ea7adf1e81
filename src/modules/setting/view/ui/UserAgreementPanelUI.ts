import { box, button, Dialog, htmlText, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';

const text = { x: 22, y: 18, width: 545, height: 764, leading: 10, wordWrap: true, overflow: 'scroll' } as const;

export class UserAgreementPanelUI extends layoutOf(Dialog)(
  { width: 651, height: 900 },
  image('', look.dialog),
  label('lblTitle', { ...look.dialogTitle, centerX: 0, y: 16, width: 480, align: 'center' }),
  box(
    '',
    { x: 31, y: 70, width: 589, height: 800 },
    image('', look.inset),
    label('txtPlain', text),
    htmlText('txtHtml', text),
  ),
  button('btnClose', look.close),
) {}
