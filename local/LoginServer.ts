/*
 * Answers the HTTP requests that a client makes before it has a game connection: login, server
 * list, notice and start. `answer` finds the reply by path, checks the signature where the path
 * has one, and turns the reply into JSON. The server list is fixed when the module loads, while
 * passes and roles come from the shared `Accounts`. The reply to `h5/startGame` carries the host,
 * port and path of the game socket, which leads the client on to `GameServer`.
 */
import type { ServerRecord } from '#launch/LoginServer';
import { md5 } from '#launch/md5';
import { type Accounts, fcmOf } from './Accounts';
import { GAME_PATH } from './GameServer';
import type { Situations } from './Situations';

/** A portal like others: on the developers' own one the login page lacks some of what players see. */
const PLATFORM = 'local';

/** Makes a request's reply from its fields and from the address that was asked. */
type Reply = (fields: Readonly<Record<string, string | undefined>>, url: URL) => object | null;

/**
 * The order matters: a name's place gives its server number, so one inserted in the middle would
 * shift the numbers that `STATUS` and existing roles go by.
 */
const NAMES = `
  同舟共济 风起云涌 剑指苍穹 紫气东来 一苇渡江 云开月明 踏雪寻梅 天高海阔 清风明月 青山不老 龙吟虎啸 星河万里
  松下问道 鹤舞九天 沧海一粟 山高水长 金石为开 烟雨江南 月照千山 长风破浪 万象更新 雪落昆仑 春暖花开
`
  .trim()
  .split(/\s+/);
/** By server. All others are open. */
const STATUS: Readonly<Record<number, number>> = { 3: 2, 7: 5, 20: 4, 21: 4, 22: 3, 23: 3 };
/**
 * The first name gets `sid` 1 and `id` 1001, the 23rd `sid` 23 and `id` 1023. Roles and passes go
 * by `sid`.
 */
const SERVERS: readonly ServerRecord[] = NAMES.map((name, i) => ({
  id: 1001 + i,
  sid: i + 1,
  name: `${i + 1}服-${name}`,
  status: STATUS[i + 1] ?? 1,
}));

const head = (text: string) => `<p><span color='#b0562c' fontSize='24'>${text}</span></p>`;
const NOTICE = `
  <p align='center'><span color='#2f8873' fontSize='28'>云海初开，仙门再启</span></p><br/>
  <p>诸位道友：</p>
  <p>天门已开，灵气复苏。即日起，各大仙门广纳弟子，愿与诸君共赴长生之路。</p><br/>
  ${head('一、新服开启')}
  <p>全新服务器<font color='#b0562c'>“春暖花开”</font>现已开放，创建角色即可领取入门灵石与丹药。</p><br/>
  ${head('二、玩法更新')}
  <p>1. 主线历练新增多处秘境，首次通关另有奖励。</p>
  <p>2. 背包整理更为迅速，同类道具自动叠放。</p>
  <p>3. 优化了多人同屏时的流畅度。</p><br/>
  ${head('三、本地世界')}
  <p>这里的账号、角色与背包会一直保留，直到服务器停止运行。</p><br/>
  <p align='right'>祝道友仙途坦荡，早证大道！</p>
`.trim();

/** The fields whose values, one after the other, a request signs. */
const SIGNED: Readonly<Record<string, readonly string[] | undefined>> = {
  'h5/importServer': ['pid', 'user_name', 'time'],
  'h5/serverList': ['pid', 'user_name', 'time'],
  'h5/gameNotice': ['pid', 'time'],
  'h5/startGame': ['pid', 'server_id', 'user_name', 'time'],
  'h5/startGame.php': ['pid', 'server_id', 'user_name', 'time'],
};

const rowOf = (serverId: number) => SERVERS.find(({ sid }) => sid === serverId);

/** Logs accounts in and sends them to the game server. */
export class LoginServer {
  /**
   * Keys are paths without the leading slash, as `answer` looks them up.
   */
  readonly #replies = new Map<string, Reply>([
    ['h5/Androidlogin.php', ({ username = '' }, { origin }) => this.#login(username, origin)],
    // The stand-in platform's ticket is the name of its user.
    ['qqmini/qqMiniApp', ({ code }, { origin }) => (code ? { code: 0, data: this.#login(code, origin) } : { code: 1 })],
    ['h5/importServer', ({ user_name = '' }) => this.#lastServer(user_name)],
    ['h5/serverList', ({ user_name = '' }) => this.#list(user_name)],
    ['h5/gameNotice', () => ({ title: '更新公告', content: NOTICE })],
    ['h5/startGame', ({ user_name = '', server_id }, url) => this.#start(user_name, Number(server_id), url)],
    ['h5/startGame.php', ({ user_name = '', server_id }) => this.accounts.givePass(user_name, Number(server_id))],
    ['gameDataLog.php', () => null],
  ]);

  constructor(
    private readonly accounts: Accounts,
    private readonly situations: Situations,
  ) {}

  /** A reply as JSON text, or nothing when the request is not for the login server. */
  answer(url: URL): { status: number; text: string } | undefined {
    const path = url.pathname.slice(1);
    const reply = this.#replies.get(path);
    if (!reply) return undefined;
    const fields: Record<string, string | undefined> = Object.fromEntries(url.searchParams);
    // A missing field counts as empty text. For `h5/startGame` with pid 1, server_id 3, user_name
    // abc and time 5, the text to hash is "13abc5". A path without an entry in `SIGNED` skips the
    // check.
    const signed = SIGNED[path]?.map(name => fields[name]).join('');
    if (signed !== undefined && fields.sign !== md5(signed)) return { status: 403, text: '{"error":"sign"}' };
    return { status: 200, text: JSON.stringify(reply(fields, url)) };
  }

  #login(userName: string, origin: string): object {
    // No server is chosen yet, and 0 is no server's `sid`.
    const { sign, time, args } = this.accounts.givePass(userName, 0);
    const addresses = { loginUrl: `${origin}/`, cdnPath: `${origin}/` };
    return {
      userName,
      platform: PLATFORM,
      platid: 1,
      fcm: fcmOf(userName),
      client: 0,
      testApp: 1,
      sign,
      time,
      args,
      ...addresses,
    };
  }

  #lastServer(userName: string): object {
    const [last] = this.accounts.rolesOf(userName);
    // Without a role the newest server is suggested, the last of the list.
    return { ...(last ? rowOf(last.serverId) : SERVERS.at(-1)), role: last !== undefined };
  }

  #list(userName: string): object {
    // Roles hold the `sid`, but this list and `hope` carry the `id`: server 3 becomes 1003.
    const lastService = this.accounts.rolesOf(userName).map(({ serverId }) => rowOf(serverId)?.id);
    return { servers: SERVERS, lastService, hope: SERVERS.slice(-2).map(({ id }) => id) };
  }

  #start(userName: string, serverId: number, { hostname, port, origin }: URL): object {
    const role = this.accounts.role(userName, serverId) !== undefined;
    const addresses = { host: hostname, port, sl: 'ws', address: GAME_PATH, cdnPath: `${origin}/` };
    // The situation's launch values are spread last, so they override `role`, `isCreate` and
    // `fcm`.
    const account = { role, isCreate: role ? 0 : 1, fcm: fcmOf(userName), ...this.situations.launchOf(userName) };
    // The addresses come last, so no launch value can replace them.
    return { ...this.accounts.givePass(userName, serverId), ...account, ...addresses };
  }
}
