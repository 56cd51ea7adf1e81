import { backdrop } from '#local/art/backdrops';
import { fill, roundBox } from '#local/art/brushes';
import { burst, chase, comet, orbit } from '#local/art/effects';
import { MATERIALS } from '#local/art/materials';
import { GOLD, mix } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import type { Feature, Situation } from '#local/Feature';
import { monsterFighter } from '#local/fights/fighters';
import type { Player } from '#local/Player';
import { madeUpScore, people, type Ranked, ranking } from '#local/people';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { HALL } from '../tiaoZhan/modes';
import { ACHIEVEMENT, floors, wuxinChapter, wuxinCopy } from './floors';

const fid = FunctionConst.FUNCTION_COPY_WUXIN;
const SHOWN = 3;
/** How many players must clear a floor for its achievement. */
const NEEDED = 5;
const RANKING = 0;

const goals = floors.filter(({ xChapter }) => xChapter % ACHIEVEMENT.gkNum === 0).map(({ id }) => id);

const tombOf = (player: Player) =>
  player.store.part('tomb', () => ({
    passed: player.role.isGrown ? 6 : 0,
    claimed: new Set<number>(),
    achieved: new Set<number>(),
  }));

/** The id of the last of so many floors. */
const topOf = (passed: number) => floors[passed - 1]?.id ?? 0;
const others = new Map(people.map(person => [person, topOf(madeUpScore(person, 'tomb', floors.length))]));
const standings = (player: Player) => ranking(player, person => others.get(person) ?? topOf(tombOf(player).passed));

const dueRewards = (player: Player) =>
  floors
    .slice(0, tombOf(player).passed)
    .filter(({ id, checkpoint2 }) => checkpoint2 && !tombOf(player).claimed.has(id));

function dueGoals(player: Player): number[] {
  const reached = standings(player).rows[NEEDED - 1]!.score;
  return goals.filter(id => id <= reached && !tombOf(player).achieved.has(id));
}

function lineOf({ rank, score, person }: Ranked) {
  const { userId, serverId, head, nickName, logo, stageVO, power } = person;
  return {
    ranking: rank,
    maxCopyId: score,
    uv: { userId, serverId, head, nickName, logo, stage: stageVO, power: `${power}` },
  };
}

const passed = (about: string, count: number): Situation => ({
  about,
  window: FunctionUIConst.UI_COPY_WUXIN,
  arrange: player => void (tombOf(player).passed = count),
});

/** A hall above a floor of stone slabs. */
const storey: Painter = (ink, sketch) => {
  const { width, height } = sketch;
  const top = height - 100;
  backdrop(ink, { ...sketch, height: top });
  fill(ink, roundBox(0, top, width, 100), MATERIALS.iron.line);
  for (let slab = 0; slab < 14; slab++) {
    const row = slab % 2;
    const outline = roundBox(Math.floor(slab / 2) * 120 - 60 * row + 2, top + 8 + 46 * row, 116, 43, 4);
    fill(ink, outline, mix(MATERIALS.iron.dark, MATERIALS.stone.dark, (slab % 3) / 3));
  }
  fill(ink, roundBox(0, top, width, 6), GOLD.dark);
};

/** The tomb palace. */
export const fiveSecretRealm: Feature = {
  tables: { wuxinCopyBase: [ACHIEVEMENT], wuxinCopy, wuxinChapter },
  texts: {
    7050501:
      '1.击败本层守卫即可登上下一层，挑战不限次数。<br/>2.通关指定层数可领取通关奖励。<br/>3.本服通关某层的道友达到人数后，人人可领取全服成就奖励。',
  },
  pictures: [
    ...['王陵地宫', '全服成就', '通关奖励'].map(
      (text, place): FrameRequest => ({ name: `fiveSecretRealm/img_title${place || ''}.png`, kind: 'title', text }),
    ),
    { name: 'fiveSecretRealm/chapter1.png', place: 'hall', time: 'night', width: 720, height: 500, paint: storey },
    { name: 'fiveSecretRealm/chapter2.png', place: 'cave', time: 'night', width: 720, height: 500, paint: storey },
    { name: 'fiveSecretRealm/img_foot.png', kind: 'head' },
    { name: 'fiveSecretRealm/font_ceng.png', kind: 'digits', chars: '0123456789第层', height: 36, gap: -26 },
    { name: 'fiveSecretRealm/btn_sword.png', shape: 'crossed-swords', material: 'steel' },
    { name: 'fiveSecretRealm/btn_rank.png', shape: 'podium', material: 'gold', text: '排行' },
    { name: 'fiveSecretRealm/btn_success.png', shape: 'laurels-trophy', material: 'amber', text: '成就' },
    { name: 'fiveSecretRealm/btn_reward.png', shape: 'open-treasure-chest', material: 'gold', text: '奖励' },
  ],
  movies: {
    'res/animation/DaoLvFightEff.json': () => ({ effect: chase, size: [236, 92], tone: GOLD }),
    'res/animation/fighting.json': () => ({ effect: orbit, size: [120, 120], tone: GOLD }),
    'res/atlas/eff/110300_0.json': () => ({ effect: comet, size: [140, 60], tone: MATERIALS.frost }),
    'res/atlas/eff/110301_0.json': () => ({ effect: burst, size: [200, 200], tone: MATERIALS.frost }),
  },
  redPoints: {
    nodes: [
      { id: RedID.v80006, parent: 8 },
      { id: RedID.v800061, parent: RedID.v80006 },
      { id: RedID.v800062, parent: RedID.v80006 },
    ],
    lit: player => [dueRewards(player).length > 0 && RedID.v800061, dueGoals(player).length > 0 && RedID.v800062],
  },
  hubCounters: {
    [fid]: {
      hub: HALL,
      data(player) {
        const { chapter, xChapter } = floors[tombOf(player).passed] ?? floors.at(-1)!;
        return [chapter, xChapter];
      },
    },
  },

  situations: {
    tombFresh: passed('No floor of the tomb is cleared', 0),
    tombDeep: passed('The last listed floor, below those that are made by rule', wuxinCopy.length - 1),
    tombLast: passed('The last floor of the tomb', floors.length - 1),
    tombDone: passed('All floors of the tomb are cleared', floors.length),
  },

  copies: {
    [fid]: {
      state(player) {
        const { passed, claimed } = tombOf(player);
        const vos = floors
          .slice(Math.min(passed, floors.length - 1), passed + SHOWN)
          .map(({ id, chapter, xChapter, monsterId, power }) => ({
            nextGkId: id,
            chapter,
            gkNum: xChapter,
            monsterId,
            power: `${power}`,
          }));
        return { gkId: topOf(passed), getIds: [...claimed], vos };
      },

      claim(player, floorId) {
        const floor = dueRewards(player).find(({ id }) => id === floorId) ?? player.refuse('没有可以领取的奖励');
        tombOf(player).claimed.add(floorId);
        return floor.checkpoint2!;
      },
    },
  },

  fights: {
    [fid]: (player, { uid }) => {
      const tomb = tombOf(player);
      const floor = floors[tomb.passed] ?? player.refuse('已达最高关卡');
      if (uid !== `${floor.id}`) player.refuse('该关卡不可挑战');
      return {
        opponents: monsterFighter(player, floor.monsterId, floor.power),
        rounds: floor.condition,
        settle({ isWin }) {
          if (isWin) tomb.passed++;
          return { rewards: isWin ? floor.checkpoint : [] };
        },
      };
    },
  },

  answers: {
    CopyRanking_S(player, { type, args }) {
      const { rows, own } = standings(player);
      if (type === RANKING) {
        const voList = rows.filter(({ score }) => score).map(lineOf);
        player.send('CopyRanking_C', { fid, type, args, voList, myRanking: own.score && own.rank });
        return;
      }
      const { achieved } = tombOf(player);
      const goal = args || (goals.find(id => !achieved.has(id)) ?? goals.at(-1)!);
      const voList = rows
        .filter(({ score }) => score >= goal)
        .slice(0, NEEDED)
        .map(lineOf);
      player.send('CopyRanking_C', {
        fid,
        type,
        args: goal,
        voList,
        reachNum: voList.length,
        maxNum: NEEDED,
        isGet: achieved.has(goal),
      });
    },

    CopyAchieveReward_S(player, { gid }) {
      if (!dueGoals(player).includes(gid)) player.refuse('没有可以领取的奖励');
      tombOf(player).achieved.add(gid);
      player.send('CopyAchieveReward_C', { fid, gid, rewards: player.grant(ACHIEVEMENT.checkpoint3) });
    },
  },
};
