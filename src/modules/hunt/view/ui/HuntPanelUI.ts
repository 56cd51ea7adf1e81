import { box, button, image, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton, namedPlate, sectionTitle } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';
import { QualityRow } from './QualityRow';

const rewards = { x: 20, y: 500, width: 574, height: 196 };
const row = { type: 3, space: 6, x: 182, width: 384, height: 82 } as const;
const cost = { y: 816, width: 220, align: 'center', fontSize: 22 } as const;

export class HuntPanelUI extends layout(
  { width: 614, height: 900 },
  image('', { skin: 'res/bg/img_huntBg1.png', width: 614, height: 488 }),
  namedPlate('txt_name', { centerX: 0, y: 12 }),
  button('btn_tanHao', { skin: 'common/img_notice.png', stateNum: 1, x: 14, y: 12 }),
  emblemButton('btn_qd', 'hunt/btn_qd.png', { right: 12, y: 12 }),
  emblemButton('btn_tq', 'hunt/btn_tq.png', { right: 12, y: 104 }),
  emblemButton('btn_shop', 'hunt/btn_shop.png', { right: 12, y: 196 }),
  image('', { skin: 'huntAnim/img_4.png', x: 450, y: 352, anchorX: 0.5, anchorY: 0.5, scaleX: -0.9, scaleY: 0.9 }),
  button(
    'miBaoEnter',
    { skin: 'hunt/img_hunter.png', stateNum: 1, x: 30, y: 160, width: 220, height: 260 },
    image('', { skin: 'hunt/img_miBao.png', centerX: 0, bottom: -4, mouseEnabled: false }),
  ),
  image(
    'popBox',
    {
      skin: 'common/img_chatleftbg2.png',
      sizeGrid: '31,67,39,65',
      x: 190,
      y: 110,
      width: 260,
      height: 100,
      mouseEnabled: false,
    },
    label('txt_pop', {
      text: '我这有祖传的功法想要就拿皮毛来换',
      x: 50,
      y: 18,
      width: 172,
      height: 58,
      fontSize: 21,
      leading: 4,
      wordWrap: true,
    }),
  ),
  image(
    'glBox',
    { ...look.darkPlate, x: 20, y: 428, width: 574, height: 52 },
    label('', { text: '出场\n几率', x: 24, centerY: 0, fontSize: 19, leading: 2, color: '#f7e6b5' }),
    part(QualityRow)('chances', { x: 92, centerY: 0 }),
  ),
  box(
    'box1',
    { ...rewards, visible: false },
    image('', look.inset),
    sectionTitle('扫荡奖励', { x: 6, y: 34, width: 170 }),
    itemGridHBox('_sdList', { ...row, y: 11 }),
    sectionTitle('挑战奖励预览', { x: 6, y: 128, width: 170 }),
    itemGridHBox('_ptList', { ...row, y: 105, showCount: false }),
  ),
  box(
    'box2',
    rewards,
    image('', look.inset),
    sectionTitle('挑战奖励预览', { centerX: 0, y: 22 }),
    itemGridHBox('ylList', {
      type: 2,
      space: 14,
      x: 10,
      y: 80,
      width: 554,
      height: 86,
      align: 'center',
      showCount: false,
    }),
  ),
  mhtml('txt_count', { x: 196, y: 712 }),
  button('btn_add', { skin: 'common/btn_add.png', x: 400, y: 706, width: 36, height: 36 }),
  button('btnClear', { ...look.sideButton, label: '扫 荡', centerX: -130, y: 752, disabled: true }),
  button('btnChallenge', { ...look.mainButton, label: '挑 战', centerX: 130, y: 752 }),
  mhtml('txt_need1', { ...cost, centerX: -130 }),
  mhtml('txt_need2', { ...cost, centerX: 130 }),
  label('txt_tip', { text: '扫荡次数和消耗每日0时重置', fontSize: 20, color: '#74848e', centerX: 0, bottom: 14 }),
) {}
