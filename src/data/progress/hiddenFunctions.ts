/*
 * Works out from platform, edition and debug flags which functions are hidden and which the client
 * opens itself. FuncOpenManager asks once, when it is constructed, so flags that change later have
 * no effect on it. Being hidden wins there: a function in both sets is noted as declared open but
 * does not count as open.
 */
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { FunctionConst as F } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { PlatformConst } from '#tables/PlatformConst';

/** Functions around paid offers. Some have no name in the table of functions. */
const PAID = [
  F.FUNCTION_KFSD,
  F.FUNCTION_CYCLE_ACTIVE,
  F.FUNCTION_SLZ,
  70006,
  F.FUNCTION_YHJJ,
  70008,
  F.FUNCTION_RECHARGE_GIFT,
  F.FUNCTION_XIAN_TU,
  F.FUNCTION_RECHARGE_FIRST,
  F.FUNCTION_QING_LIAN,
  F.FUNCTION_LIMIT_GIFT,
  F.FUNCTION_YGD,
  F.FUNCTION_JSCZ,
  F.FUNCTION_XXZL_GIFT,
  F.FUNCTION_LEGION_XIE_LI,
  F.FUNCTION_WELFARE_ACT,
  F.FUNCTION_TOAD_BLESS,
  F.FUNCTION_BODHI_SYRUP,
  F.FUNCTION_SHARE,
  F.FUNCTION_LIMIT_TARGET,
  F.FUNCTION_XIA_KE_GIFT,
  F.FUNCTION_TALENT_INVEST,
  F.FUNCTION_PRIVILEGE_CARD,
  F.FUNCTION_TIAN_FU_CARD,
  F.FUNCTION_QIAN_LONG_GIFT,
  F.FUNCTION_NOTICE,
  F.FUNCTION_SPECIAL_OFFER_GIFT,
];
const MINI_GAME_ONLY = [650400, 650500, 650600, F.FUNCTION_SHARE];
const QQ_APP_ONLY = [652000, 650000];
const QQ_INNER_ONLY = [652300];
const WITH_QUESTIONNAIRE = ['vorp2wx', 'vorp2wxcs'];

/** What differs between platforms and editions, whatever the server opens. */
export interface OwnRules {
  /** These never count as open. */
  readonly hidden: Set<number>;
  /** These the client opens itself. */
  readonly opened: Set<number>;
}

function hiddenOnQQ(): readonly number[] {
  const { qqAppPlatform } = globalThis as { qqAppPlatform?: string };
  if (!GameGlobal.onQQMini) return [];
  // The two lists are judged apart, so both, one or neither may be hidden.
  return [...(qqAppPlatform === 'qq' ? [] : QQ_APP_ONLY), ...(PlatformConst.isQQInnerPlatfrom() ? [] : QQ_INNER_ONLY)];
}

/** The functions that this platform and edition hide, and those that they open without the server. */
export function ownRules(): OwnRules {
  const { onMiniGame, onTTMini } = GameGlobal;
  // Reasons to hide add up: FUNCTION_SHARE, for one, stays hidden on a mini game while wxiosHide
  // is set, although it is opened below.
  const hidden = new Set([
    ...(GlobalFlags.wxiosHide ? PAID : []),
    ...(onMiniGame ? [] : MINI_GAME_ONLY),
    ...(GameParams.isPlatform(WITH_QUESTIONNAIRE) || onMiniGame ? [] : [F.FUNCTION_WENJUAN]),
    ...hiddenOnQQ(),
    ...GameParams.hideFuncs.split(',').filter(Boolean).map(Number),
  ]);
  // The steps from here on must follow the building of the hidden set, as their deletes also lift
  // what hideFuncs named.
  const opened = new Set<number>();
  if (onMiniGame) opened.add(F.FUNCTION_SHARE);
  if (onTTMini) opened.add(F.FUNCTION_DOU_YIN_FOLLOW_UP);
  if (GameParams.debug > 0) {
    for (const id of [F.FUNCTION_SHARE, F.FUNCTION_DOU_YIN_FOLLOW_UP]) opened.add(id);
    // FUNCTION_WENJUAN is merely unhidden and still waits for the server, while FUNCTION_SHARE is
    // opened as well.
    for (const id of [F.FUNCTION_SHARE, F.FUNCTION_WENJUAN]) hidden.delete(id);
  }
  if (inAppShell()) {
    opened.add(F.FUNCTION_SHARE);
    hidden.delete(F.FUNCTION_SHARE);
  }
  return { hidden, opened };
}
