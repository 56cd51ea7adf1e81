import { md5 } from '#launch/md5';
import type { Identity } from './Person';
import { people } from './people';
import { Role, type RoleKind } from './Role';

/** What a client must show to play on a server. */
export interface Pass {
  userName: string;
  serverId: number;
  time: number;
  args: string;
  sign: string;
}

const FIRST_ROLE = 10_001;
/** As with real servers, a pass is still good when the world has been started anew. */
const KEY = 'local';

/** The account of `/play`, of shots and of tests. */
export const TESTER = 'tester';

/** Names that would pass for the game's staff, or for an order to the notices. */
export const isReserved = (name: string) =>
  /客服|gm|系统|管理员|充值|官方|工作人员|开发人员|研发人员|Galdrith|@clear/i.test(name);

const kindFor = (userName: string): RoleKind => (userName === TESTER ? 'grown' : 'new');

/** Everybody is an adult who has proved it, unless his account's name says otherwise. */
export function fcmOf(userName: string): number {
  if (userName.startsWith('minor')) return 2;
  return userName.startsWith('unverified') ? 0 : 1;
}

/** The accounts of the local world with their roles, and the passes that its login server gives out. */
export class Accounts {
  #passes = 0;
  #made = 0;
  /** By account and server; the one played last stands last. */
  readonly #roles = new Map<string, Role>();
  readonly #firstChoices = new Map<string, string>();

  constructor(private readonly now: () => number) {}

  role(userName: string, serverId: number): Role | undefined {
    return this.#roles.get(`${serverId}.${userName}`);
  }

  /** The roles of an account, the one played last first. */
  rolesOf(userName: string): Role[] {
    return [...this.#roles]
      .filter(([key, role]) => key === `${role.serverId}.${userName}`)
      .map(([, role]) => role)
      .reverse();
  }

  isTaken(nickName: string): boolean {
    return [...this.#roles.values(), ...people].some(one => one.nickName === nickName);
  }

  /** An account whose name begins with "taken" finds that somebody else bears the first name that it chooses. */
  isRefused(userName: string, nickName: string): boolean {
    if (!userName.startsWith('taken')) return false;
    if (!this.#firstChoices.has(userName)) this.#firstChoices.set(userName, nickName);
    return this.#firstChoices.get(userName) === nickName;
  }

  /** Makes a role, in the place of the one that the account may have had on that server. */
  create(
    userName: string,
    serverId: number,
    { nickName, job, sex }: Pick<Identity, 'nickName' | 'job' | 'sex'>,
    kind = kindFor(userName),
  ): Role {
    const role = new Role({ userId: `${FIRST_ROLE + this.#made++}`, serverId, nickName, job, sex }, kind, this.now());
    role.fcm = fcmOf(userName);
    this.#roles.set(`${serverId}.${userName}`, role);
    return role;
  }

  /** As a server that was set up anew, or went back to an older state. */
  forget(): void {
    this.#roles.clear();
  }

  /** Notes that a role is played now. */
  played(userName: string, role: Role): void {
    const key = `${role.serverId}.${userName}`;
    this.#roles.delete(key);
    this.#roles.set(key, role);
  }

  givePass(userName: string, serverId: number): Pass {
    const time = Math.floor(this.now() / 1000);
    const args = Buffer.from(JSON.stringify({ serverId, pass: ++this.#passes })).toString('base64');
    return { userName, serverId, time, args, sign: this.#sign(userName, serverId, args) };
  }

  isValid({ userName, serverId, args, sign }: Omit<Pass, 'time'>): boolean {
    return sign === this.#sign(userName, serverId, args);
  }

  #sign(userName: string, serverId: number, args: string): string {
    return md5(`${KEY}${serverId}.${userName}.${args}`);
  }
}
