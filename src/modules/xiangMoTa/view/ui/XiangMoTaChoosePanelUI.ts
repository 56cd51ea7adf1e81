import { button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { sectionTitle } from '#ui/controls/plates';
import { mhtml } from '#ui/text/parts';
import { bonusRows } from './XiangMoTaAttrGridUI';

export class XiangMoTaChoosePanelUI extends layout(
  { width: 614, height: 690 },
  sectionTitle('加成', { centerX: 0, y: 18 }),
  list('_list1', { ...bonusRows, y: 64, height: 206, selectEnable: false, vScrollBarSkin: '' }),
  image('', { ...look.inset, left: 20, right: 20, top: 288, bottom: 140 }),
  sectionTitle('选择加成', { centerX: 0, y: 302 }),
  list('_list2', { ...bonusRows, y: 354, height: 98, vScrollBarSkin: '' }),
  mhtml('txt_attr', { x: 107, width: 400, y: 468, align: 'center', fontSize: 26, leading: 6, color: '#8a4b1c' }),
  label('txt_count', { text: '剩余可选次数：0', centerX: 0, y: 566 }),
  button('btn_no', { ...look.sideButton, label: '取 消', centerX: -120, bottom: 20 }),
  button('btn_yes', { ...look.mainButton, label: '确 定', centerX: 120, bottom: 20 }),
) {}
