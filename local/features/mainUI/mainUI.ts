/*
 * Gathers what the main screen contributes to the local server into one feature: picture requests,
 * animations, skeletons, red points and a situation. Most of it is data. Pictures with their own
 * painter take it from the grounds, and the others describe themselves by kind or by shape and
 * material. The opening table comes from its own module, while the needs tie a red point to the
 * function that must be open for it. The one piece that changes a player is the push of the
 * offline situation, which grants the earnings and then reports them.
 */
import { ascent, burst, type Effect, news, orbit, shine } from '#local/art/effects';
import { GOLD, JADE } from '#local/art/palette';
import { prop } from '#local/art/props';
import type { FrameRequest } from '#local/art/request';
import type { Feature, RedNode } from '#local/Feature';
import type { Player } from '#local/Player';
import { flyDigits, powerDigits, smallDigits } from '#modules/mainUI/view/ui/mainDigits';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst as F } from '#tables/FunctionConst';
import { RedID } from '#tables/RedID';
import { buttons } from './buttons';
import * as grounds from './grounds';
import { openFunction } from './openings';

/** The red points of the buttons. Features hang their own below them. */
const nodes: RedNode[] = [
  ...[2, 3, 4, 5, 7, 8, 9, 10, 11, 13, 37, 40, 42, 43, 44, 45, 46, 3602, 900020, 1200020].map(id => ({ id })),
  { id: 3601, parent: 2 },
];

/** A button whose function is closed has no red point. */
const needs = {
  3: F.FUNCTION_STONE,
  4: F.FUNCTION_HORSE,
  5: F.FUNCTION_PET,
  10: F.FUNCTION_MAO_XIAN,
  11: F.FUNCTION_FABAO,
  13: F.FUNCTION_LEGION,
  40: F.FUNCTION_GONGFA,
  42: F.FUNCTION_BAO_JIA,
  43: F.FUNCTION_WUSHEN,
  44: F.FUNCTION_DAILY_TASK,
  45: F.FUNCTION_AN_QI,
  46: F.FUNCTION_RUNE,
  3601: F.FUNCTION_STAGE,
  3602: F.FUNCTION_TALENT,
  900020: F.FUNCTION_EQUIP_QUENCH,
  1200020: F.FUNCTION_MI_FA,
  [RedID.v80001]: F.FUNCTION_DOU_FA,
  [RedID.v90004]: F.FUNCTION_DONG_TIAN,
};

/**
 * The position gives the file its number: the first word is written on img_slot1.png, the twelfth
 * on img_slot12.png. Moving a word relabels the slots after it.
 */
const SLOTS = '武器 副手 头冠 护腕 戒指 腰带 法靴 衣袍 项链 玉佩 披风 护符'.split(' ');

/**
 * The digit strips take their file name and characters from the same objects the view imports, so
 * a change to the characters there reaches the picture as well. The measures here are set by hand;
 * the negative gaps draw the digits closer together.
 */
const pictures: FrameRequest[] = [
  ...buttons,
  ...SLOTS.map((text, index) => ({ name: `mainUI/img_slot${index + 1}.png`, text, paint: grounds.emptySlot })),
  { name: 'mainUI/img_topBg.png', paint: grounds.topGround },
  { name: 'mainUI/img_downBg.png', paint: grounds.bottomGround },
  { name: 'mainUI/img_powerBg.png', paint: grounds.powerGround },
  { name: 'mainUI/img_headRim.png', paint: grounds.headRim },
  { name: 'mainUI/img_taskBg.png', paint: grounds.taskGround, width: 290, height: 72 },
  { name: 'mainUI/img_niche.png', paint: grounds.niche },
  { name: 'mainUI/img_dig.png', paint: grounds.digButton, shape: 'thor-hammer', material: 'light', text: '砸石' },
  { name: 'mainUI/img_stripLeft.png', paint: grounds.stripArrow(-1) },
  { name: 'mainUI/img_stripRight.png', paint: grounds.stripArrow(1) },
  { name: 'mainUI/img_chat.png', kind: 'icon', shape: 'chat-bubble', material: 'paper' },
  { name: 'mainUI/img_plate.png', kind: 'amount', width: 64, height: 30 },
  { name: 'mainUI/img_hint.png', kind: 'band', width: 60, height: 32 },
  { name: 'mainUI/img_xwBg.png', kind: 'bar', width: 472, height: 22 },
  { name: 'mainUI/img_xwProcess.png', kind: 'goldFill', width: 472, height: 22 },
  { name: powerDigits.skin, kind: 'digits', chars: powerDigits.chars, height: 32, gap: -12 },
  { name: smallDigits.skin, kind: 'whiteDigits', chars: smallDigits.chars, height: 23, gap: -8 },
  { name: flyDigits.skin, kind: 'greenDigits', chars: flyDigits.chars, height: 28, gap: -3 },
  { name: 'res/bg/img_offLineGetBg.png', kind: 'dialog', width: 546, height: 334 },
];

/**
 * Two effects share one moment: the rising one fills the full frame, and the words run below it as
 * if their frame were 120 high.
 */
const levelUp: Effect = (ink, moment) => {
  ascent(ink, moment);
  // The shift stays on the ink after this function ends, so a step added below it is drawn 90
  // lower too.
  ink.translate(0, 90);
  // The copy changes the height for this call only; time, text and tone stay those of the movie.
  news(ink, { ...moment, height: 120 });
};

/**
 * The time is 3 hours and 25 minutes, 12300 seconds. The items are pairs of id and count joined by
 * "|": 24 of 230102 and 18000 of 240002.
 */
const OFFLINE = { seconds: 3 * 3600 + 25 * 60, qiBlood: 4100, items: '230102,24|240002,18000' };

/**
 * The earnings come in two grants because the message reports them apart: the first as a plain
 * amount in addValue, the second as the item list that grant returns. Putting QI_BLOOD into the
 * items string would list it among the items.
 */
function payForAbsence(player: Player): void {
  player.grant(`${ClientConst.QI_BLOOD},${OFFLINE.qiBlood}`);
  const items = player.grant(OFFLINE.items);
  // Sent after both grants, since it carries the result of the second. The amount goes out as
  // text, the time as a number of seconds.
  player.send('GuajiReward_C', { addValue: `${OFFLINE.qiBlood}`, items, offlineTime: OFFLINE.seconds });
}

/** The main screen: its pictures, when its buttons open, and where its red points are. */
export const mainUI: Feature = {
  tables: { openFunction },
  pictures,
  movies: {
    'res/animation/taskComplete.json': () => ({ effect: shine, size: [302, 84], tone: GOLD }),
    'res/animation/xiuWeiMinProgEff.json': () => ({ effect: shine, size: [484, 34], tone: GOLD }),
    'res/animation/xiuWeiPointEff.json': () => ({ effect: burst, size: [110, 110], tone: GOLD }),
    'res/animation/autoCircle.json': () => ({ effect: orbit, size: [96, 96], tone: JADE }),
    'res/animation/mainUpgrade2.json': () => ({
      effect: levelUp,
      size: [360, 480],
      text: '等级提升',
      tone: GOLD,
      frames: 10,
    }),
  },
  skeletons: {
    'res/atlas/eff/fx_xuantieling_1.skel': () => prop('thor-hammer', 'light', { size: 92, habit: 'pulse' }),
    'res/atlas/eff/fx_xuantieling_2.skel': () => prop('comet-spark', 'flame', { size: 70, habit: 'pulse' }),
    'res/atlas/eff/fx_xuantieling_3.skel': () => prop('explosion-rays', 'light', { size: 150, habit: 'pulse' }),
  },
  redPoints: { nodes, needs },
  // Its button has no window.
  functions: () => ({ [F.FUNCTION_JUN_ZHUANG]: false }),
  situations: { mainUIOffline: { about: 'Earnings of three hours away', push: payForAbsence } },
};
