/*
 * Runs the adventure, a single line of stages fought in order. The player's progress is one
 * number, the id of the last stage passed, and a set of claimed gifts stands beside it. The next
 * stage is worked out from that number, both for the window and for the fight, and a win moves the
 * number on. The two requests at the end look up a copy by its function id, so they also serve
 * copies that other features register.
 */
import { prop } from '#local/art/props';
import type { Feature, Situation } from '#local/Feature';
import { monsterFighter } from '#local/fights/fighters';
import { stacksOf } from '#local/itemRows';
import type { Kinds } from '#local/Kinds';
import type { Player } from '#local/Player';
import { attributeList, WHOLE } from '#local/power';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { hasMonthCard } from '../monthCard/cards';
import { adventureCopy, guaJiShouYi, mxChapter, TOKEN } from './stages';

const fid = FunctionConst.FUNCTION_MAO_XIAN;
/**
 * Used for the window and for the fight, so the limit shown is the limit played.
 */
const ROUNDS = 15;

/**
 * Stage gifts and chapter gifts share one map by stage id. They do not collide, because the last
 * stage of a chapter has no gift of its own: the first chapter gives 2, 4 and 6 from its stages
 * and 8 from the chapter.
 */
const gifts = new Map([
  ...adventureCopy.flatMap(({ id, checkpoint2 }) => (checkpoint2 ? [[id, checkpoint2] as const] : [])),
  ...mxChapter.map(({ id, checkpoint3 }) => [id, checkpoint3] as const),
]);

const claimedOf = (player: Player) => player.store.part('adventureGifts', () => new Set<number>());
/**
 * Does not ask whether the id has a gift at all; its callers check that against the gifts.
 */
const isDue = (player: Player, id: number) => id <= player.role.xChapter && !claimedOf(player).has(id);

/** After the last stage that one stays. */
const nextStage = ({ role }: Player) => adventureCopy.find(({ id }) => id > role.xChapter) ?? adventureCopy.at(-1)!;

function pass(player: Player, id: number): void {
  // The role's xChapter is the id across all chapters, not the place within one that a row calls
  // xChapter. It must be set first, as the next line reads it: passing 8 makes stage 9 the next
  // and so sets chapter 2.
  player.role.xChapter = id;
  player.role.chapter = nextStage(player).chapter;
}

const passed = (about: string, id: number): Situation => ({
  about,
  window: FunctionUIConst.UI_MAO_XIAN,
  // Moves the progress only; gifts claimed before stay claimed.
  arrange: player => pass(player, id),
});

const copy: Kinds['copies'] = {
  state(player) {
    const { id, chapter, xChapter, mapId, monsterId, power, checkpoint } = nextStage(player);
    // Built with the same arguments as the opponent in the fight, so the window shows the guard
    // the player will meet.
    const attrs = attributeList(monsterFighter(player, monsterId, power).attributes);
    const guard = { monsterId, power: `${power}`, attrs, rewards: stacksOf(checkpoint), maxRound: ROUNDS };
    // Here gkNum is the place within the chapter. Once all stages are passed, nextGkId equals
    // gkId.
    const next = { nextGkId: id, chapter, gkNum: xChapter, mapId, ...guard };
    return { gkId: player.role.xChapter, getIds: [...claimedOf(player)], vos: [next] };
  },

  claim(player, id) {
    const gift = gifts.get(id);
    if (!gift || !isDue(player, id)) return player.refuse('没有可以领取的奖励');
    // Marked before the rewards are handed back, so a second request for the same gift is refused.
    claimedOf(player).add(id);
    const { propId, propNum } = player.server.rows<{ propId: number; propNum: number }>('mxBase').at(-1)!;
    // A month card adds the share propNum / WHOLE, rounded down with the total. Only stacks of
    // propId are raised, and they are copied rather than changed.
    const raised = (count: number) => Math.floor(count + (hasMonthCard(player) ? (count * propNum) / WHOLE : 0));
    return stacksOf(gift).map(one => (one.templateId === propId ? { ...one, count: raised(one.count) } : one));
  },
};

/** The adventure, and the requests that all copies with stages share. */
export const maoXian: Feature = {
  tables: {
    adventureCopy,
    mxChapter,
    guaJiShouYi,
    guaJiBase: [{ propRew: '240002,60', propIncrease: 5, propNum: 2000 }],
    mxBase: [{ propId: TOKEN, propNum: 2000 }],
  },
  keys: { guaJiShouYi: ['chapter', 'xChapter'] },
  pictures: [
    { name: 'maoXian/img_title.png', kind: 'title', text: '冒 险' },
    { name: 'maoXian/img_title2.png', kind: 'title', text: '通关奖励' },
    { name: 'maoXian/img_scene.png', place: 'blossoms', time: 'dawn' },
    { name: 'maoXian/btn_jl.png', shape: 'open-treasure-chest', material: 'gold', text: '奖励' },
    { name: 'maoXian/btn_fs.png', shape: 'angel-wings', material: 'light', text: '飞升' },
    { name: 'maoXian/btn_sb.png', shape: 'cauldron', material: 'bronze', text: '神兵' },
    { name: 'maoXian/btn_zq.png', shape: 'horse-head', material: 'amber', text: '坐骑' },
  ],
  skeletons: {
    'res/animation/fx_lilianjiemian.skel': () => prop('sparkles', 'light', { size: 240, habit: 'pulse' }),
  },
  redPoints: {
    nodes: [{ id: RedID.v100001, parent: 10 }],
    // The entry is the id of the red point, or false while no gift is due.
    lit: player => [[...gifts.keys()].some(id => isDue(player, id)) && RedID.v100001],
  },

  situations: {
    maoXianFresh: passed('No stage of the adventure is passed', 0),
    maoXianChapterEnd: passed('The next win ends the first chapter', mxChapter[0]!.id - 1),
    maoXianMidway: passed('Strong guards in the last chapter', mxChapter[2]!.id + 3),
    maoXianDone: passed('All stages of the adventure are passed', adventureCopy.at(-1)!.id),
  },

  copies: { [fid]: copy },
  fights: {
    [fid]: (player, { uid }) => {
      const { id, monsterId, power, checkpoint } = nextStage(player);
      // The client must name the next stage. The second test catches the end of the line, where
      // the next stage is the one already passed.
      if (uid !== `${id}` || id === player.role.xChapter) player.refuse('该关卡不可挑战');
      return {
        opponents: monsterFighter(player, monsterId, power),
        rounds: ROUNDS,
        settle({ isWin }) {
          // A defeat leaves the progress as it is and brings no rewards.
          if (isWin) pass(player, id);
          return { rewards: isWin ? checkpoint : [] };
        },
      };
    },
  },

  answers: {
    CopyMain_S(player, { fid }) {
      player.send('CopyMain_C', { fid, ...player.kind('copies', fid).state(player) });
    },

    CopyReward_S(player, { fid, gid }) {
      // The claim only works out the stacks. The grant credits them, and its result is what the
      // client gets.
      player.send('CopyReward_C', { fid, gid, rewards: player.grant(player.kind('copies', fid).claim(player, gid)) });
    },
  },
};
