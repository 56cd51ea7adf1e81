import type { MallGoods } from '#data/bag/MallConfig';
import { box, button, data, hbox, image, label, layout, list } from '#engine';
import { offerPage } from '#modules/offer/view/ui/offerLook';
import type { HuntingMarket_C } from '#proto';
import { look } from '#ui/controls/look';
import { ComShopItemUI } from '#ui/items/ui/ComShopItemUI';
import { rewardCell } from '#ui/rewards/parts';

const light = { color: '#fbf9fa', stroke: 3, strokeColor: '#16252b' } as const;
const row = { y: 800, height: 32 } as const;

export class HuntShopUI extends layout(
  offerPage,
  data<{ readonly state: HuntingMarket_C; readonly goods: readonly MallGoods[] }>(),
  image('', { skin: 'shop/img_huntHead.png', width: 590, height: 140 }),
  label('', {
    ...light,
    text: '商品价格瞬息万变\n记得要每天来看哦',
    font: 'KaiTi',
    fontSize: 28,
    leading: 8,
    x: 24,
    y: 30,
  }),
  box('boxCoin', { x: 290, y: 92 }),
  rewardCell('gift', { type: 2, x: 486, y: 16 }),
  label('', { ...light, text: '每日赠礼', fontSize: 20, x: 478, y: 106, width: 100, align: 'center' }),
  list('list', {
    cell: ComShopItemUI,
    x: 1,
    y: 150,
    width: 588,
    height: 626,
    repeatX: 3,
    spaceX: 6,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
  label('lblCount', { ...row, x: 10, valign: 'middle' }),
  label('lblFree', { ...row, text: '免费', color: '#2c925b', right: 190, valign: 'middle', visible: false }),
  hbox(
    'boxCost',
    { ...row, right: 190, align: 'middle', visible: false },
    image('', { skin: 'common/img_iconStone.png', width: 32, height: 32 }),
    label('lblCost'),
  ),
  button('btnRefresh', { ...look.mainButton, label: '刷新', right: 6, y: 786, disabled: true }),
) {}
