import { personFighter } from '#local/fights/fighters';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { people } from '#local/people';

const LOG_LINES = 30;

export const serverNameOf = ({ serverId }: Readonly<Person>) => `青云${serverId}服`;

/** Some of the people stand in for the rivals that a real server makes up. */
export const isRobot = (person: Readonly<Person>) => people.indexOf(person) % 5 === 4;

/** Two of three have chosen a path. */
export const pathOf = (person: Readonly<Person>) => person.zdType || Math.max(people.indexOf(person), 0) % 3;

/** The heroes that somebody brings to a fight. */
export const heroesOf = (player: Player, person: Readonly<Person>) =>
  (personFighter(player, person).plist ?? []).map(({ templateId }) => templateId);

/** A rival for each share of the role's power, none of them twice. */
export function drawRivals(player: Player, shares: readonly number[]): Readonly<Person>[] {
  const left = new Set(people);
  return shares.map(share => {
    const gap = ({ power }: Readonly<Person>) => Math.abs(power - share * player.role.power);
    const rival = player.chance.pick([...left].sort((a, b) => gap(a) - gap(b)).slice(0, 4));
    left.delete(rival);
    return rival;
  });
}

export interface PastFight {
  readonly uid: string;
  readonly rival: Readonly<Person>;
  readonly isAttack: boolean;
  readonly isWin: boolean;
  /** Of the role's score. */
  readonly change: number;
  readonly rivalChange: number;
  readonly time: number;
  isAvenged?: boolean;
}

/** The fights of a contest, the newest first. A grown role has had some. */
export function logOf(player: Player, contest: string): PastFight[] {
  const earlier = (rival: Readonly<Person>, index: number): PastFight => {
    const isWin = index % 3 === 1;
    const time = player.clock.seconds - 60 - index * index * 9000;
    const changes = isWin ? { change: 20, rivalChange: -10 } : { change: -10, rivalChange: 20 };
    return { uid: `old${index}`, rival, isWin, time, isAttack: index % 2 === 1, ...changes };
  };
  const rivals = [30, 33, 3, 29, 36, 25, 31].map(index => people[index]!);
  return player.store.part(`${contest}Log`, () => (player.role.isGrown ? rivals.map(earlier) : []));
}

/** Notes a fight that the role has begun. */
export function logFight(
  player: Player,
  contest: string,
  fight: Pick<PastFight, 'rival' | 'isWin' | 'change' | 'rivalChange'>,
): void {
  const log = logOf(player, contest);
  log.unshift({ ...fight, uid: `${player.deeds.total('fought')}`, isAttack: true, time: player.clock.seconds });
  log.splice(LOG_LINES);
}

/** The challenger on the left, the defender on the right. */
export function sidesOf<Side>(
  { role }: Player,
  { rival, isAttack, isWin, change, rivalChange }: PastFight,
  sideOf: (person: Readonly<Person>, isWin: boolean, change: number) => Side,
): { left: Side; right: Side } {
  const [own, other] = [sideOf(role, isWin, change), sideOf(rival, !isWin, rivalChange)];
  return isAttack ? { left: own, right: other } : { left: other, right: own };
}
