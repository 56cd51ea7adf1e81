import { Dialog, data, label, layoutOf, list } from '#engine';
import type { GuildTreasureShopVO } from '#proto';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { CangBaoGetNoItemUI } from './CangBaoGetNoItemUI';

export class CangBaoGeNoYiJiaUI extends layoutOf(Dialog)(
  { width: 500, height: 420 },
  data<readonly GuildTreasureShopVO[]>(),
  ...darkPopup('未议价成员'),
  columnHeads({ y: 70, width: 460 }, { 成员: 120, 上次登录时间: 350 }),
  list('_list', { cell: CangBaoGetNoItemUI, x: 20, y: 118, width: 460, height: 282, vScrollBarSkin: '' }),
  label('txt_tip', { text: '所有成员已议价', color: '#fbf9fa', centerX: 0, centerY: 40 }),
) {}
