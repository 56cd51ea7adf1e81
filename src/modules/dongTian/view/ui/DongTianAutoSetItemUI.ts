import type { TreasureRecord } from '#data/home/DongTianData';
import { checkBox, comboBox, data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { ComboListItem } from '#ui/rows/ComboListItem';

export class DongTianAutoSetItemUI extends layout(
  { width: 560, height: 62 },
  data<TreasureRecord>(),
  image('', look.row),
  checkBox('btn_check', { ...look.checkBox, x: 24, centerY: 0 }),
  image(
    'lock',
    { skin: 'common/img_lock.png', x: 24, centerY: 0, width: 34, height: 34 },
    label('txt_name', { x: 40, centerY: 0, color: '#8d9794' }),
  ),
  label('', { text: '采集', x: 310, centerY: 0 }),
  comboBox('combox', { ...look.comboBox, cell: ComboListItem, right: 20, centerY: 0, width: 168, itemWidth: 168 }),
) {}
