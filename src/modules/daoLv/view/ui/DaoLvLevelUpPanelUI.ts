import { box, hbox, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { attributeList } from '#ui/rows/parts';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

const large = { ...look.outlined, font: 'KaiTi', fontSize: 32 } as const;

export class DaoLvLevelUpPanelUI extends layoutOf(SuccessPopup)(
  { height: 407, titleSkin: 'res/bg/img_sjcg.png' },
  hbox(
    '',
    { centerX: 0, y: 128, space: 12, align: 'middle', mouseEnabled: false },
    label('txt_name', large),
    image('', { skin: 'daoLv/img_xin.png', width: 48, height: 48 }),
    label('txt_val', { ...large, color: '#ffc7d6' }),
  ),
  ornateHeading('主角加成', 192),
  box(
    '',
    { centerX: 0, y: 240, width: 520, height: 110, mouseEnabled: false },
    image('', look.inset),
    attributeList('txt_attr', { x: 10, y: 14, width: 490, height: 40, columns: 2, align: 'center', isCentred: true }),
    mhtml('txt_desc', { x: 10, y: 58, width: 500, height: 46, align: 'center', wordWrap: true, fontSize: 22 }),
  ),
) {}
