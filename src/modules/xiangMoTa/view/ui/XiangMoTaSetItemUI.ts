import { comboBox, label, layout } from '#engine';
import { look } from '#ui/controls/look';

export class XiangMoTaSetItemUI extends layout(
  { width: 360, height: 45 },
  label('txt_yxj', { centerY: 0, fontSize: 25 }),
  comboBox('combox', { ...look.comboBox, right: 0, centerY: 0, width: 230, visibleNum: 8 }),
) {}
