import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { RequestFields } from '#launch/LoginServer';
import type { MiniLogin } from '#launch/MiniPlatform';

const VERSION = 12306;

type Flag = 'onWXMini' | 'onQQMini' | 'onVivoMini' | 'onTTMini';

/**
 * Asks who the player is: the platform itself, or the publisher's channel on it. It fails too where nobody can be asked.
 *
 * Only the first answer counts, however often and late they answer.
 */
export function askPlatform(): Promise<MiniLogin> {
  const { swan, onVivoMini, onQQMini } = GameGlobal;
  const platform = onVivoMini || onQQMini ? swan : globalThis.sdk;
  return new Promise((success, fail) => platform!.login!({ success, fail }));
}

/** What the login server wants to know on the running platform, in its order. */
export function loginFields({ code: ticket = '', data = {} }: MiniLogin, isTrial: boolean): RequestFields | undefined {
  const { openId: code = '', accountId = '', loginType = '', token = '' } = data;
  const isTest = Number(isTrial);
  const device = { zoneid: GameParams.onIOS ? 2 : 1, version: VERSION };
  const fields: Readonly<Record<Flag, RequestFields>> = {
    onWXMini: { code, accountId, loginType, token, isTest, ...device },
    onQQMini: { code: ticket, platform: isTrial ? 'qqminics' : 'qqmini', zoneid: device.zoneid },
    onVivoMini: { token, ...device },
    onTTMini: { code, accountId, platform: isTrial ? 'DYTest' : '639147_639148', loginType, token, isTest, ...device },
  };
  const flag = (Object.keys(fields) as Flag[]).find(name => GameGlobal[name]);
  return flag && fields[flag];
}
