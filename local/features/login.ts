import type { Create_S, Login_S } from '#proto';
import { bagOf } from '../Bag';
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import type { Role } from '../Role';

/** What the client reads in place of a role's id when it may not play. */
const Refusal = { noRole: '0', nameTaken: '-1', wrongName: '-2', wrongSign: '-6' };

/** Why a player is put out. */
const ELSEWHERE = 1;

const LONGEST_NAME = 12;
const DAY_MS = 24 * 60 * 60 * 1000;
/** The server opened some days before the world began, so that nothing waits for its day. */
const OPEN_DAY = 30;
const openTime = Math.floor((Date.now() - (OPEN_DAY - 1) * DAY_MS) / 1000);

function refuse(player: Player, userId: string): void {
  player.send('Login_C', { userId });
}

function hasPass({ server }: Player, { userName, serverId, extraData, sign }: Login_S | Create_S): boolean {
  return server.accounts.isValid({ userName, serverId, args: extraData, sign });
}

/** A role plays in one place. Whoever played it before is put out. */
function takeRole(player: Player, role: Role): void {
  const others = [...player.server.players].filter(other => other !== player && other.loggedIn && other.role === role);
  for (const other of others) other.send('OfflineEvent', { type: ELSEWHERE });
  player.role = role;
}

function enter(player: Player, userName: string, role: Role): void {
  takeRole(player, role);
  player.server.accounts.played(userName, role);
  const { userId, serverId, simpleVO } = role;
  player.send('Login_C', { userId, simpleVO, mainServerId: serverId });
  player.send('ServerTime_C', { time: `${Date.now()}`, openTime, openDay: OPEN_DAY });
}

/** Accounts and roles. */
export const login: Feature = {
  answers: {
    Login_S(player, request) {
      if (!hasPass(player, request)) return refuse(player, Refusal.wrongSign);
      const role = player.server.accounts.role(request.userName, request.serverId);
      if (role) enter(player, request.userName, role);
      else refuse(player, Refusal.noRole);
    },

    Create_S(player, request) {
      const { userName, serverId, nickName, job, sex } = request;
      const { accounts } = player.server;
      if (!hasPass(player, request)) return refuse(player, Refusal.wrongSign);
      if (!nickName || nickName.length > LONGEST_NAME) return refuse(player, Refusal.wrongName);
      const role = accounts.role(userName, serverId);
      if (!role && accounts.isTaken(nickName)) return refuse(player, Refusal.nameTaken);
      enter(player, userName, role ?? accounts.create(userName, serverId, { nickName, job, sex }));
    },

    Reload_S(player, { account, serverId, extraData, sign }) {
      const { accounts, link } = player.server;
      const role = accounts.role(account, serverId);
      const isValid = accounts.isValid({ userName: account, serverId, args: extraData, sign });
      if (role && isValid && !link.refuseReload) takeRole(player, role);
      player.send('Reload_C', { isSuccess: player.loggedIn ? 1 : 0 });
      if (player.loggedIn) bagOf(player).tellBalances();
    },

    Idle_S(player) {
      player.send('Idle_C', { time: `${Date.now()}` });
    },
  },
};
