/*
 * Leads the player through seven chapters of five missions each. The store counts the chapters
 * whose reward has been paid, and that count decides which chapter is open. Missions can be
 * claimed only in the open chapter, and once all are claimed its reward falls due. Taking the
 * reward raises the count, and the next chapter is sent at once, unless it still waits for its
 * day.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { newlyDone } from '#local/newlyDone';
import type { Player } from '#local/Player';
import { goal } from '#local/samples/goals';
import { missionVO, TaskList } from '#local/TaskList';
import { MissionType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

/** The last chapter waits for this day of the server. */
const LAST_DAY = 40;

/**
 * Numbers grow with the chapter. Chapter 3 has goals 330720 to 330724: 3 days, 240 digs, 150000
 * spent, 12 purchases and 24 wins. Only the first chapter passes starting states for some goals.
 */
const chapters = ['240004,100', '230103,5', '230202,5', '240004,300', '230205,20', '230206,1', '230401,1'].map(
  (reward, index) => {
    const [number, first] = [index + 1, 330700 + 10 * index];
    const goals = [
      goal(first, 'days', number, '230102,10', index ? undefined : 'claimed'),
      goal(first + 1, 'dig', 80 * number, `230102,${10 * number}|240002,5000`, index ? undefined : 'done'),
      goal(first + 2, 'spend', 50_000 * number, `230201,${5 * number}`, index ? undefined : 'done'),
      goal(first + 3, 'win', 8 * number, `240004,${20 * number}`),
      goal(first + 4, 'buy', 4 * number, `230103,${number}`),
    ];
    return {
      number,
      reward,
      goals,
      missions: new TaskList(`wuShen${number}`, goals),
      day: number === 7 ? LAST_DAY : 0,
    };
  },
);
type Chapter = (typeof chapters)[number];

/** How many chapters have paid their reward. */
const roadOf = (player: Player) => player.store.part('wuShen', () => ({ passed: 0 }));

/** The first that has not paid, unless it waits for its day. */
function openChapter(player: Player): Chapter {
  // With 6 passed before day 40, chapter 7 is held back and chapter 6 stays open although it has
  // paid. With 7 passed there is no next row, so chapter 7 stays. The fallback needs at least one
  // passed chapter, which holds because chapter 1 has day 0.
  const { passed } = roadOf(player);
  const next = chapters[passed];
  return next && next.day <= player.clock.day ? next : chapters[passed - 1]!;
}

function ifOpen(player: Player, number: number): Chapter {
  const chapter = openChapter(player);
  return chapter.number === number ? chapter : player.refuse('该章节尚未开启');
}

/**
 * The passed test matters because a paid chapter can remain the open one with all its missions
 * claimed. Without it the reward could be taken again.
 */
function isRewardDue(player: Player, { number, missions }: Chapter): boolean {
  return roadOf(player).passed < number && missions.of(player).every(({ state }) => state === 'claimed');
}

function sendChapter(player: Player, chapter: Chapter): void {
  const { number, missions, reward, day } = chapter;
  // Comparing by identity works because both sides come from the chapters array; a copied chapter
  // would never count as open.
  const state = { isOpen: chapter === openChapter(player), isReward: roadOf(player).passed >= number };
  const mlist = missions.of(player).map(task => missionVO(task, MissionType.M_WUSHEN));
  player.send('WushenMissionMain_C', {
    chapter: number,
    maxChapter: chapters.length,
    day,
    ...state,
    mlist,
    rewards: listOf(reward),
  });
}

/**
 * An empty list sends nothing, so refresh can call this every time.
 */
function tell(player: Player, tasks: Parameters<typeof missionVO>[0][]): void {
  if (tasks.length) player.send('MissionRefresh_C', { vo: tasks.map(task => missionVO(task, MissionType.M_WUSHEN)) });
}

/** The type of rule that asks for a chapter's reward. */
const CHAPTER = 6;

/**
 * The parameter is compared with passed, so the first place opens once chapter 2 has paid and the
 * second once chapter 4 has.
 */
const openFunction = [
  { id: FunctionConst.FUNCTION_PET_TOGETHER, remarks: '协战一', parameter: 2 },
  { id: FunctionConst.FUNCTION_PET_TOGETHER2, remarks: '协战二', parameter: 4 },
].map(row => ({ ...row, type: CHAPTER, text: `通过武神之路第${row.parameter}章` }));

/** The war god's road. */
export const wuShen: Feature = {
  tables: { taskKu: chapters.flatMap(({ goals }) => goals.map(({ taskKu }) => taskKu)), openFunction },
  openConditions: { [CHAPTER]: (player, { parameter }) => roadOf(player).passed >= parameter },
  pictures: [
    { name: 'res/bg/img_wuShenBg.png', kind: 'window', width: 710, height: 1110 },
    { name: 'wuShen/img_title.png', kind: 'title', text: '武神之路' },
    { name: 'wuShen/img_banner.png', kind: 'backdrop', place: 'battlefield', time: 'dusk' },
    { name: 'wuShen/img_num.png', kind: 'digits', chars: '一二三四五六七八九十第章', height: 64, gap: -8 },
    { name: 'wuShen/img_dian1.png', kind: 'goldLamp', width: 20, height: 20 },
    { name: 'wuShen/img_dian2.png', kind: 'greyLamp', width: 20, height: 20 },
    { name: 'wuShen/img_d.png', kind: 'tooltip', width: 710, height: 174 },
    { name: 'wuShen/img_gx.png', kind: 'title', text: '武神试炼达成' },
  ],
  redPoints: {
    nodes: [{ id: 330700, parent: 43 }],
    // Lights for a mission that can be claimed or for the chapter's own reward, in the open
    // chapter only.
    lit: player => [
      (openChapter(player).missions.canClaim(player) || isRewardDue(player, openChapter(player))) && 330700,
    ],
  },
  refresh: player =>
    tell(player, newlyDone(player, 'wuShen', openChapter(player).missions.of(player), FunctionConst.FUNCTION_WUSHEN)),
  situations: {
    wuShenDone: {
      about: 'All missions of the chapter are done',
      window: FunctionUIConst.UI_WU_SHEN,
      arrange: player => chapters[0]!.missions.setAll(player, 'done'),
    },
    wuShenLate: {
      about: 'The next chapter waits for its day',
      window: FunctionUIConst.UI_WU_SHEN,
      // Five passed chapters open chapter 6, the last one before the chapter that waits for day
      // 40.
      arrange: player => void (roadOf(player).passed = 5),
    },
    wuShenNotice: {
      about: 'A mission has been finished',
      // Sends the second mission of chapter 1 as it stands, without changing its state.
      push: player => tell(player, chapters[0]!.missions.of(player).slice(1, 2)),
    },
  },

  answers: {
    WushenMissionMain_S(player, { chapter }) {
      // Without a chapter number the open one is shown. Any existing chapter may be looked at,
      // even one that is not open.
      sendChapter(player, chapter ? (chapters[chapter - 1] ?? player.refuse('章节不存在')) : openChapter(player));
    },

    WushenMissionReward_S(player, { chapter }) {
      player.send('WushenMissionReward_C', { chapter, rewards: ifOpen(player, chapter).missions.claimAll(player) });
    },

    WushenMissionChapterReward_S(player, { chapter: number }) {
      const chapter = ifOpen(player, number);
      if (!isRewardDue(player, chapter)) player.refuse('没有可以领取的奖励');
      // The count must rise before the last line, since openChapter reads it. After chapter 2 it
      // is 2, and chapter 3 is sent.
      roadOf(player).passed = number;
      player.send('WushenMissionChapterReward_C', { chapter: number, rewards: player.grant(chapter.reward) });
      sendChapter(player, openChapter(player));
    },
  },
};
