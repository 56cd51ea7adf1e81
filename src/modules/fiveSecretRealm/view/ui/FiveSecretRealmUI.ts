import { box, button, image, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';

const FOOT = 150;

export class FiveSecretRealmUI extends layout(
  { width: 720, height: 1280, centerX: 0 },
  box('', { width: 720, height: 1000, bottom: FOOT }, box('vbox', { width: 720, height: 1000 })),
  image('', {
    skin: 'fiveSecretRealm/img_foot.png',
    sizeGrid: '20,40,20,40',
    left: -20,
    right: -20,
    bottom: -10,
    height: FOOT + 10,
  }),
  emblemButton('btnRank', 'fiveSecretRealm/btn_rank.png', { x: 30, bottom: 32 }),
  emblemButton('btnSuccess', 'fiveSecretRealm/btn_success.png', { x: 130, bottom: 32 }),
  emblemButton('btnReward', 'fiveSecretRealm/btn_reward.png', { right: 80, bottom: 32 }),
  button(
    'btnTaozhan',
    {
      ...look.mainButton,
      skin: 'fiveSecretRealm/btn_fight.png',
      label: '挑 战',
      labelSize: 38,
      width: 220,
      height: 76,
      centerX: 0,
      bottom: 36,
    },
    movieBitmap('', {
      source: 'res/animation/DaoLvFightEff.json',
      x: 110,
      y: 38,
      alignCenter: true,
      autoPlay: true,
      mouseEnabled: false,
    }),
  ),
  box(
    'boxTop',
    { width: 720, height: 96, top: 0, mouseThrough: true },
    image('', {
      skin: 'fiveSecretRealm/img_foot.png',
      sizeGrid: '20,40,20,40',
      left: -20,
      right: -20,
      top: -120,
      height: 212,
    }),
    image('', { skin: 'fiveSecretRealm/img_title.png', centerX: 0, centerY: -2 }),
    button('btnBack', { skin: 'common/btn_close2.png', x: 18, y: 14 }),
    button('btnHelp', { skin: 'common/img_notice.png', stateNum: 1, right: 26, y: 24 }),
  ),
) {}
