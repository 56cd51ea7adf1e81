import type { Fighter } from '#local/fights/fighters';
import { simulate } from '#local/fights/simulate';
import { people } from '#local/people';
import { attributesWorth } from '#local/power';
import { wholeProtocol } from '#local/protocol';
import type { Part, TurnbaseRoleVO } from '#proto';
import { monster } from '../monsters/monsterRows';
import { templateOf } from '../pets/roster';
import { HERO } from './tiers';

const boss = monster.find(({ id }) => id === 2001)!;

const stored = (fighters: readonly Part<TurnbaseRoleVO>[] = []) =>
  fighters.map(fighter => ({ ...fighter, data: Buffer.from(fighter.data as Uint8Array).toString('base64') }));

/** A fight that shows the skill of the hero on offer, as the text of a file. */
export function skillVideo(): string {
  const { userId: id, userVO: user, job } = people[0]!;
  const attackers: Fighter = {
    id,
    user,
    attributes: attributesWorth(60_000),
    skills: [1000 * job + 11],
    plist: [{ templateId: HERO.after, fightType: 0 }],
    heroSkill: templateOf(HERO.after)!.skillId,
  };
  const targets: Fighter = {
    id: 'monster1',
    monster: { templateId: boss.id, level: 30 },
    attributes: attributesWorth(36_000),
    skills: boss.skillId2.split(',').map(Number),
  };
  const { record } = simulate({ attackers, targets, rounds: 15, seed: 1 }, wholeProtocol());
  const battle = { ...record, attackers: stored(record.attackers), targets: stored(record.targets) };
  return JSON.stringify({ isVideo: 1, isWin: record.isWin, voList: [battle] });
}
