import { box, button, data, image, label, layout, list } from '#engine';
import { PersonRankItemUI } from '#modules/common/view/ui/PersonRankItemUI';
import type { CopyRanking_C } from '#proto';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { itemGrid } from '#ui/items/parts';

const head = (text: string, x: number) =>
  label('', { text, x, width: 100, align: 'center', centerY: 0, color: '#5a3a12' });

export class FiveSecretAchieveRewardUI extends layout(
  { width: 614, height: 820 },
  data<CopyRanking_C>(),
  box(
    '',
    { x: 16, y: 16, width: 582, height: 190 },
    image('', look.inset),
    label('lbldes', { centerX: 0, y: 26, width: 430, align: 'center', color: '#8a4b1c' }),
    button('btnLeft', { skin: 'common/btn_page.png', x: 64, y: 14, scaleX: -1 }),
    button('btnRight', { skin: 'common/btn_page.png', right: 12, y: 14 }),
    itemGrid('item', { x: 30, y: 84, width: 84, height: 84 }),
    goalBar('progressBar', { x: 134, y: 114, width: 250 }),
    button('btmGet', { ...look.mainButton, label: '领 取', labelSize: 28, width: 142, height: 52, right: 30, y: 100 }),
    image('iconGeted', { skin: 'common/img_hasGet.png', right: 40, y: 80 }),
  ),
  image(
    '',
    { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', x: 16, y: 218, width: 582 },
    head('排名', 0),
    head('玩家', 160),
    head('战力', 426),
  ),
  list('list', { cell: PersonRankItemUI, x: 16, y: 270, width: 582, height: 530, vScrollBarSkin: '' }),
  image('imgKong', { skin: 'res/bg/img_kong.png', centerX: 0, y: 390, visible: false }),
) {}
