/*
 * Composes one message of three battles: a duel written by hand and two hunts run through the
 * simulator. The duel's script drives two live `Combatant` objects, and each blow or tick changes
 * their health while its record is being built, so the order of evaluation is the order of the
 * fight. `showcaseRows` holds the table rows that the script refers to by id, and has to be
 * published along with it.
 */
import { Combatant } from '#local/fights/Combatant';
import { type Fighter, monsterFighter, personFighter } from '#local/fights/fighters';
import { simulate } from '#local/fights/simulate';
import { attributesOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import { attributesWorth } from '#local/power';
import {
  type Part,
  RoleState,
  type TurnbaseBattleVO,
  type TurnbaseFightVO,
  type TurnbaseHurtVO,
  type TurnbaseMultiFight_C,
} from '#proto';
import { STAGES } from '../maps/lands';
import { mifa } from '../miFa/arts';

type Hurt = Part<TurnbaseHurtVO>;

const BURN = 190_001;
const CURSE = 190_002;
const Attack = { combo: 1, counter: 2 };
const Extra = { revive: 3, passive: 5 };
const CRITICAL = 1;
const POWER = 48_000;
const PLACE = 5;

/**
 * The script reaches these rows by id: `BURN` through a `buffId`, `CURSE` through the text
 * `190002,1`, whose second part matches the row's level.
 */
export const showcaseRows = {
  buff: [{ id: BURN, name: '三昧真火', desc: '每回合损失生命。', type: 2, buffType: 2, args: 4, imageId: 114 }],
  skillPassive: [
    { id: CURSE, level: 1, icon: 20001, skillName: '蚀骨咒', name: '', effectType: 2, parameter2: 'fangYu,800' },
  ],
};

const treasures = (...ids: number[]) => ids.map(id => ({ id, level: 1 }));

/** Its numbers are made for fighters of `POWER`. */
function duelRounds(own: Combatant, rival: Combatant): Part<TurnbaseFightVO>[] {
  // Building the record already deals the damage, so call it once per blow and in order. `hit`
  // overrides fields of the action and `more` fields of the record; a hero's blow uses the latter
  // to replace the attacker's id and drop `hpVO`.
  const blow = (from: Combatant, to: Combatant, damage: number, hit = {}, more: Hurt = {}): Hurt => {
    return { attackerId: from.id, actions: [{ ...to.change(-damage), ...hit }], hpVO: from.hpVO, ...more };
  };
  // Applies the change at once, as `blow` does. A negative number burns, a positive one heals.
  const tick = (one: Combatant, buffId: number, change: number) => ({ ...one.change(change), roleId: one.id, buffId });
  const changed = (one: Combatant, text: string) => [{ targetId: one.id, attrs: attributesOf(text) }];
  const curse = { type: Extra.passive, targetId: rival.id, changeValue: `${CURSE},1` };
  /** The record of a blow that its target survives by a revival has what he comes back with. */
  const secretArt = (): Hurt => {
    // First takes all the health that is left and keeps that value. The blow below then has a
    // damage of -18000, which gives 18000 back, and the kept `changeValue` replaces the healing in
    // the record. The client thus sees a deadly hit together with the health after the revival.
    const { changeValue } = rival.change(-rival.hp);
    const showVos = [{ type: Extra.revive, targetId: rival.id }];
    return blow(
      own,
      rival,
      -18_000,
      { changeValue, showVos },
      { skillId: mifa.find(({ name }) => name === '一剑开天')!.skillId },
    );
  };
  // The literal is evaluated from top to bottom, and every entry starts from the health that the
  // earlier ones left. By the end of round 1 the rival has lost 1500 + 8200 + 15400 + 2100 =
  // 27200. Moving an entry changes the health in all later records. The last blow reads `rival.hp`
  // only when it is reached, so it takes exactly what remains.
  return [
    {
      round: 1,
      aqList: [blow(own, rival, 1500), blow(rival, own, 1200)],
      psList: [
        { roleId: own.id, skillIds: ['20001,2', '20003,1'], attrs: attributesOf('baoJi,400|xiXue,100|gongJi,600') },
        { roleId: rival.id, skillIds: ['20004,3'], attrs: attributesOf('fanJi,450|minJie,-200') },
      ],
      hurtList: [
        blow(own, rival, 8200, {}, { fabaoIds: [101] }),
        blow(own, rival, 15_400, { damageType: CRITICAL, fabaoIds: [101] }, { attackType: Attack.combo }),
        blow(rival, own, 7900, {}, { attackType: Attack.counter }),
        blow(own, rival, 2100, {}, { attackerId: own.heroId(), hpVO: undefined }),
      ],
    },
    {
      round: 2,
      fbTrigger: [{ roleId: own.id, id: 102, tvo: own.change(3000) }],
      hurtList: [
        blow(rival, own, 9100, {
          state: { targetId: own.id, stateType: [RoleState.FREEZE] },
          showVos: [{ ...curse, attrs: changed(own, 'baoJi,400|xiXue,100|gongJi,1500|fangYu,-800') }],
        }),
        blow(rival, own, 1900, {}, { attackerId: rival.heroId(), hpVO: undefined }),
      ],
    },
    {
      round: 3,
      buffList: [tick(rival, BURN, -2600), tick(own, 101, 2400)],
      hurtList: [{ attackerId: own.id, attackerState: { targetId: own.id } }, secretArt()],
    },
    { round: 4, hurtList: [blow(rival, own, 8800), blow(own, rival, rival.hp, { damageType: CRITICAL })] },
  ];
}

/** A battle that is written by hand, with what the simulator never makes. */
function duel(player: Player, hero: Fighter): Part<TurnbaseBattleVO> {
  const { protocol } = player.server;
  const own = new Combatant(hero);
  const other = personFighter(player, people[1]);
  const gear = { plist: [{ templateId: 107 }], fabao: treasures(101), anqi: [1103] };
  // The rival is another person but gets the hero's attributes, so that the fixed damage numbers
  // suit both sides.
  const rival = new Combatant({
    ...other,
    ...gear,
    attributes: hero.attributes,
    user: { ...other.user, jxScore: 300 },
  });
  // Must be built before `duelRounds` runs, because the rounds change the health of these same two
  // objects and the entries describe the start.
  const sides = { attackers: [own.entry(protocol, 1, PLACE)], targets: [rival.entry(protocol, 1, PLACE)] };
  // The win is set by hand and has to match the script, in which the last blow takes the rival's
  // remaining health.
  return { ...sides, attackerId: own.id, isWin: 1, voList: duelRounds(own, rival) };
}

/** A duel, waves of beasts, and a boss. */
export function showcaseFight(player: Player): Part<TurnbaseMultiFight_C> {
  const role = personFighter(player);
  // The role's own values come first, and the later keys replace them with a set that has
  // something of every kind to show.
  const hero: Fighter = {
    ...role,
    attributes: { ...attributesWorth(POWER), jiYun: 3000, shanBi: 3000, xiXue: 2000 },
    user: { ...role.user, jxScore: 4000, jxRanking: 1 },
    plist: [{ templateId: 110 }],
    heroSkill: 5010,
    fabao: treasures(101, 102, 103),
    anqi: [1105],
  };
  // `share` is a part of `POWER`: 0.25 makes a beast of 12000, 0.45 one of 21600, and 0.7 a boss
  // of 33600.
  const beast = (templateId: number, share: number) => monsterFighter(player, templateId, share * POWER);
  // The first wave has three beasts, the second a single stronger one.
  const waves = [[1001, 1002, 1003].map(id => beast(id, 0.25)), beast(1004, 0.45)];
  // The position in the list, 0 or 1, serves as the seed, so the hunts draw on no outside chance.
  const hunts = [{ targets: waves, mapId: STAGES.layered.id }, { targets: beast(2002, 0.7) }].map(
    (plan, seed) => simulate({ ...plan, attackers: hero, rounds: 15, seed }, player.server.protocol).record,
  );
  // Really pays the player and also returns the list for the message, so every push of the
  // showcase pays again.
  const rewards = player.grant('240002,8000|230102,20|230201,3|230202,1');
  return { isWin: 1, voList: [duel(player, hero), ...hunts], rewards: { rewards } };
}
