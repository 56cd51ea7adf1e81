import { GameParams } from '#launch/GameParams';

/** Real-name states of an account. */
export const Fcm = { UNKNOWN: 0, ADULT: 1, MINOR: 2 };

/** Why an account may not play, by what the server says in place of the role's id. */
export const REFUSALS: Readonly<Record<string, string | undefined>> = {
  '-3': '您已被封号，相关问题请联系客服',
  '-4': '验证失败',
  '-5': '时间参数异常',
  '-6': 'sign签名错误',
  '-7': '创角userId异常',
};

/** Why a role is not created. The player may try another one. */
export const ROLE_REFUSALS: Readonly<Record<string, string | undefined>> = {
  '-1': '该昵称已被使用，请使用其他昵称',
  '-2': '角色名包含敏感字符，请修改',
};

export function isForMinors(userId: string): boolean {
  return userId === '-8' || userId === '-9';
}

export function reasonForMinors(mayPlayNow: boolean): string {
  if (GameParams.fcm === Fcm.UNKNOWN) {
    const way = "<font color = '#FF9600'>无法登录游戏，请先进行实名认证</font>";
    return `由于您未注册防沉迷信息，将被纳入防沉迷系统，${way}`;
  }
  if (!mayPlayNow) return '由于您未成年，当前不在游戏服务时间';
  return '由于您是未成年人，最多只能进行1小时的游戏体验，且无法进行充值！';
}
