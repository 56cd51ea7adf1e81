/*
 * Holds the state of one guild and the few rules for changing it. Power, room and leader are
 * computed from the members on each read, so they cannot fall out of step with the list.
 */
import { LegionConfig } from '#data/guild/LegionConfig';
import type { Person } from '#local/Person';
import type { ExamineVO, GuildActionVO } from '#proto';
import { capacityAt, expAt } from './guildRows';

export interface Member {
  readonly person: Readonly<Person>;
  job: number;
  contribute: number;
  contributeTotal: number;
  /** When he left the game, in seconds; 0 while he plays. */
  offline: number;
}

/** A guild as one role's world has it. */
export class Guild {
  level = 1;
  exp = 0;
  flag = 1;
  notice = '';
  declaration = '';
  vx = '';
  members: Member[] = [];
  applicants: Member[] = [];
  rules: ExamineVO = { selectStage: 0, stage: 1, canRandom: 1, sortPower: 0 };
  admitsAtOnce = false;
  /** The role has founded it. */
  isNew = false;
  /** The latest entry first. */
  readonly log: GuildActionVO[] = [];

  constructor(
    readonly id: number,
    public name: string,
  ) {}

  get power(): number {
    return this.members.reduce((sum, { person }) => sum + person.power, 0);
  }

  get hasRoom(): boolean {
    return this.members.length < capacityAt(this.level);
  }

  get leader(): Member | undefined {
    return this.members.find(({ job }) => job === LegionConfig.LEADER);
  }

  memberOf(userId: string): Member | undefined {
    return this.members.find(({ person }) => person.userId === userId);
  }

  /**
   * Compares by identity and puts a new array in place, so a loop over the old one is not
   * disturbed.
   */
  remove(member: Member): void {
    this.members = this.members.filter(other => other !== member);
  }

  /**
   * Progress beyond the need carries over: with 100 needed, 90 held and 25 gained, 15 remain at
   * the next level. Where expAt gives nothing for the level, progress just adds up.
   */
  gain(exp: number, seconds: number): void {
    const needed = expAt(this.level);
    this.exp += exp;
    if (!needed || this.exp < needed) return;
    this.exp -= needed;
    this.note(seconds, `帮派升到了${++this.level}级`);
  }

  note(seconds: number, action: string): void {
    this.log.unshift({ time: `${seconds}`, action });
  }
}
