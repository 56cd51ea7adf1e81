import { browser } from '#engine';
import { inAppShell } from './appShell';
import { GameGlobal } from './GameGlobal';
import { GameParams } from './GameParams';

/** What a request says, in the order in which it says it. */
export type RequestFields = Readonly<Record<string, string | number>>;

/** Where the reply's text goes, and what happens when there is none. */
export interface ReplyHandlers {
  onReply(text: string): void;
  onFail?(): void;
}

/** A server of the login server's list. */
export interface ServerRecord {
  /** The row in the list. */
  id: number | string;
  /** The game server. */
  sid: number | string;
  name: string;
  /** 1 open, 2 and 5 closed for maintenance, 3 new, 4 full. */
  status: number;
  /** Whether the account has a role there: a flag or the role itself. */
  role?: unknown;
}

/** Values sign as they are. The digest holds no key: it proves nothing but that the values arrived whole. */
function signOf(...values: (string | number)[]): string {
  return GameGlobal.md5(values.join(''));
}

/** Keeps caches from answering. */
const anew = () => ({ verRand: Math.random() });

function deviceKind(): number {
  if (inAppShell()) return 1;
  return browser.mobile ? 2 : 0;
}

/** The requests that login pages and game send to the login server. */
export class LoginServer {
  /** Asks by an address of its own, such as a platform's login, with fields that need no sign. */
  static ask(address: string, fields: RequestFields, { onReply, onFail }: ReplyHandlers): void {
    const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
    GameGlobal.httpLoad(`${address}?${query.join('&')}`, '', onReply, onFail);
  }

  /** The server on which the account played last: a `ServerRecord`. */
  static importServer(handlers: ReplyHandlers): void {
    const { time, platformId: pid, userName: user_name } = GameParams;
    const sign = signOf(pid, user_name, time);
    LoginServer.#ask('h5/importServer', { time, pid, user_name, sign, ...anew() }, handlers);
  }

  /** All servers, those of the account and the recommended ones. */
  static serverList(handlers: ReplyHandlers): void {
    const { time, platformId: pid, userName: user_name } = GameParams;
    LoginServer.#ask('h5/serverList', { time, pid, user_name, sign: signOf(pid, user_name, time) }, handlers);
  }

  /** A notice to all players: its `title` and `content`. */
  static gameNotice(type: number, handlers: ReplyHandlers): void {
    const { time, platformId: pid } = GameParams;
    LoginServer.#ask('h5/gameNotice', { type, time, pid, sign: signOf(pid, time) }, handlers);
  }

  /** The launch values for playing on a server. */
  static startGame({ id, sid: server_id }: Pick<ServerRecord, 'id' | 'sid'>, handlers: ReplyHandlers): void {
    const { fcm, client, time, platformId: pid, userName: user_name, pt_id } = GameParams;
    const sign = signOf(pid, server_id, user_name, time);
    const account = { id, fcm, client, time, pid, user_name, pt_id };
    LoginServer.#ask('h5/startGame', { ...account, eq: deviceKind(), server_id, sign, ...anew() }, handlers);
  }

  /** A new `time`, `sign` and `args` for the server on which the player is. */
  static refreshToken(handlers: ReplyHandlers): void {
    const { serverDataId: id, time, platformId: pid, userName: user_name, pt_id, serverId: server_id } = GameParams;
    const sign = signOf(pid, server_id, user_name, time);
    const eq = inAppShell() ? 1 : 0;
    LoginServer.#ask('h5/startGame.php', { id, time, pid, user_name, pt_id, eq, server_id, sign }, handlers);
  }

  static #ask(path: string, fields: RequestFields, handlers: ReplyHandlers): void {
    LoginServer.ask(GameParams.loginUrl + path, fields, handlers);
  }
}
