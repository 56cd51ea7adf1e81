import { button, data, image, label, layout } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { attributeList } from '#ui/rows/parts';
import type { Resonance } from '../../resonances';

export class GongMingItemUI extends layout(
  { width: 574, height: 76 },
  data<Resonance>(),
  image('', look.row),
  label('lblStage', { x: 20, centerY: 0, font: 'KaiTi', fontSize: 26 }),
  image('iconSkill', { x: 148, centerY: 0, width: 56, height: 56 }),
  attributeList('lblSkill', { x: 216, y: 8, width: 190, height: 60, columns: 1, fontSize: 23, isCentred: true }),
  button('btnActive', { ...look.mainButton, label: '激 活', labelSize: 26, x: 424, y: 13, width: 132, height: 50 }),
  label('lblActived', { text: '已激活', x: 424, width: 132, align: 'center', centerY: 0, color: ClientConst.RED }),
  goalBar('barProgress', { x: 424, width: 132, centerY: 0 }),
) {}
