/*
 * Holds what the tour must be told about windows that its general rules would open wrongly or
 * report without cause. An entry's key decides its kind: id, module, name with its own opener, or
 * always. A request named in always is exempt from both the deed check and the repetition check;
 * asksOnce lifts only the second, for its own entry. For timers and listeners, an always name
 * covers itself and what follows it after a dot. The haste test gathers the situations of all
 * entries into one world. Importing the table opens no window, since openers are closures and
 * modules are given as classes.
 */
import { LunDaoSubWindowModule } from '#modules/lunDao/LunDaoSubWindowModule';
import { LunJianModule } from '#modules/lunJian/LunJianModule';
import { TiaoZhanModule } from '#modules/tiaoZhan/TiaoZhanModule';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { openById } from '#data/openById';
import { OpenServerActivity2Module } from '#modules/openServerActivity/OpenServerActivity2Module';
import { OpenServerActivityModule } from '#modules/openServerActivity/OpenServerActivityModule';
import { DouyinModule } from '#modules/douyin/DouyinModule';
import { type FightResultVO, ShowType, SWEEP } from '#modules/fight/FightResultVO';
import type { PropsVO } from '#proto';
import { WelcomeModule } from '#modules/Welcome/WelcomeModule';
import { ZdfsShenModule } from '#modules/zdfs/ZdfsShenModule';
import { FunctionConst } from '#tables/FunctionConst';
import { SharedModule } from '#modules/shared/SharedModule';
import { XianFuModule } from '#modules/xianFu/XianFuModule';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { Exception } from './Exception';

/**
 * Taken off its class as a plain function, so a call through raise passes no receiver, and
 * dispatchEventN has to work without one. The command comes first and its arguments follow. The
 * openers below use it to bring up a window by the command alone: the victory windows, for
 * example, need no fight before them, only a result to show.
 */
const raise = DispatchManager.dispatchEventN;

/**
 * Shifting 40 right by the index halves the count each time: 40 of 240002, 20 of 230102 and 10 of
 * 230201, so the three entries can be told apart by their counts. The cast is there because only
 * these two fields are set. It also keeps the compiler quiet about the others, so a window that
 * comes to read a further field of PropsVO needs it added here by hand.
 */
const reward = [240002, 230102, 230201].map((templateId, index) => ({ templateId, count: 40 >> index }) as PropsVO);
/**
 * Declared with its type and not cast, so the compiler tells when FightResultVO gains a required
 * field. The object is made once, and each opening of victory/win passes this same one. A window
 * that changed it, or the reward list in it, would find the change at its next opening.
 */
const WIN: FightResultVO = { showType: ShowType.win, functionId: 0, reward };
/**
 * The spread comes first, so that the functionId below it replaces the 0 of WIN; placed last, it
 * would bring the 0 back. What is not named again stays as in WIN: showType is still win, and
 * reward is the very same array, for the spread copies only the top level. The number in resultDes
 * is plain text and is not worked out from any other field.
 */
const LADDER_WIN: FightResultVO = {
  ...WIN,
  functionId: FunctionConst.FUNCTION_QUNXIANHUI,
  type: SWEEP,
  targetRank: { name: '洛清寒', head: { head: 5002, grade: 3, frame: 1_110_002 } },
  resultDes: '成功战胜对方5次',
};

/** An ordinary window needs no line here. Each exception is one whole line, however long, so that merges keep it whole. */
// biome-ignore format: one line each
export const exceptions: readonly Exception[] = [
  { always: ['wqResManager.releaseUnused'], why: 'lets the pictures of closed windows go' },
  { always: ['TempletManager.disposeTempletVO'], why: 'lets the skeletons of closed windows go' },
  { always: ['ZdfsMain_S'], why: 'is kept once the answer has come' },
  { always: ['TimeLimitPackTrigger_S'], why: 'tells of a shortage, for which the server may offer a pack' },
  { id: FunctionUIConst.UI_PROPS_GET_WAY, params: [230103, 1], why: 'shows the tooltip of an item' },
  { id: FunctionUIConst.UI_CHECK_INFO, params: ['20001'], why: 'shows one player' },
  { id: FunctionConst.FUNCTION_ZDFS, noWindow: true, why: 'opens nothing until the bodies have been shown' },
  { module: ZdfsShenModule, situations: ['zdfsChosen'], why: 'is made when a role with a path opens the ascension' },
  { name: 'zdfs/bodies', open: () => openById(FunctionUIConst.UI_ZDFS), situations: ['zdfsChosen'], why: 'stands in place of the ladder once a path is chosen' },
  { name: 'common/shop', open: () => raise(ModuleCommand.OPEN_EXCHANGE_SHOP, 1, 'res/icon/activity/title/shop.png'), why: 'features open it by its page' },
  { name: 'common/rewards', open: () => raise(ModuleCommand.OPEN_CONGRATULATE_GET, '230102,12|10112,1'), why: 'follows a claim' },
  { name: 'victory/win', open: () => raise(ModuleCommand.OPEN_VICTORY, WIN), why: 'follows a fight' },
  { name: 'victory/ladder', open: () => raise(ModuleCommand.OPEN_VICTORY, LADDER_WIN), why: 'follows a fight' },
  { module: XianFuModule, placed: true, why: 'stands above its button' },
  { id: 70213, noWindow: true, why: 'the heavenly dao opens by its window id only' },
  { id: 70109, noWindow: true, why: 'the bonds of heroes stay closed' },
  { id: 7010901, noWindow: true, why: 'the bonds of heroes stay closed' },
  { id: 70205, noWindow: true, why: 'the treasures open by their window ids only' },
  { id: FunctionConst.FUNCTION_LIMIT_TARGET, staysOpen: true, why: 'closes by its window id only' },
  { module: LunDaoSubWindowModule, staysOpen: true, why: 'its windows close by their ids only once they are there' },
  { id: 70713, situations: ['limitGiftMany'], why: 'closes when there is no pack' },
  { id: 7071301, situations: ['limitGiftMany'], why: 'closes when there is no pack' },
  { id: 70725, situations: ['zhuanSuGiftMany'], why: 'closes when there is no pack' },
  { id: 7072501, situations: ['zhuanSuGiftMany'], why: 'closes when there is no pack' },
  { name: 'Welcome/panel', open: () => WelcomeModule.getInstance().show(), once: true, why: 'no feature shows it' },
  { module: SharedModule, situations: ['inviteMany'], why: 'pages hide the invitations, but for developers' },
  { module: LunJianModule, why: 'is made at its first use, when it takes over the function ids of its contests' },
  { name: 'lunJian/hall', open: () => LunJianModule.getInstance().show(), placed: true, why: 'a menu above its button' },
  { id: 70009, noWindow: true, why: 'the blessing wheel opens by its window ids only' },
  { id: 70010, noWindow: true, why: 'the blessing wheel opens by its window ids only' },
  { id: 70011, noWindow: true, why: 'the blessing wheel opens by its window ids only' },
  { id: 70501, noWindow: true, why: 'the adventure opens by its window id only' },
  { module: DouyinModule, why: 'is made on the platform with the sidebar only' },
  { id: 70900, situations: ['sidebarReward'], why: 'is offered on the platform with the sidebar only' },
  { id: 7090001, situations: ['sidebarReward'], why: 'is offered on the platform with the sidebar only' },
  { id: 7011301, situations: ['dailyOnlineDue'], why: 'opens while the reward is due' },
  { id: 70113, situations: ['dailyOnlineDue'], why: 'opens while the reward is due' },
  { name: 'tiaoZhan/hall', open: () => TiaoZhanModule.getInstance().show(), placed: true, why: 'a menu above its button' },
  { module: TiaoZhanModule, placed: true, why: 'is made at the first press of its button, above which it stands' },
  { module: OpenServerActivityModule, asksOnce: ['RegularActivityOpen_S'], why: 'comes up with the reply' },
  { module: OpenServerActivity2Module, asksOnce: ['RegularActivityOpen_S'], why: 'comes up with the reply' },
  { id: FunctionUIConst.UI_LEGION_TRIAL_REWARD, asksOnce: ['GuildTrialMain_S'], why: 'comes up with the reply' },
  { id: FunctionUIConst.UI_MI_FA_TUI_YAN, asksOnce: ['ArcaneDrawMain_S'], why: 'comes up with the reply' },
  { id: FunctionUIConst.UI_MI_FA_TU_JIAN, asksOnce: ['ArcaneHandbook_S'], why: 'comes up with the reply' },
  { name: 'victory/loss', open: () => raise(ModuleCommand.OPEN_VICTORY, { showType: 2, functionId: 0 }), asksOnce: ['TimeLimitPackTrigger_S'], why: 'follows a fight; the last, for it brings up a pack' },
];
