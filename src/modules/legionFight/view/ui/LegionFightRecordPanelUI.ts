import { box, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { LegionFightRecordItemUI } from './LegionFightRecordItemUI';
import { light, muted, rows } from './warParts';

export class LegionFightRecordPanelUI extends layout(
  { width: 614, height: 860 },
  image('imgKong', { skin: 'res/bg/img_kong.png', centerX: 0, centerY: -40, visible: false }),
  list('_list', { ...rows, cell: LegionFightRecordItemUI, y: 18, height: 740 }),
  label('txt_need', { ...muted, centerX: 0, y: 768 }),
  box(
    'boxCost',
    { x: 20, bottom: 12, width: 574, height: 45, visible: false },
    label('txt_cost', { right: 294, centerY: 0 }),
    image('', { ...look.moneyPlate, x: 306, width: 160, centerY: 0 }),
    image('icon', { x: 296, width: 45, height: 45 }),
    label('txt_num', { ...light, x: 340, width: 100, align: 'center', centerY: 0 }),
    image('btn_add', { skin: 'common/img_add.png', x: 444, centerY: 0, width: 28, height: 28 }),
  ),
) {}
