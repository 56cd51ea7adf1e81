/*
 * Carries an attack in the guild war from its start to its reward. Opening the panel resumes the
 * attack stored in the war record or begins a new one, paid for with a flag or with tokens. A
 * fight is then planned against one or all of the opponents still standing, and its settlement
 * writes points, energy and remaining life back into the attack. The attack closes on a defeat, on
 * spent energy or once no opponent is left, and closing grants merit and clears the record for the
 * next one.
 */
import type { Answers } from '#local/Feature';
import { type Fighter, personFighter } from '#local/fights/fighters';
import type { FightOutcome, FightPlan, Settlement } from '#local/fights/startFight';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { attributeList, powerOf, scaled, WHOLE } from '#local/power';
import { attributeTotals } from '#local/strength';
import { Phase, ROUNDS, Side } from '#modules/legionFight/warRules';
import { ClientConst } from '#tables/ClientConst';
import type { Guild } from '../legion/Guild';
import { guildWith, membership } from '../legion/guilds';
import { type Attack, MATCH_MS, matchesOf, rivalsOf, serverOfGuild, warOf } from './war';
import { ATTACK_COSTS, BONUSES, DECAY, MERIT, warBase } from './warRows';

/** What each opponent of an attack is worth, the strongest first. */
const POINTS = [20, 15, 10];
/**
 * Energy is charged per opponent faced, so taking on three at once costs 30.
 */
const ENERGY = { most: 100, perFight: 10 };
/** After so many victories in a row so much life comes back. */
const STREAK = { length: 2, heals: 3000 };
const DEFEAT_POINTS = 5;
const MERIT_PER_VICTORY = 40;

const attackOf = (player: Player) => warOf(player).attack ?? player.refuse('当前没有进行中的进攻');
/**
 * An attack starts with bonus 0, which stands for none bought, and an id that is not found adds
 * nothing.
 */
const bonusOf = ({ bonus }: Attack) => BONUSES.find(({ id }) => id === bonus)?.attUp ?? 0;

/**
 * Works out the role's attributes for this attack: raised by the bought bonus, then lowered by the
 * energy spent. Both factors are in parts of WHOLE and are multiplied, so the decay also eats into
 * the bonus.
 */
function attributesIn(player: Player, attack: Attack) {
  const decay = ((ENERGY.most - attack.energy) / DECAY.energy) * DECAY.loss;
  return scaled(attributeTotals(player), () => (1 + bonusOf(attack) / WHOLE) * (1 - decay / WHOLE));
}

function conditionOf(player: Player, attack: Attack) {
  const attributes = attributesIn(player, attack);
  // Life is stored as a share from 0 to 1 and turned into points here. When a bonus raises the
  // maximum, the remaining life therefore grows in proportion.
  const life = Math.ceil(attributes.hpMax! * attack.life);
  return {
    addKey: attack.bonus,
    power: `${powerOf(attributes)}`,
    bloodNum: `${life}`,
    bloodMax: `${attributes.hpMax}`,
  };
}

/** Those who still stand, the strongest first. */
function standing({ opponents, beaten }: Attack) {
  // The worth is attached before the beaten are filtered out, so it stays with the person. Once
  // the first has fallen, the second is still worth 15 and not 20.
  return opponents
    .map((person, place) => ({ person, points: POINTS[place]! }))
    .filter(({ person }) => !beaten.has(person.userId));
}

/** A guild leaves its defence to its weakest members. */
export function beginAttack(player: Player, guild: Guild): Attack {
  const war = warOf(player);
  // The sort works on the new array made by map, so the guild's own member list keeps its order.
  const members = guild.members.map(({ person }) => person).sort((one, other) => other.power - one.power);
  // Taking the tail of a descending list gives the three weakest with the strongest of them first,
  // the order POINTS expects. A smaller guild fields everyone it has.
  const opponents = members.slice(-POINTS.length);
  war.sorties++;
  return (war.attack = { guild, opponents, beaten: new Set(), bonus: 0, energy: ENERGY.most, life: 1, points: 0 });
}

/** A match takes a flag, an attack on a named guild takes tokens. */
function newAttack(player: Player, legionId: number): Attack {
  const war = warOf(player);
  const rivals = rivalsOf(player);
  if (war.phase !== Phase.ATTACK) player.refuse('当前不在进攻期');
  if (!legionId) {
    // Both conditions share one refusal, and the message depends on whether there were rivals at
    // all.
    if (!matchesOf(player) || !rivals.length) player.refuse(rivals.length ? '战旗不足' : '没有可匹配的帮派');
    // The record holds only the moment when all flags are back, and a used flag pushes it one
    // MATCH_MS further. If that moment has passed, counting starts from now, since otherwise the
    // flag would cost less than its full time.
    war.fullAt = Math.max(war.fullAt, player.clock.now) + MATCH_MS;
    return beginAttack(player, player.chance.pick(rivals));
  }
  const guild = guildWith(player, legionId);
  if (!rivals.includes(guild)) player.refuse('不能进攻自己的帮派');
  // The price is that of the last row whose threshold has been reached. With two attacks already
  // answered this is the third, so rows starting at 3 or below apply and the highest wins. This
  // needs the rows in ascending order, with the first starting at 1 or lower.
  player.pay(
    ATTACK_COSTS.filter(({ attackNum }) => Number.parseInt(attackNum, 10) <= war.answered + 1).at(-1)!.attackCos,
  );
  war.answered++;
  return beginAttack(player, guild);
}

function endAttack(player: Player, { guild, beaten, points }: Attack): void {
  const war = warOf(player);
  const { role, clock } = player;
  // Even an attack without a victory earns the merit of one: 0 or 1 beaten give 40, 3 give 120.
  const item = { templateId: MERIT, count: MERIT_PER_VICTORY * Math.max(beaten.size, 1) };
  const num = beaten.size;
  war.attack = undefined;
  war.earned += item.count;
  player.grant(item);
  // Only attacks with enough victories enter the player's feats, the newest first.
  if (num >= warBase.victoryNum) {
    const { corpsId: legionId, corpsName: legionName } = role.guild ?? {};
    const who = { name: role.nickName, head: role.head, stage: role.stageVO, legionId, legionName };
    war.feats.unshift({ ...who, type: Side.PERSON, suitLegionName: guild.name, killNum: num, time: clock.seconds });
  }
  const end = {
    num,
    legionNum: `${num}`,
    legionName: guild.name,
    serverName: serverOfGuild(guild),
    point: points,
    otherPoint: -num * DEFEAT_POINTS,
    item,
  };
  // The message is put off through the clock because settle has not yet returned the result of the
  // fight at this point.
  clock.after(0, () => player.send('LegionFightEnd_C', end));
}

interface Opponent {
  readonly person: Readonly<Person>;
  readonly points: number;
  readonly fighter: Fighter;
}

/** Opponents fall in their order, so the damage tells how many have. */
function fallen(opponents: readonly Opponent[], { isWin, damage }: FightOutcome): readonly Opponent[] {
  // Takes each opponent's full life off the damage until it runs short. With lives of 100 and 150
  // and a damage of 180, 80 remain after the first and -70 after the second, so one has fallen.
  // The last opponent is left out, since his fall would have been a win.
  let left = damage;
  return isWin ? opponents : opponents.slice(0, -1).filter(({ fighter }) => (left -= fighter.attributes.hpMax!) >= 0);
}

function settle(player: Player, opponents: readonly Opponent[], own: Fighter, outcome: FightOutcome): Settlement {
  const [war, attack] = [warOf(player), attackOf(player)];
  const { attackerHp, targetHp } = outcome.battles[0]!;
  const beaten = fallen(opponents, outcome);
  const earned = beaten.reduce((sum, { points }) => sum + points, outcome.isWin ? 0 : -DEFEAT_POINTS);
  // The loss is capped at the points the player has, so the war score does not drop below zero.
  // With 3 points a defeat costs 3 instead of 5.
  const change = Math.max(earned, -war.points);
  // The set must be updated before the test for the end below, which compares its size with the
  // number of opponents.
  for (const { person } of beaten) attack.beaten.add(person.userId);
  war.victories += beaten.length;
  war.points += change;
  attack.points += change;
  attack.energy -= ENERGY.perFight * opponents.length;
  attack.life = attackerHp / own.attributes.hpMax!;

  const end = Number(!outcome.isWin || attack.energy <= 0 || attack.beaten.size === attack.opponents.length);
  // Points, energy and beaten opponents are already booked here, because endAttack reads them for
  // the merit and the closing message.
  if (end) endAttack(player, attack);
  else if (attack.beaten.size % STREAK.length === 0) {
    // The healing is a share of the full life and stops at 1. It affects the next fight, while the
    // result below still shows the life at the end of this one.
    attack.life = Math.min(attack.life + STREAK.heals / WHOLE, 1);
    player.clock.after(0, () => player.send('LegionFightWinPop_C', { val: STREAK.heals }));
  }
  const lifeOf = (left: number, { attributes }: Fighter) => ({ jdNum: `${left}`, jdMax: `${attributes.hpMax}` });
  return {
    attacker: ['LegionFightResultVO', { userId: own.id, score: war.points, change, end, ...lifeOf(attackerHp, own) }],
    target: ['LegionFightResultVO', { change: -change, end, ...lifeOf(targetHp, opponents.at(-1)!.fighter) }],
  };
}

/** Against one opponent, or for "0" against all who stand, one after the other. */
export function fightInWar(player: Player, { uid }: { uid: string }): FightPlan {
  const attack = attackOf(player);
  if (uid === '0' && warOf(player).points < warBase.autoFight) player.refuse('一键挑战尚未解锁');
  // Starting from those who still stand means that an opponent already beaten is refused like an
  // unknown one.
  const opponents = standing(attack)
    .filter(({ person }) => uid === '0' || person.userId === uid)
    .map(one => ({ ...one, fighter: personFighter(player, one.person) }));
  if (!opponents.length) player.refuse('对手不存在');
  const attributes = attributesIn(player, attack);
  const own = { ...personFighter(player), attributes, hp: Math.ceil(attributes.hpMax! * attack.life) };
  const waves = opponents.map(({ fighter }) => fighter);
  // Settling gets the same fighter that went into battle, so the remaining life is divided by the
  // maximum that applied in this fight.
  return { own, opponents: waves, rounds: ROUNDS, settle: outcome => settle(player, opponents, own, outcome) };
}

export const attackAnswers: Answers = {
  LegionFightPanel_S(player, { legionId }) {
    membership(player);
    const war = warOf(player);
    // An unfinished attack blocks a panel for any other guild. For the same guild it is resumed
    // below without another flag or token.
    if (war.attack && war.attack.guild.id !== legionId) player.refuse('请先完成还未结束的进攻');
    const attack = war.attack ?? newAttack(player, legionId);
    const { guild, beaten, opponents, energy } = attack;
    const list = standing(attack).map(({ person, points }) => {
      const { userId, nickName: name, logo, stageVO: stage, power } = person;
      return { userId, name, logo, stage, point: points, per: 55 * points, power: `${power}` };
    });
    player.send('LegionFightPanel_C', {
      ...conditionOf(player, attack),
      list,
      legionId: guild.id,
      flag: guild.flag,
      legionName: guild.name,
      serverName: serverOfGuild(guild),
      num: beaten.size,
      legionNum: list.length,
      legionMax: opponents.length,
      jingLiNum: energy,
      jingLiMax: ENERGY.most,
      val: war.victories,
      attackNum: war.answered,
    });
  },

  LegionFightBuyAttr_S(player, { addKey }) {
    const attack = attackOf(player);
    const { price } = BONUSES.find(({ id }) => id === addKey) ?? player.refuse('状态不存在');
    // One bonus per attack: a nonzero id marks it as bought, and a new attack starts again from 0.
    if (attack.bonus) player.refuse('本次进攻已购买状态');
    player.pay({ templateId: ClientConst.DIAMOND_BIND, count: price });
    attack.bonus = addKey;
    player.send('LegionFightBuyAttr_C', conditionOf(player, attack));
  },

  LegionFightLookAttr_S(player) {
    const attack = attackOf(player);
    const bonus = bonusOf(attack);
    // The three percentages are set on a copy for display; the bonus itself is already contained
    // in the attributes.
    const attributes = { ...attributesIn(player, attack), gongJiPer: bonus, fangYuPer: bonus, hpMaxPer: bonus };
    player.send('LegionFightLookAttr_C', { attr: attributeList(attributes) });
  },
};
