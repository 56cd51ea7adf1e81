import { button, data, image, label, layout, list } from '#engine';
import type { AssembleRankingRewardVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export class YingHaoJjRankGiftItemUI extends layout(
  { width: 596, height: 160 },
  data<AssembleRankingRewardVO>(),
  image('', look.row),
  label('txt_title', { centerX: 0, y: 14, font: 'KaiTi', fontSize: 28, color: '#8a5a1e' }),
  itemGridHBox('_list', { type: 2, space: 8, align: 'center', x: 20, y: 58, width: 556, height: 84 }),
) {}

export class YingHaoJjRankGiftPanelUI extends layout(
  { width: 596, height: 965 },
  list('_list', { cell: YingHaoJjRankGiftItemUI, y: 8, width: 596, height: 830, spaceY: 8, vScrollBarSkin: '' }),
  label('txt_rank', { x: 20, y: 864 }),
  label('txt_point', { x: 20, y: 904 }),
  button('btn_get', { ...look.mainButton, label: '领 取', right: 20, y: 866 }),
  image('imgClaimed', { skin: 'common/img_hasGet.png', right: 40, y: 856, visible: false }),
) {}
