import { Dialog, data, label, layoutOf, list } from '#engine';
import type { AttributeVO } from '#proto';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { mhtml } from '#ui/text/parts';
import { LegionFightLineUI } from './LegionFightLineUI';
import { gilt, light } from './warParts';

const RULE = '*当前属性=初始属性*(1+开场加成)*(1-精力衰减)<br/>*精力衰减=20%(每减少5点精力衰减1%)<br/>*属性加成';
const heading = (text: string, y: number) => label('', { ...gilt, text, fontSize: 25, centerX: 0, y });
const pairs = { cell: LegionFightLineUI, x: 70, width: 500, repeatX: 2, spaceX: 100, vScrollBarSkin: '' };

export class LegionFightPersonAttrPanelUI extends layoutOf(Dialog)(
  { width: 620, height: 720 },
  data<readonly AttributeVO[]>(),
  ...darkPopup('当前属性'),
  heading('属性规则', 72),
  mhtml('txt_desc1', { ...light, text: RULE, fontSize: 21, leading: 8, x: 36, y: 110 }),
  list('_list1', { cell: LegionFightLineUI, x: 36, y: 204, repeatX: 3, spaceX: 6 }),
  heading('基础属性', 258),
  list('_list2', { ...pairs, y: 296, height: 68 }),
  heading('特殊属性', 384),
  list('_list3', { ...pairs, y: 422, height: 238 }),
  label('txt_tip', { text: '*以上属性仅在远古战场中生效', fontSize: 20, color: '#b9c7c9', centerX: 0, bottom: 20 }),
) {}
