import { label, layout, list } from '#engine';
import { ItemGrid80 } from '#ui/items/ItemGrid80';
import { darkPopup } from '#ui/messages/ui/darkPopup';

export class PetPassiveTipUI extends layout(
  { width: 493, height: 812 },
  ...darkPopup('额外属性'),
  label('', { text: '任何侠客都有概率获取以下额外属性', centerX: 0, y: 70, fontSize: 22, color: '#fbf9fa' }),
  list('list', {
    cell: ItemGrid80,
    x: 41,
    y: 112,
    width: 418,
    height: 680,
    repeatX: 4,
    spaceX: 30,
    spaceY: 20,
    vScrollBarSkin: '',
    selectEnable: false,
  }),
) {}
