/*
 * Assembles the guild war as a feature: it joins the answers for attacks and rewards with its own
 * for the main window, the rankings and the records. These handlers work on the war record
 * returned by warOf, so phase, points and the current attack are shared between them. The
 * situations change that same record to show other phases, and the red points are derived from it
 * together with the rewards still open.
 */
import { MallConfig } from '#data/bag/MallConfig';
import { SECOND } from '#local/Clock';
import type { Feature, Situation } from '#local/Feature';
import type { Player } from '#local/Player';
import { GiftKind, Phase, Side } from '#modules/legionFight/warRules';
import type { LegionFightInfoVO, LegionFightRankVO, Part } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { STATES } from '../legion/duties';
import { membership, ownGuild } from '../legion/guilds';
import { attackAnswers, beginAttack, fightInWar } from './attacks';
import { pictures } from './pictures';
import { giftKinds, gifts, goalsFor, rankRewardOf, rewardAnswers } from './rewards';
import {
  guildRanking,
  MATCH_MS,
  MOST_MATCHES,
  matchesOf,
  playerRanking,
  rivalsOf,
  serverNameOf,
  serverOfGuild,
  warOf,
} from './war';
import { MERIT, WAR_TOKEN, warBase, warTables, warTexts } from './warRows';

const { v23, v230001, v230002, v230003, v230004 } = RedID;
/**
 * The sides double as the tabs of the windows, and their values are part of the red point ids made
 * by tabOf.
 */
const SIDES = [Side.PERSON, Side.GUILD];
/** The red point of a tab, below that of its window's button. */
const tabOf = (button: number, side: number) => 100 * button + side;

/**
 * Builds the rows and the player's own place for one ranking. Anything other than the personal
 * type is answered with the ranking of guilds.
 */
function rankRows(player: Player, type: number): { list: Part<LegionFightRankVO>[]; rank: number; score: number } {
  if (type === Side.PERSON) {
    // Taking out the rows leaves the player's own rank and score, which go to the client beside
    // the list.
    const { rows, ...own } = playerRanking(player);
    const list = rows.map(({ person, ...place }) => {
      const { userId, nickName: name, logo, head, stageVO: stage } = person;
      return { ...place, type, userId, name, logo, head, stage, serverName: serverNameOf(person) };
    });
    return { ...own, list };
  }
  const { rows, ...own } = guildRanking(player);
  return {
    ...own,
    list: rows.map(({ guild, ...place }) => ({
      ...place,
      type,
      name: guild.name,
      flag: guild.flag,
      serverName: serverOfGuild(guild),
    })),
  };
}

/** The leaders of other guilds have attacked each other, and the role's guild. */
function recordsOf(player: Player, type: number): Part<LegionFightInfoVO>[] {
  const { isEmpty, feats } = warOf(player);
  // While the war is empty there are no rivals to draw from, so no records of others are made up.
  const rivals = isEmpty ? [] : rivalsOf(player);
  // Guild records begin with the fifth rival, so the two tabs don't open with the same names.
  const others = rivals.slice(type === Side.PERSON ? 0 : 4).flatMap((guild, index) => {
    // Returning an empty list lets flatMap drop a guild without a leader.
    if (!guild.leader) return [];
    const { nickName: name, head, stageVO: stage } = guild.leader.person;
    // The number of victories cycles through the minimum, one more and two more, so these deeds
    // meet the same threshold as the player's own feats. The time steps back 1100 seconds from one
    // to the next.
    const killNum = warBase.victoryNum + (index % 3);
    const deed = {
      killNum,
      point: -5 * killNum,
      fightType: index % 3,
      time: player.clock.seconds - 1100 * (index + 1),
    };
    return {
      ...deed,
      type,
      name,
      head,
      stage,
      legionId: guild.id,
      legionName: guild.name,
      suitLegionName: rivals[(index + 2) % rivals.length]!.name,
    };
  });
  // The player's own feats stand before the others whatever their times are, and they appear only
  // among the personal records.
  return type === Side.PERSON ? [...feats, ...others] : others;
}

function lit(player: Player) {
  const { phase } = warOf(player);
  // A role without a guild or below the required level sees no points at all.
  if (!ownGuild(player) || player.role.level < warBase.levelCondition) return [];
  // Rank rewards light up only in the reward phase, goals in any phase, and free gifts as soon as
  // the sign-up is over. The last point goes out once the records have been requested that day.
  // Conditions that fail leave a false in the list.
  return [
    ...SIDES.map(
      side => phase === Phase.REWARD && rankRewardOf(player, side).state === STATES.done && tabOf(v230001, side),
    ),
    ...SIDES.map(side => goalsFor(side).canClaim(player) && tabOf(v230002, side)),
    phase !== Phase.SIGN_UP && gifts.of(player).some(({ type, left }) => type === GiftKind.FREE && left > 0) && v230003,
    phase === Phase.ATTACK && !player.deeds.today('LegionFightInfo_S') && tabOf(v230004, Side.GUILD),
  ];
}

function situation(about: string, changes: Partial<ReturnType<typeof warOf>>): Situation {
  return {
    about,
    window: FunctionUIConst.UI_LEGION_FIGHT,
    // Writes only the named fields into the live record; the rest, such as a current attack, stays
    // as it was.
    arrange: player => void Object.assign(warOf(player), changes),
  };
}

/** The guild war. It stays in its phase of attacks; the others are situations. */
export const legionFight: Feature = {
  ...giftKinds,
  pictures,
  tables: warTables,
  texts: warTexts,
  firstItems: [
    [MERIT, 600],
    [WAR_TOKEN, 5],
  ],
  fights: { [FunctionConst.FUNCTION_LEGION_FIGHT]: fightInWar },
  mallEarnings: { [MallConfig.LEGION_FIGHT]: player => warOf(player).earned },

  redPoints: {
    nodes: [
      ...[v230001, v230002, v230003, v230004].map(id => ({ id, parent: v23 })),
      ...[v230001, v230002, v230004].flatMap(parent => SIDES.map(side => ({ id: tabOf(parent, side), parent }))),
    ],
    lit,
  },

  situations: {
    legionFightSignUp: situation('Guilds sign up, and nobody is ranked', {
      phase: Phase.SIGN_UP,
      points: 0,
      isEmpty: true,
    }),
    legionFightRewards: situation('Rank rewards to claim', { phase: Phase.REWARD }),
    legionFightOver: situation('The war is over', { phase: Phase.OVER }),
    legionFightVeteran: situation('Skipping and the one key are unlocked', {
      points: warBase.autoFight,
      victories: warBase.skipFight,
    }),
    legionFightAttack: {
      about: 'An attack is under way',
      window: FunctionUIConst.UI_LEGION_FIGHT,
      arrange(player) {
        const [rival] = rivalsOf(player);
        // Starts the attack directly, without the check of the phase and without using up a flag.
        // The bonus is set as if already bought, and without a rival nothing happens.
        if (rival) beginAttack(player, rival).bonus = 1;
      },
    },
  },

  answers: {
    ...attackAnswers,
    ...rewardAnswers,

    LegionFightMain_S(player) {
      const { members } = membership(player).guild;
      const { clock } = player;
      const { phase, points, attack, answered, fullAt } = warOf(player);
      // Members below the required level are left out of the names but still count in num2, so the
      // client can show how many of all can fight.
      const roleList = members
        .filter(({ person }) => person.level >= warBase.levelCondition)
        .map(({ person }) => person.nickName);
      const matchNum = matchesOf(player);
      // Goes back from the moment when all flags are there. With one flag missing the next one
      // comes at fullAt itself, with two missing one MATCH_MS earlier.
      const nextMatch = fullAt - (MOST_MATCHES - matchNum - 1) * MATCH_MS;
      // The two times differ in kind: endTime is a point in time in seconds, costTime the seconds
      // still to wait. The latter is 0 outside the attack phase and when no flag is missing.
      player.send('LegionFightMain_C', {
        state: phase,
        time: '活动时间：每日 00:00 - 24:00',
        endTime: phase === Phase.OVER ? 0 : clock.endOfDay() / SECOND,
        point: points,
        rank: playerRanking(player).rank,
        roleList,
        num1: roleList.length,
        num2: members.length,
        matchNum,
        costTime: phase === Phase.ATTACK && matchNum < MOST_MATCHES ? clock.secondsUntil(nextMatch) : 0,
        legionId: attack?.guild.id,
        attackNum: answered,
      });
    },

    LegionFightRank_S: (player, { type }) => player.send('LegionFightRank_C', { type, ...rankRows(player, type) }),
    // This is the request that lit looks for among the day's deeds, so renaming it means changing
    // it there as well.
    LegionFightInfo_S: (player, { type }) => player.send('LegionFightInfo_C', { type, list: recordsOf(player, type) }),
  },
};
