import { Chance } from '#local/Chance';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import type { Ranked } from '#local/people';
import { people } from '#local/people';
import type { LunDaoPreviousRoleVO, LunDaoRankVO, Part } from '#proto';
import { heroesOf, serverNameOf } from '../contest/rivals';
import { ScoreBoard } from '../contest/ScoreBoard';
import { FIELDS, GROUPS } from './rows';

export const Phase = { PREVIEW: 1, DEBATE: 2, RANKING: 3, BRACKET: 4, CELEBRATION: 5 };
export const EDITION = 4;
export const GROUP_SIZE = 8;

/** The slots of a group: those of the first round as they are paired, and those that the winners reach. */
const FIRST_SLOTS = [1, 3, 5, 7, 6, 8, 2, 4];
const LATER_SLOTS = [[13, 57, 68, 24], [1357, 2468], [1]];

export const scores = new ScoreBoard('tournament', 1300);

/** The phase stays until a situation sets another. `day` is the stage of the bracket that is being played. */
export const tournamentOf = (player: Player) =>
  player.store.part('tournament', () => ({ phase: Phase.DEBATE, day: 2, rivals: [] as Readonly<Person>[] }));

export const groupOf = ({ stage }: Readonly<Person>) =>
  GROUPS.find(({ stages }) => stages.includes(stage)) ?? GROUPS.at(-1)!;

/** Groups travel as their first stage. 0 is the role's own. */
export function groupById(player: Player, id: number) {
  const group = GROUPS.find(({ stages }) => stages.includes(id)) ?? groupOf(player.role);
  const ids = { group: group.stages[0]!, groups: GROUPS.map(({ stages }) => stages[0]!) };
  return { ids, isOwn: group === groupOf(player.role), members: people.filter(person => groupOf(person) === group) };
}

export interface Entrant {
  readonly person: Readonly<Person>;
  /** The slot that he has reached in each round. */
  readonly slots: number[];
  readonly isOut: boolean;
}

/**
 * Of the stage that is being played, the groups are in turn half played, not begun, decided and empty. At the
 * celebration all are decided.
 */
function roundsPlayed(player: Player, stage: number, group: number): number | undefined {
  const { phase, day } = tournamentOf(player);
  if (stage < day || phase === Phase.CELEBRATION) return 3;
  return stage === day ? [1, 0, 3, undefined][(group - 1) % 4] : undefined;
}

/**
 * A group of the bracket, made by rule: the stronger wins. The role plays in the first of each stage, so it has won
 * those before.
 */
export function entrantsOf(player: Player, stage: number, group: number): Entrant[] {
  const rounds = roundsPlayed(player, stage, group);
  if (rounds === undefined) return [];
  const drawn = new Chance(`bracket ${stage} ${group}`).some(people, GROUP_SIZE);
  if (group === 1) drawn[0] = player.role;
  // Who is worshipped afterwards has won the final.
  if (stage === FIELDS.length && !drawn.includes(people[0]!)) drawn[GROUP_SIZE - 1] = people[0]!;
  const hasPlayedOn = (person: Readonly<Person>) => person === player.role && stage < tournamentOf(player).day;
  const strengthOf = (person: Readonly<Person>) => (hasPlayedOn(person) ? Number.POSITIVE_INFINITY : person.power);
  const entrants = drawn.map((person, place) => ({ person, slots: [FIRST_SLOTS[place]!], isOut: false }));
  for (const slots of LATER_SLOTS.slice(0, rounds)) {
    const left = entrants.filter(({ isOut }) => !isOut);
    slots.forEach((slot, match) => {
      const [winner, loser] = left
        .slice(2 * match, 2 * match + 2)
        .sort((a, b) => strengthOf(b.person) - strengthOf(a.person));
      winner!.slots.push(slot);
      loser!.isOut = true;
    });
  }
  return entrants;
}

export function rankVO(player: Player, { rank, person, score }: Ranked): Part<LunDaoRankVO> {
  const { userId, nickName: name, logo, head, stageVO: stage } = person;
  const petId = rank <= 3 ? heroesOf(player, person)[0] : 0;
  return { userId, name, logo, head, stage, rank, score, petId, serverName: serverNameOf(person) };
}

export function championVO(player: Player, person: Readonly<Person>): Part<LunDaoPreviousRoleVO> {
  const { userId, nickName: name, logo, head, level, stageVO: stage } = person;
  const chance = new Chance(name);
  const petIds = chance.some(player.server.rows<{ uId: number }>('pet'), 2).map(({ uId }) => uId);
  const fabaoIds = chance.some(player.server.rows<{ id: number }>('fabao'), 3).map(({ id }) => id);
  return { userId, name, logo, head, level, stage, petIds, fabaoIds, serverName: serverNameOf(person) };
}
