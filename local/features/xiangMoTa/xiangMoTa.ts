/*
 * Runs the tower as a server feature around one Climb per player, kept in the player's store and
 * reached through climbOf. A won fight or a sweep moves the climb up, after which moveOn lets an
 * automatic climb choose its bonuses and sends the new state. Requests about bonuses first pass
 * dueClimb, which refuses when no choice is due. The held bonuses flow back into the next fight
 * through withBonuses.
 */
import type { FrameRequest } from '#local/art/request';
import type { Feature, Situation } from '#local/Feature';
import { monsterFighter, personFighter, withBonuses } from '#local/fights/fighters';
import { stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { madeUpScore, type Ranked, ranking } from '#local/people';
import type { XmExtAttrVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { HALL, rankingLine } from '../tiaoZhan/modes';
import { Climb } from './Climb';
import { guards, STAGES, xmtChapter, xmtExtraAtt, xmtExtraAttPlace } from './tower';

const FUNCTION = FunctionConst.FUNCTION_XIANG_MO_TA;
const ROUNDS = 15;

/**
 * Builds a climb that already stands at the given height, with its due bonuses chosen by itself.
 * It serves both as the starting value for new players and as the source for the test situations.
 */
function climbed(player: Player, passed: number): Climb {
  const climb = new Climb(player.chance);
  climb.climbTo(passed);
  climb.chooseByItself();
  return climb;
}

/**
 * The climb is made on first use: a grown role starts with six stages passed, another with none.
 * Later calls share that stored object, so changes to it stay without being written back.
 */
export const climbOf = (player: Player) =>
  player.store.part('tower', () => climbed(player, player.role.isGrown ? 6 : 0));

/** The stage of the role's best climb, by its id. */
export const bestTowerStage = (player: Player) => xmtChapter[climbOf(player).best - 1]?.id ?? 0;

function tellState(player: Player): void {
  // Stage positions count from zero while best is a count, so isReceive is 1 for a stage that was
  // beaten before: with best at 6, place 5 is received and place 6 is not.
  const { stage, passed, best, held, due, sweepable, set, isAuto } = climbOf(player);
  player.send('KillDemonTowerMain_C', {
    time: player.clock.secondsUntil(player.clock.endOfDay()),
    id: stage.id,
    isReceive: Number(xmtChapter.indexOf(stage) < best),
    firstReward: stacksOf(stage.firstReward),
    rewards: stacksOf(stage.reward),
    attr: held,
    addCount: due,
    canClean: Number(sweepable.length > 0),
    passAll: Number(passed === xmtChapter.length),
    set,
    isAuto,
  });
}

/** Tells the state, after the choices that the server makes for the player. */
function moveOn(player: Player): void {
  const climb = climbOf(player);
  // The choices are made before the state is told, so that the state message already carries the
  // bonuses just taken and the number still due.
  if (climb.isAuto && climb.due) {
    climb.chooseByItself();
    player.send('KillDemonTowerAuto_C', { attr: climb.held });
  }
  tellState(player);
}

/**
 * Guards the requests that need a pending choice. The refusal stands where a Climb is expected, so
 * callers can use the result without testing it.
 */
function dueClimb(player: Player): Climb {
  return climbOf(player).due ? climbOf(player) : player.refuse('没有可选择的加成');
}

const situation = (about: string, passed: number, change?: (climb: Climb) => unknown): Situation => ({
  about,
  window: FunctionUIConst.UI_XIANG_MO_TA,
  arrange(player) {
    // The fresh climb's fields are copied into the stored object instead of replacing it, since
    // climbOf keeps handing out the stored one. The optional change runs last, or the copy would
    // overwrite it.
    const climb = Object.assign(climbOf(player), climbed(player, passed));
    change?.(climb);
  },
});

/** The demon tower. */
export const xiangMoTa: Feature = {
  tables: {
    xmtBase: [{ condition: ROUNDS }],
    xmtChapter,
    xmtExtraAtt,
    xmtExtraAttPlace,
    monster: guards,
    monsterRefresh: xmtChapter.map(({ id, monsterId }) => ({ fid: FUNCTION, uId: id, templateId: monsterId, num: 1 })),
  },
  pictures: [
    ...['降魔塔', '扫荡奖励', '选择加成', '偏好设置'].map(
      (text, place): FrameRequest => ({
        name: `xiangMoTa/img_title${place ? place + 1 : ''}.png`,
        kind: 'title',
        text,
      }),
    ),
    { name: 'xiangMoTa/img_scene.png', place: 'temple', time: 'night' },
    { name: 'xiangMoTa/img_unlock.png', kind: 'title', text: '解锁', height: 26 },
    { name: 'xiangMoTa/font_num.png', kind: 'whiteDigits', chars: '0123456789-', height: 24 },
    { name: 'xiangMoTa/btn_rank.png', shape: 'podium', material: 'gold', text: '排行' },
    { name: 'xiangMoTa/btn_gift.png', shape: 'open-treasure-chest', material: 'amber', text: '奖励' },
    { name: 'xiangMoTa/btn_yuse.png', shape: 'yin-yang', material: 'steel', text: '预设' },
    { name: 'xiangMoTa/btn_qiyong.png', shape: 'yin-yang', material: 'jade', text: '启用中', width: 84, height: 84 },
  ],
  redPoints: {
    nodes: [{ id: RedID.v80004, parent: 8 }],
    lit: player => [climbOf(player).sweepable.length > 0 && RedID.v80004],
  },
  hubCounters: {
    [FUNCTION]: { hub: HALL, data: player => [climbOf(player).stage.storeyId, climbOf(player).stage.chapterId] },
  },

  situations: {
    xiangMoTaFresh: situation('At the foot of the tower', 0),
    xiangMoTaFull: situation('All open slots are full, and three choices are due', 14, climb => (climb.due = 3)),
    xiangMoTaSweep: situation('The tower has been reset, and can be swept', 17, climb => climb.reset()),
    xiangMoTaDone: situation('The top of the tower', xmtChapter.length),
  },

  newDay: player => climbOf(player).reset(),

  fights: {
    [FUNCTION]: (player, { uid }) => {
      const climb = climbOf(player);
      // The count of passed stages is also the index of the next one: with 6 passed, index 6 is
      // stage 202, and only the uid "202" is accepted. At the top the index runs past the table,
      // and the fight is refused.
      const stage = xmtChapter[climb.passed];
      if (!stage || uid !== `${stage.id}`) return player.refuse('该关卡不可挑战');
      return {
        own: withBonuses(personFighter(player), climb.held),
        opponents: monsterFighter(player, stage.monsterId),
        rounds: ROUNDS,
        settle({ isWin }) {
          // A lost fight leaves the climb as it was and brings no reward.
          if (!isWin) return undefined;
          // Must be worked out before climbTo moves the climb. With passed 3 and best 6 the stage
          // was beaten earlier and gives only its reward; with both at 6 the first reward is
          // added.
          const rewards = climb.passed < climb.best ? stage.reward : `${stage.firstReward}|${stage.reward}`;
          climb.climbTo(climb.passed + 1);
          moveOn(player);
          return { rewards };
        },
      };
    },
  },

  answers: {
    KillDemonTowerMain_S: tellState,

    KillDemonTowerAttr_S(player) {
      const { held, offer } = dueClimb(player);
      player.send('KillDemonTowerAttr_C', { attr: held, refreshAttr: offer });
    },

    KillDemonTowerSelectAttr_S(player, { skillKey, skillKeyQuality, changeKey, changeKeyQuality }) {
      const climb = dueClimb(player);
      // A bonus is identified by key and quality together. The request carries the quality as
      // text, so the number is turned into text before comparing.
      const named = (list: XmExtAttrVO[], key: string, quality: string) =>
        list.find(one => one.key === key && `${one.quality}` === quality);
      const chosen = named(climb.offer, skillKey, skillKeyQuality) ?? player.refuse('该加成不存在');
      // The bonus to replace may be undefined, when the player named none or one that isn't held.
      // The climb decides whether it can take the choice without it; if not, the player is asked
      // to pick one.
      if (!climb.take(chosen, named(climb.held, changeKey, changeKeyQuality))) player.refuse('请选择要替换的加成效果');
      player.send('KillDemonTowerSelectAttr_C', { attr: climb.held, attr2: climb.offer, addCount: climb.due });
    },

    KillDemonTowerCancl_S(player) {
      dueClimb(player).giveUp();
      player.send('KillDemonTowerCancl_C', { addCount: climbOf(player).due });
    },

    KillDemonTowerClean_S(player) {
      const climb = climbOf(player);
      // Read before climbing, because the rewards below must cover the stages that were sweepable
      // at the start.
      const floors = climb.sweepable;
      // An empty list is refused here, before anything is climbed or granted. Otherwise the last
      // stage's index plus one is the new count: stage 203 is index 7, so the climb goes to 8.
      climb.climbTo(1 + xmtChapter.indexOf(floors.at(-1) ?? player.refuse('没有可以扫荡的关卡')));
      const rewards = player.grant(floors.map(({ cleanReward }) => cleanReward).join('|'));
      player.send('KillDemonTowerClean_C', { rewards, id: climb.stage.id });
      moveOn(player);
    },

    KillDemonTowerAutoSet_S(player, { set, isAuto }) {
      Object.assign(climbOf(player), { set, isAuto });
      player.send('KillDemonTowerAutoSet_C', { set, isAuto });
      // Switching the automatic choice on settles choices that are already waiting, instead of
      // leaving them until the next win.
      if (isAuto && climbOf(player).due) moveOn(player);
    },

    KillDemonTowerRanking_S(player) {
      const { rows, own } = ranking(player, person => madeUpScore(person, 'tower', xmtChapter.length), {
        own: climbOf(player).best,
      });
      // Scores count stages, so 11 passed stages show as storey 3, and 10 still as storey 2.
      const floorOf = ({ score }: Ranked) => `${Math.ceil(score / STAGES)}`;
      // Entries without a score are left out. In the same way, a player with score 0 is told rank
      // 0 below, whatever place the ranking gave.
      const rankingList = rows.filter(({ score }) => score).map(row => ({ ...rankingLine(row), data: floorOf(row) }));
      player.send('KillDemonTowerRanking_C', { rankingList, myRanking: own.score && own.rank, myData: floorOf(own) });
    },
  },
};
