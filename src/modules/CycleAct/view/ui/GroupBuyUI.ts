import { data, image, label, layout, list } from '#engine';
import type { GroupBuyMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';
import { GroupBuyGiftItemUI } from './GroupBuyGiftItemUI';
import { page, timeGround } from './pageLook';

export class GroupBuyUI extends layout(
  page,
  data<GroupBuyMain_C>(),
  image('', { skin: 'groupBuy/img_ban.png', centerX: 0, y: 56, width: 420, height: 104 }),
  timeGround('groupBuy/img_timeBg.png', 168),
  label('lblTime', { color: '#fff60f', centerX: 0, y: 173 }),
  image('', { ...look.darkPlate, x: 20, y: 220, width: 680, height: 130 }),
  mhtml('lblBan', { color: '#fbf9fa', x: 44, y: 238, width: 500, height: 100, leading: 8, wordWrap: true }),
  itemGrid('item', { x: 580, y: 226 }),
  label('', { ...look.outlined, text: '每日免费', fontSize: 19, x: 580, y: 324, width: 98, align: 'center' }),
  list('list', { cell: GroupBuyGiftItemUI, x: 20, width: 680, top: 362, bottom: 114, spaceY: 10, vScrollBarSkin: '' }),
) {}
