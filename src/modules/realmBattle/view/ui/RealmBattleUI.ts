import { box, button, data, hbox, image, label, layout, list, part } from '#engine';
import { RivalCard } from '#modules/contest/view/RivalCard';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { countBar } from '#modules/contest/view/ui/countBar';
import type { RealmBattleMain_C } from '#proto';
import { emblemButton } from '#ui/controls/plates';
import { countdown } from '#ui/text/parts';
import { RealmBattleItem1UI } from './RealmBattleItem1UI';
import { RealmBattleRankItemUI } from './RealmBattleRankItemUI';

const leader = part(RealmBattleRankItemUI);
const card = part(RivalCard);

export class RealmBattleUI extends layout(
  contestLook.screen,
  data<RealmBattleMain_C>(),
  image('', { skin: 'res/ui/realmBattle/bg1.jpg', ...contestLook.filled }),
  box(
    'boxTop',
    { width: 720, height: 350, mouseThrough: true },
    button('btnBack', { ...contestLook.back, skin: 'realmBattle/btn_back.png' }),
    image('', { skin: 'realmBattle/img_title.png', centerX: 0, y: 20 }),
    image('btnTip2', { ...contestLook.help, x: 470, y: 24 }),
    image('imgRealm', { right: 16, y: 10, width: 100, height: 100 }),
    countdown('lblTime', { ...contestLook.light, centerX: 0, y: 78, width: 400, align: 'center' }),
    leader('rank1', { centerX: 0, y: 122 }),
    leader('rank2', { centerX: -206, y: 150 }),
    leader('rank3', { centerX: 206, y: 150 }),
  ),
  box(
    'fightBox',
    { width: 720, height: 670, centerY: 54, mouseThrough: true, visible: false },
    card('card1', { centerX: 0 }),
    card('card2', { x: 22, y: 280 }),
    card('card3', { right: 22, y: 280 }),
  ),
  list('fightList', {
    cell: RealmBattleItem1UI,
    centerX: 0,
    centerY: 58,
    width: 640,
    height: 660,
    spaceY: 10,
    vScrollBarSkin: '',
  }),
  label('lblMyRank', { ...contestLook.gold, centerX: 0, bottom: 196, fontSize: 25 }),
  countBar({ bottom: 136 }),
  hbox(
    '',
    { centerX: 0, bottom: 28, space: 36 },
    emblemButton('btnLog', 'realmBattle/btn_log.png', {}),
    emblemButton('btnTask', 'realmBattle/btn_task.png', {}),
    emblemButton('btnReward', 'realmBattle/btn_reward2.png', {}),
    emblemButton('btnRank', 'realmBattle/btn_rank.png', {}),
    emblemButton('btnRank2', 'realmBattle/btn_rank2.png', { visible: false }),
  ),
) {}
