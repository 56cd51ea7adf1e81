/*
 * Lays out the page that explains the groups: a table of stages and groups above a preview of the
 * rewards, with a link to see more.
 */
import { box, image, label, layout, list } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { bandHeading } from '#ui/text/headings';
import { LunDaoZuItemUI } from './LunDaoZuItemUI';
import { page } from './page';

/**
 * The headings sit 145 either side of the middle to match the rows: a 270 wide column at the left
 * of 560 has its centre at 135, which is 280 − 145.
 */
export class LunDaoPage1UI extends layout(
  page,
  box(
    '',
    { centerX: 0, y: 330, width: 600, height: 770 },
    image('', look.inset),
    bandHeading('分组说明', 18),
    image(
      '',
      { ...contestLook.heads, x: 20, y: 66, width: 560 },
      label('', { text: '境界', centerX: -145, centerY: 0 }),
      label('', { text: '组别', centerX: 145, centerY: 0 }),
    ),
    list('_list', { cell: LunDaoZuItemUI, x: 20, y: 110, width: 560, height: 466, spaceY: 4, vScrollBarSkin: '' }),
    bandHeading('盛会奖励预览', 598),
    label('txt_more', { text: '查看更多', color: '#2c925b', underline: true, right: 28, y: 604 }),
    itemGridHBox('_itemList', { align: 'center', x: 20, y: 650, width: 560, height: 100 }),
  ),
) {}
