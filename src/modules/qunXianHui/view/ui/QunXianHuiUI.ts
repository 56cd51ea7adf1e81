import { box, button, data, image, layout, panel, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { podium } from '#modules/contest/view/ui/podium';
import { TicketBoxUI } from '#modules/contest/view/ui/TicketBoxUI';
import type { QxhMain_C } from '#proto';
import { emblemButton } from '#ui/controls/plates';
import { costLine } from '#ui/items/parts';
import { countdown, mhtml } from '#ui/text/parts';
import { MainFightItemUI } from './MainFightItemUI';

const entry = part(MainFightItemUI);
const placeOf = (index: number) => ({ x: index % 2 ? 100 : 370, y: 660 + 250 * index });
/** From the pedestal of an entry to that of the next. */
const path = (index: number) =>
  image('', {
    skin: 'qunXianHui/img_line.png',
    ...{ x: 360, y: placeOf(index).y + 318, width: 200, height: 40, anchorX: 0.5, anchorY: 0.5 },
    rotation: index % 2 ? 42 : -42,
  });
const tile = (row: number) =>
  image('', { skin: `res/map/qunXianHui/qunXianHui_r${row}_c1.jpg`, y: 1280 * (row - 1), width: 720, height: 1280 });
const barButton = (place: number) => ({ x: 16 + 94 * place, y: 18 });

export class QunXianHuiUI extends layout(
  contestLook.screen,
  data<QxhMain_C>(),
  panel(
    'map',
    { ...contestLook.filled, vScrollBarSkin: '' },
    tile(1),
    tile(2),
    box('', {}, path(0), path(1), path(2), path(3), path(4)),
    podium({ y: 190, width: 680 }, 0.45),
    entry('fight1', placeOf(0)),
    entry('fight2', placeOf(1)),
    entry('fight3', placeOf(2)),
    entry('fight4', placeOf(3)),
    entry('fight5', placeOf(4)),
    entry('fight6', placeOf(5)),
  ),
  box(
    'boxTop',
    { width: 720, height: 100, mouseThrough: true },
    image('', { ...contestLook.shade, left: -10, right: -10, top: -120, alpha: 0.8 }),
    button('btnBack', { ...contestLook.back, skin: 'qunXianHui/btn_back.png' }),
    image('btnHelp', { ...contestLook.help, x: 98, y: 26 }),
    part(TicketBoxUI)('tickets', { right: 16, y: 18 }),
    countdown('lblAddEnemy', { ...contestLook.light, color: '#7dff9b', right: 16, y: 64, width: 180, align: 'center' }),
  ),
  image(
    '',
    { skin: 'qunXianHui/bgBottom.png', sizeGrid: '12,12,12,12', bottom: 0, width: 720, height: 120 },
    emblemButton('btnShop', 'qunXianHui/btn_shop.png', barButton(0)),
    emblemButton('btnRank', 'qunXianHui/btn_rank.png', barButton(1)),
    emblemButton('btnReward', 'qunXianHui/btn_reward.png', barButton(2)),
    emblemButton('btnLog', 'qunXianHui/btn_log.png', barButton(3)),
    mhtml('lblRank', { color: '#fbf9fa', x: 392, y: 30, width: 222, align: 'center', leading: 8, wordWrap: true }),
    emblemButton('btnSuccessReward', 'qunXianHui/btn_success.png', { right: 16, y: 18 }),
  ),
  emblemButton('btnRefresh', 'qunXianHui/btn_refresh.png', { right: 16, bottom: 128 }),
  image(
    'bgCostRefresh',
    { skin: 'qunXianHui/img_pop.png', right: 104, bottom: 132, width: 170, height: 44 },
    costLine('refreshCost', { y: 4, width: 170, onDark: true }),
  ),
) {}
