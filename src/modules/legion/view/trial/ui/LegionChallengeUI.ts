import { box, button, data, image, label, layout, part } from '#engine';
import type { GuildTrialMain_C } from '#proto';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { itemList } from '#ui/items/parts';
import { countdown, mhtml } from '#ui/text/parts';
import { accent, heading, muted, rowButton } from '../../ui/guildParts';

const emblem = { stateNum: 1, x: 26, width: 88, height: 88 } as const;

export class LegionChallengeUI extends layout(
  { width: 614, height: 900 },
  data<GuildTrialMain_C>(),
  countdown('htmlTime', { x: 60, y: 14, width: 494, align: 'center' }),
  button('btnTip', { skin: 'common/img_notice.png', stateNum: 1, right: 16, y: 6, width: 42, height: 42 }),
  image('', { skin: 'legionExercise/img_lair.png', x: 14, y: 54, width: 586, height: 510 }),
  box(
    'boxMon',
    { x: 14, y: 54, width: 586, height: 510, mouseThrough: true },
    part(RoleDisplay)('sp', { x: 293, y: 400, bodyScale: 0.8, mouseEnabled: false }),
    label('lblMonName', {
      ...look.outlined,
      font: 'KaiTi',
      fontSize: 32,
      color: '#ffeebb',
      centerX: 0,
      y: 16,
      width: 350,
      align: 'center',
    }),
    itemList('itemList', { type: 6, right: 14, y: 20, width: 76, height: 320, isDragEnable: false }),
    goalBar('bar', { x: 86, y: 432, width: 380, height: 28 }),
    image('', { skin: 'common/img_chest.png', x: 476, y: 400, width: 64, height: 64 }),
    label('lblRewardNum', { ...look.outlined, fontSize: 20, x: 508, anchorX: 0.5, y: 446 }),
    label('lblDmgReward', { ...look.outlined, fontSize: 20, centerX: 0, y: 474, width: 560, align: 'center' }),
  ),
  label('lblAllComplete', {
    ...look.outlined,
    text: '所有怪物已被击退，本次试炼结束',
    font: 'KaiTi',
    fontSize: 30,
    centerX: 0,
    y: 320,
    visible: false,
  }),
  button('btnReward', { ...emblem, skin: 'legionExercise/btn_reward.png', y: 68 }),
  button('btnRank', { ...emblem, skin: 'legionExercise/btn_rank.png', y: 166 }),
  box(
    '',
    { x: 14, y: 574, width: 586, height: 160 },
    image('', look.inset),
    image('', { skin: 'legionExercise/img_formation.png', x: 20, y: 14, width: 100, height: 100 }),
    label('', { ...heading, text: '辟邪阵', x: 31, y: 118 }),
    countdown('lblParams', { x: 140, y: 28, width: 280, fontSize: 21, leading: 14 }),
    button('btnDetail', { skin: 'common/btn_xiang.png', right: 12, y: 10, width: 38, height: 38 }),
    button('btnJiezhen', {
      ...look.sideButton,
      ...rowButton,
      label: '结 阵',
      width: 130,
      height: 50,
      right: 22,
      y: 58,
    }),
    mhtml('htmlJiezhenNum', { ...accent, right: 22, y: 116, width: 130, align: 'center' }),
  ),
  mhtml('htmlFightNum', { centerX: 0, y: 748, width: 300, align: 'center' }),
  button('btnFight', { ...look.mainButton, label: '挑 战', centerX: 0, y: 784 }),
  label('', { ...muted, text: '*挑战成功后，所有帮派成员都能获得挑战奖励', centerX: 0, bottom: 18 }),
) {}
