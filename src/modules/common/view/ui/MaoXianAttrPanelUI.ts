import { box, Dialog, image, label, layoutOf, panel, vbox } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { look } from '#ui/controls/look';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { attributeList } from '#ui/rows/parts';

const WIDTH = 588;
const rule = { ...look.divider, centerY: 0, width: 220 } as const;
const lines = {
  x: 8,
  width: 569,
  height: undefined,
  columns: 3,
  spaceX: 22,
  spaceY: 12,
  fontSize: 23,
  color: ClientConst.WHITE,
  valueColor: ClientConst.ORANGE,
} as const;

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
      vbox('', { space: 10 }, heading('基础属性'), attributeList('_list1', lines)),
      vbox('', { space: 10 }, heading('战斗属性'), attributeList('_list2', lines)),
      vbox('', { space: 10 }, heading('战斗抗性'), attributeList('_list3', lines)),
      vbox('', { space: 10 }, heading('特殊属性'), attributeList('_list4', lines)),
    ),
  ),
) {}
