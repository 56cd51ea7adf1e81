import { box, button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { sectionTitle } from '#ui/controls/plates';
import { attributeList } from '#ui/rows/parts';
import { bandHeading } from '#ui/text/headings';
import { MiFaGridUI } from './MiFaCellsUI';

const slot = { skin: 'itemRes/img_itemBg0.png', centerX: 0, y: 50, width: 98, height: 98 } as const;
const middle = { centerX: 0, centerY: 0 } as const;
const attributes = { x: 18, y: 158, width: 261, height: 80, columns: 1, align: 'center' } as const;
const column = { y: 16, width: 297, height: 310 } as const;

export class MiFaYinJiPanelUI extends layout(
  { width: 614, height: 780 },
  box(
    '',
    { ...column, x: 10 },
    sectionTitle('当前穿戴', { centerX: 0 }),
    image('grid1', slot, image('btn_add1', { ...middle, width: 76, height: 76 })),
    attributeList('txt_attr1', attributes),
    button('btn_off', { ...look.sideButton, label: '卸 下', centerX: 0, bottom: 0 }),
  ),
  image('', { skin: 'common/img_line.png', x: 311, y: 24, width: 300, rotation: 90 }),
  box(
    '',
    { ...column, x: 307 },
    sectionTitle('选中印记', { centerX: 0 }),
    image(
      'grid2',
      slot,
      image('icon', { ...middle, width: 76, height: 76 }),
      label('txt_limit2', { ...middle, color: '#e74444', align: 'center' }),
    ),
    attributeList('txt_attr2', attributes),
    button('btn_zb', { ...look.mainButton, label: '装 备', centerX: 0, bottom: 0 }),
  ),
  box('', { x: 14, y: 366, width: 586, height: 320 }, image('', look.inset)),
  bandHeading('当前拥有', 348),
  image('img_no', { skin: 'res/bg/img_kkry.png', centerX: 0, y: 416, visible: false }),
  list('_list', {
    cell: MiFaGridUI,
    x: 22,
    y: 400,
    width: 570,
    height: 276,
    repeatX: 5,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
  button('btn_oneKey', { ...look.mainButton, label: '一键融合', labelSize: 28, centerX: 0, bottom: 18 }),
) {}
