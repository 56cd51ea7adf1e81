/*
 * Lets players in: by logging in, by creating a role, or by resuming after a reload. The first two
 * check the sign and then meet in enter, which applies waiting situations, puts out other sessions
 * of the role, logs in and answers. A refusal uses the same Login_C message, with a code from
 * Denial in place of the user id. Reloading takes a path of its own and answers success or failure
 * instead.
 */
import type { Create_S, Login_S } from '#proto';
import { isReserved } from '../Accounts';
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import type { Role } from '../Role';
import { finishedStepsOf } from './guide/guide';

/** What the client reads in place of a role's id when it may not play. */
const Denial = { noRole: '0', nameTaken: '-1', wrongName: '-2', wrongSign: '-6' };

/** Why a player is put out. */
const ELSEWHERE = 1;

const LONGEST_NAME = 12;

function deny(player: Player, userId: string): void {
  player.send('Login_C', { userId });
}

function hasPass({ server }: Player, { userName, serverId, extraData, sign }: Login_S | Create_S): boolean {
  return server.accounts.isValid({ userName, serverId, args: extraData, sign });
}

/** A role plays in one place. Whoever played it before is put out. */
function putOthersOut(player: Player, role: Role): void {
  for (const other of player.server.players) {
    // Roles are compared by identity, so this relies on the accounts giving out the same object
    // for the same role. The asking player is skipped and stays in.
    if (other === player || !other.loggedIn || other.role !== role) continue;
    // Sent before logOut, while the other player still counts as logged in.
    other.send('OfflineEvent', { type: ELSEWHERE });
    other.logOut();
  }
}

function enter(player: Player, userName: string, last: Role): void {
  const { accounts, situations } = player.server;
  const chosen = situations.take(userName);
  // Of several situations that ask for a fresh role the last wins; those without one drop out
  // through the empty array.
  const freshKind = chosen.flatMap(situation => situation.role ?? []).at(-1);
  const role = freshKind ? accounts.create(userName, last.serverId, last, freshKind) : last;
  // Puts out whoever plays the former role, even when a fresh one was just created: the new role
  // cannot be in play elsewhere yet.
  putOthersOut(player, last);
  accounts.played(userName, role);
  player.logIn(role, chosen);
  const { userId, serverId, simpleVO } = role;
  // Comes after logIn, because the finished guide steps are read from the player's role.
  player.send('Login_C', { userId, simpleVO, mainServerId: serverId, finishGuideIds: [...finishedStepsOf(player)] });
  player.tellTime();
}

/** Accounts and roles. */
export const login: Feature = {
  answers: {
    Login_S(player, request) {
      // The sign is checked before the role is looked up, so a wrong one gets '-6' whether or not
      // the role exists.
      if (!hasPass(player, request)) return deny(player, Denial.wrongSign);
      const role = player.server.accounts.role(request.userName, request.serverId);
      if (role) enter(player, request.userName, role);
      else deny(player, Denial.noRole);
    },

    Create_S(player, request) {
      const { userName, serverId, nickName, job, sex } = request;
      const { accounts } = player.server;
      if (!hasPass(player, request)) return deny(player, Denial.wrongSign);
      // Names of 1 to 12 UTF-16 units pass, unless they are reserved.
      if (!nickName || nickName.length > LONGEST_NAME || isReserved(nickName)) return deny(player, Denial.wrongName);
      const isTaken = accounts.isTaken(nickName) || accounts.isRefused(userName, nickName);
      // An account that already has a role on this server gets the same code as a taken name, so
      // there is no second role through this request.
      if (isTaken || accounts.role(userName, serverId)) return deny(player, Denial.nameTaken);
      enter(player, userName, accounts.create(userName, serverId, { nickName, job, sex }));
    },

    Reload_S(player, { account, serverId, extraData, sign }) {
      const { accounts, link } = player.server;
      const role = accounts.role(account, serverId);
      const isValid = accounts.isValid({ userName: account, serverId, args: extraData, sign });
      if (role && isValid && !link.refuseReload) {
        // Others go out before this player resumes, so the role is not played in two places at
        // once.
        putOthersOut(player, role);
        player.resume(role);
      }
      // Read after the attempt to resume, so it reports the outcome; catching up follows the
      // answer and needs a logged-in player.
      player.send('Reload_C', { isSuccess: player.loggedIn ? 1 : 0 });
      if (player.loggedIn) player.catchUp();
    },

    Idle_S(player) {
      // Without a login the server's time is used in place of the player's own clock; it is sent
      // as text.
      player.send('Idle_C', { time: `${player.loggedIn ? player.clock.now : player.server.now()}` });
    },
  },
};
