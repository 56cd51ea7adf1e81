/*
 * Runs a daily guild trial in which bosses come one after another and keep their wounds between
 * fights. The state lives in one record per day, created on first use by trialOf with the blows of
 * some mates already in it. A challenge spends an attempt and starts a fight against the boss's
 * remaining life; wound then writes the outcome back as damage, boxes, log entries and perhaps the
 * next boss. Rewards pile up in the record until the player claims them, while the achievements,
 * the ranking and the red points are worked out from the same record.
 */
import type { Feature } from '#local/Feature';
import { monsterFighter, personFighter } from '#local/fights/fighters';
import { type FightOutcome, type Settlement, startFight } from '#local/fights/startFight';
import { type Given, listOf } from '#local/goods';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { madeUpScore, ranking } from '#local/people';
import { scaled, WHOLE } from '#local/power';
import { TaskList } from '#local/TaskList';
import type { GuildTrialLogVO, Part } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { trialArt } from './art/trialArt';
import { STATES } from './duties';
import { matesOf, membership, ownGuild } from './guilds';
import { ACHIEVEMENTS, BARS_PER_BOX, BOSSES, BOX, ROUNDS, trialTables, trialTexts } from './trialRows';

const CHALLENGES = 5;
/**
 * The bonus is given per layer and counts in parts of WHOLE. At most three mates count as joined,
 * so with the player's own share formationOf reaches 4 layers and a bonus of 2000.
 */
const FORMATION = { layers: 5, mates: 3, bonus: 500 };
const Entry = { REWARDED: 1, DRIVEN_OFF: 2 };

/** Each of them has brought a box back. */
const blowsOf = (mates: ReturnType<typeof matesOf>, { row, hpMax }: (typeof BOSSES)[number]) =>
  mates.map(({ person }): Part<GuildTrialLogVO> => {
    // A fifth of the life is exactly one box: 4 of the boss's 20 bars, or 48,000 of 240,000 for
    // the first. That is why the entry below reports one box.
    const dmg = `${hpMax / 5 + madeUpScore(person, 'trial', hpMax / 12)}`;
    return { name: person.nickName, monsterName: row.name, type: Entry.REWARDED, num: 1, dmg };
  });

/**
 * Entries for a boss driven off carry no dmg, hence the default of '0'.
 */
const damageIn = (logs: readonly Part<GuildTrialLogVO>[]) => logs.reduce((sum, { dmg = '0' }) => sum + Number(dmg), 0);

/** Each day has its own trial, in which the role's mates have dealt the first blows. The log goes back to the last one. */
export function trialOf(player: Player) {
  return player.today.part('guildTrial', () => {
    const { hpMax } = BOSSES[0]!;
    const mates = matesOf(player);
    const first = mates.slice(0, 2);
    // Only these blows are taken off the current boss's life. Those of the next four mates go
    // against the second boss and appear in the log alone.
    const blows = blowsOf(first, BOSSES[0]!);
    const logs = [...blows, ...blowsOf(mates.slice(2, 6), BOSSES[1]!)];
    // Two mates leave two boxes and the first boss's reward waiting; without mates there is
    // nothing to claim.
    const pending: Given[] = first.length ? [...listOf(BOX, first.length), ...listOf(BOSSES[0]!.reward)] : [];
    // On its first day a grown role starts beyond the first achievement, which needs 20,000, so
    // one reward can be claimed at once.
    const damage = player.role.isGrown && player.role.day === player.role.firstDay ? 26_000 : 0;
    return {
      isOff: false,
      boss: 0,
      hp: hpMax - damageIn(blows),
      left: CHALLENGES,
      joinedAt: 0,
      damage,
      pending,
      logs,
    };
  });
}

const achievements = new TaskList(
  'guildTrialGoals',
  ACHIEVEMENTS.map(({ id, damage, achieveRew }) => ({
    id,
    // Progress is read from the day's record whenever it is asked for, so wound has no need to
    // notify the list.
    counts: (player: Player) => trialOf(player).damage,
    need: damage,
    reward: achieveRew,
  })),
  { daily: true },
);

const isRunning = (player: Player) => !!ownGuild(player) && !trialOf(player).isOff;

/** The trial lasts until midnight. */
export const trialSeconds = (player: Player) =>
  isRunning(player) ? player.clock.secondsUntil(player.clock.endOfDay()) : 0;

/**
 * Guards the requests that need a trial in progress. Claiming rewards and reading the ranking go
 * to trialOf directly and so still work when the trial is off.
 */
function runningTrial(player: Player) {
  membership(player);
  return isRunning(player) ? trialOf(player) : player.refuse('帮派试炼尚未开启');
}

function formationOf(player: Player) {
  const { joinedAt } = trialOf(player);
  const zfNum = Math.min(matesOf(player).length, FORMATION.mates) + Number(joinedAt > 0);
  // Without any layer the time stays 0, since there is nothing to run out.
  const bzTime = zfNum && player.clock.secondsUntil(player.clock.endOfDay());
  return { zfNum, zfMaxNum: FORMATION.layers, zfPer: zfNum * FORMATION.bonus, bzNum: Number(!joinedAt), bzTime };
}

/**
 * Counts the boxes earned from full life down to hp. For 240,000 with 130,000 left, 110,000 lost
 * make 9.17 bars, and divided by 4 and rounded down that gives 2 boxes.
 */
const boxesAt = ({ row, hpMax }: (typeof BOSSES)[number], hp: number) =>
  Math.floor(((hpMax - hp) * row.bloodNum) / hpMax / BARS_PER_BOX);

/** The rewards wait on the second tab: the result only shows them. */
function wound(player: Player, { damage, battles }: FightOutcome): Settlement {
  const trial = trialOf(player);
  const boss = BOSSES[trial.boss]!;
  const hp = battles[0]!.targetHp;
  // Only boxes newly reached count, so a bar begun in an earlier fight is not lost. From 130,000
  // down to 40,000 the total goes from 2 to 4, which earns 2. This must run before trial.hp is
  // overwritten below.
  const boxes = Math.max(boxesAt(boss, hp) - boxesAt(boss, trial.hp), 0);
  const who = { name: player.role.nickName, monsterName: boss.row.name };
  const shown = [...(boxes ? listOf(BOX, boxes) : []), ...(hp ? [] : listOf(boss.reward))];
  trial.pending.push(...shown);
  trial.damage += damage;
  // A life of 0 moves on to the next boss at its full life. After the last one the index equals
  // BOSSES.length and the life stays 0, which the other methods take as the end of the bosses.
  trial.hp = hp || (BOSSES[++trial.boss]?.hpMax ?? 0);
  // Damage too small for a new box leaves no entry but still counts in trial.damage.
  if (boxes) trial.logs.unshift({ ...who, type: Entry.REWARDED, num: boxes, dmg: `${damage}` });
  // New entries go to the front, so the driven-off line ends up above the blow that caused it.
  if (!hp) trial.logs.unshift({ ...who, type: Entry.DRIVEN_OFF });
  return { promised: shown, attacker: ['GuildTrialResultVO', { num: Number(!hp), dmg: `${damage}` }] };
}

function lit(player: Player) {
  // Outside a running trial even waiting rewards light no point.
  if (!isRunning(player)) return [];
  const { left, boss, pending, joinedAt } = trialOf(player);
  return [
    pending.length > 0 && RedID.v130008,
    left > 0 && boss < BOSSES.length && RedID.v130009,
    achievements.canClaim(player) && RedID.v130010,
    !joinedAt && RedID.v130011,
  ];
}

/** The guild's trial: bosses that keep their wounds. */
export const legionTrial: Feature = {
  ...trialArt,
  tables: trialTables,
  texts: trialTexts,
  functions: player => ({ [FunctionConst.FUNCTION_LEGION_TRIAL]: isRunning(player) }),

  redPoints: {
    nodes: [
      ...[RedID.v130007, RedID.v130008].map(id => ({ id, parent: RedID.v130006 })),
      ...[RedID.v130009, RedID.v130010, RedID.v130011].map(id => ({ id, parent: RedID.v130007 })),
    ],
    lit,
  },

  situations: {
    legionTrialOff: {
      about: 'No trial runs',
      window: UI.UI_LEGION_MAIN,
      // The flag belongs to the day's record, so the next day starts with a running trial again.
      arrange: player => void (trialOf(player).isOff = true),
    },
    legionTrialWon: {
      about: 'All bosses are driven off',
      window: UI.UI_LEGION_TRIAL,
      arrange: player => void (trialOf(player).boss = BOSSES.length),
    },
  },

  answers: {
    GuildTrialMain_S(player) {
      const { boss: place, hp, left } = runningTrial(player);
      const boss = BOSSES[place];
      // With all bosses beaten this is undefined, and spreading it below adds no fields, so the
      // client receives only the formation and the attempts.
      const shown = boss && {
        tid: boss.row.id,
        name: boss.row.name,
        items: listOf(boss.reward),
        num: boxesAt(boss, hp),
        hp: `${hp}`,
      };
      player.send('GuildTrialMain_C', { ...shown, dmgNum: BARS_PER_BOX, zf: formationOf(player), challengeNum: left });
    },

    GuildTrialBuzhen_S(player) {
      const trial = runningTrial(player);
      if (trial.joinedAt) player.refuse('结阵次数不足');
      // The time also serves as the flag for having joined: 0 means not yet, and a second attempt
      // is refused.
      trial.joinedAt = player.clock.seconds;
      player.send('GuildTrialBuzhen_C', { vo: formationOf(player) });
    },

    GuildTrialBZInfo_S(player) {
      const own = { name: player.role.nickName, time: runningTrial(player).joinedAt };
      // The first three mates appear to have joined 7, 14 and 21 minutes ago. The limit has to
      // match the one in formationOf, or the list and the layer count would disagree.
      const mates = matesOf(player).map(({ person }, index) => ({
        name: person.nickName,
        time: index < FORMATION.mates ? player.clock.seconds - 420 * (index + 1) : 0,
      }));
      player.send('GuildTrialBZInfo_C', { list: [own, ...mates] });
    },

    GuildTrialChallenge_S(player) {
      const trial = runningTrial(player);
      const boss = BOSSES[trial.boss] ?? player.refuse('所有怪物已被击退');
      if (!trial.left) player.refuse('挑战次数不足');
      // The attempt is spent before the fight starts, so a defeat costs one too.
      trial.left--;
      const role = personFighter(player);
      player.send('GuildTrialChallenge_C');
      startFight(player, FunctionConst.FUNCTION_LEGION_TRIAL, {
        own: { ...role, attributes: scaled(role.attributes, () => 1 + formationOf(player).zfPer / WHOLE) },
        opponents: { ...monsterFighter(player, boss.row.id), hp: trial.hp },
        rounds: ROUNDS,
        settle: outcome => wound(player, outcome),
      });
    },

    GuildTrialRewardList_S(player) {
      const { pending, logs } = trialOf(player);
      const rlist = BOSSES.map(({ row, reward }) => ({
        name: row.name,
        passReward: listOf(reward),
        cReward: listOf(BOX)[0],
      }));
      player.send('GuildTrialRewardList_C', { list: pending, logs, rlist });
    },

    GuildTrialReward_S(player) {
      const { pending } = trialOf(player);
      if (!pending.length) player.refuse('暂无可领取的奖励');
      // Emptying the array in place hands over the rewards and clears the record in one step, so a
      // second request finds nothing to claim.
      player.send('GuildTrialReward_C', { list: player.grant(pending.splice(0)) });
    },

    GuildTrialAchieve_S(player) {
      const voList = achievements.of(player).map(({ id, state }) => ({ id, state: STATES[state] }));
      player.send('GuildTrialAchieve_C', { dmg: `${trialOf(player).damage}`, voList });
    },

    GuildTrialAchReward_S(player, { id }) {
      achievements.claim(player, id);
      player.send('GuildTrialAchReward_C', { ids: [id] });
    },

    GuildTrialRanking_S(player) {
      const { damage, logs } = trialOf(player);
      // Mates are scored from their log entries by name. The player's own score comes from
      // trial.damage instead, because fights without a box are not logged.
      const damageOf = ({ nickName }: Readonly<Person>) => damageIn(logs.filter(({ name }) => name === nickName));
      const among = matesOf(player)
        .map(({ person }) => person)
        .filter(damageOf);
      const { rows, own } = ranking(player, damageOf, { own: damage, among });
      const rankList = rows.map(({ rank, score, person: { userId, nickName, logo, head, stageVO } }) => ({
        ranking: rank,
        dmg: `${score}`,
        userId,
        name: nickName,
        logo,
        head,
        stage: stageVO,
      }));
      // A score of 0 is sent as rank 0 rather than as a place in the ranking.
      player.send('GuildTrialRanking_C', { rankList, myRanking: own.score && own.rank, dmg: `${own.score}` });
    },
  },
};
