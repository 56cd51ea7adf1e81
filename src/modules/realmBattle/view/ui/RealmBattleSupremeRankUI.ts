import { box, button, image, label, layout, list } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { podium } from '#modules/contest/view/ui/podium';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { RealmBattleSupremeRankItemUI } from './RealmBattleSupremeRankItemUI';

/** The seal needs paper below it to be read against the night. */
const badge = (x: number, y: number) =>
  box(
    '',
    { x, y, width: 72, height: 56, mouseEnabled: false },
    image('', look.inset),
    image('', { ...contestLook.filled, skin: 'common/img_zhiba.png' }),
  );

export class RealmBattleSupremeRankUI extends layout(
  contestLook.filled,
  image('', { skin: 'res/ui/realmBattle/bg1.jpg', ...contestLook.filled }),
  image('', { skin: 'realmBattle/img_supremeTitle.png', centerX: 0, y: 20 }),
  podium({ y: 90, width: 680 }),
  badge(410, 100),
  badge(170, 140),
  badge(640, 140),
  button('btnClose', { ...contestLook.back, skin: 'realmBattle/btn_back2.png' }),
  emblemButton('btnZan', 'realmBattle/btn_chaobai.png', { right: 16, y: 12, visible: false }),
  image('', { ...look.inset, left: 20, right: 20, top: 470, bottom: 50 }),
  image(
    '',
    { ...contestLook.heads, x: 20, y: 470, width: 680 },
    label('', { text: '排名', x: 42, centerY: 0 }),
    label('', { text: '玩家信息', x: 216, centerY: 0 }),
    label('', { text: '积分', right: 70, centerY: 0 }),
  ),
  list('list', {
    cell: RealmBattleSupremeRankItemUI,
    x: 30,
    width: 660,
    top: 516,
    bottom: 170,
    spaceY: 4,
    vScrollBarSkin: '',
  }),
  label('', { ...contestLook.light, text: '每周结算后制霸榜前50将进入至尊榜', centerX: 0, bottom: 12 }),
) {}
