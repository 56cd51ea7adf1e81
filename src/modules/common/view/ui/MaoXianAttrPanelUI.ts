import { box, Dialog, image, label, layoutOf, list, panel, vbox } from '#engine';
import { look } from '#ui/controls/look';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { HtmlTextRender } from '#ui/text/HtmlTextRender';

const WIDTH = 588;
const rule = { ...look.divider, centerY: 0, width: 220 } as const;
const lines = { cell: HtmlTextRender, x: 8, repeatX: 3, spaceX: 22, spaceY: 12, selectEnable: false } as const;

const heading = (text: string) =>
  box(
    '',
    { width: WIDTH, height: 30 },
    image('', { ...rule, left: 0 }),
    label('', { text, font: 'KaiTi', fontSize: 25, color: '#f7e6b5', centerX: 0, centerY: 0 }),
    image('', { ...rule, right: 0 }),
  );

export class MaoXianAttrPanelUI extends layoutOf(Dialog)(
  { width: 636, height: 960 },
  ...darkPopup('妖兽信息'),
  panel(
    'viewPanel',
    { x: 24, width: WIDTH, top: 72, bottom: 24, vScrollBarSkin: '' },
    vbox(
      'sections',
      { space: 20 },
      vbox('', { space: 10 }, heading('基础属性'), list('_list1', lines)),
      vbox('', { space: 10 }, heading('战斗属性'), list('_list2', lines)),
      vbox('', { space: 10 }, heading('战斗抗性'), list('_list3', lines)),
      vbox('', { space: 10 }, heading('特殊属性'), list('_list4', lines)),
    ),
  ),
) {}
