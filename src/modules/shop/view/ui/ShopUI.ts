import { box, image, layout, list } from '#engine';
import { offerPage } from '#modules/offer/view/ui/offerLook';
import { ComShopItemUI } from '#ui/items/ui/ComShopItemUI';

export class ShopUI extends layout(
  offerPage,
  image('imgHead', { skin: 'shop/img_head.png', width: 590, height: 82 }),
  box(
    'boxTip',
    { x: 12, y: 5, width: 330, height: 32 },
    image('', { skin: 'shop/img_titleBg.png', width: 330, height: 32 }),
    image('', { skin: 'shop/imgTip.png', centerX: 0, centerY: 0 }),
  ),
  box('boxCoins', { x: 9, y: 42, width: 572 }),
  list('list', {
    cell: ComShopItemUI,
    x: 4,
    top: 85,
    bottom: 0,
    width: 582,
    repeatX: 3,
    spaceX: 12,
    spaceY: 10,
    vScrollBarSkin: '',
  }),
) {}
