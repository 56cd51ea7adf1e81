import type { UserResourceVO } from '#proto';
import { Chance } from './Chance';
import { type Calendar, midnightOf } from './Clock';
import { Deeds } from './Deeds';
import { type Identity, Person } from './Person';
import { Store } from './Store';

/** A grown role is rich, has all functions open and all guides done. A new one has a few dig tokens. */
export type RoleKind = 'new' | 'grown';

/** A grown role's server opened a month ago, so that nothing waits for its day. */
const GROWN_DAY = 30;
const GROWN = { level: 30, stage: 7, vipLevel: 1, exp: 1200, qx: 20_000, xChapter: 4 };
const RICHES = { goldCoin: '5000000', diamond: 88_000, honor: 20_000, contribution: 20_000 };

/** A role as the game server knows it. Features keep what is theirs in its stores. */
export class Role extends Person {
  readonly isGrown: boolean;
  readonly createTime: number;
  readonly calendar: Calendar;
  /** The open-server day on which it was first played, and the last that has begun for it. */
  readonly firstDay: number;
  day: number;

  /** As `GameParams.fcm`: 1 is an adult who has proved it. */
  fcm = 1;
  exp = 0;
  /** Qi-blood. */
  qx = 0;
  mapId = 0;
  readonly resources: UserResourceVO = {
    goldCoin: '0',
    diamond: 0,
    diamondFill: 0,
    unBindGold: '0',
    honor: 0,
    contribution: 0,
  };

  readonly store = new Store();
  /** An empty one takes its place at midnight. */
  today = new Store();
  /** What its client has been told. There is none between the login and the entrance into the scene. */
  told?: Store;
  readonly deeds = new Deeds(this);
  readonly chance = new Chance('role');

  constructor(identity: Identity, kind: RoleKind, now: number) {
    super(identity);
    this.isGrown = kind === 'grown';
    this.day = this.firstDay = this.isGrown ? GROWN_DAY : 1;
    this.createTime = this.isGrown ? midnightOf(now, 1 - this.day) : now;
    this.calendar = { ahead: 0, openTime: midnightOf(this.createTime) };
    if (!this.isGrown) return;
    Object.assign(this, GROWN);
    Object.assign(this.resources, RICHES);
  }
}
