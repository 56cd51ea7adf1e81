/*
 * Runs the commands that are typed as text to inspect or change the running game. `runCommand`
 * picks one row of `COMMANDS`, cuts the text into words, numbers and the rest, and hands these to
 * the row's function. The functions work through shared flags, dispatched events, the modules'
 * single instances, or made-up messages given to `pretend`. One text runs at most one row, so the
 * order of the table is part of its behaviour. Whether the sender is trusted is decided by the
 * caller, who gets no answer about what ran.
 */
import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import type { FunctionIconRow } from '#data/progress/FuncIconConfigVO';
import { showStatistics, stage } from '#engine';
import { deployment } from '#launch/deployment';
import { GameParams } from '#launch/GameParams';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { GuideManager } from '#modules/guide/GuideManager';
import { WeatherModule } from '#modules/scene/WeatherModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DebugToolLoader } from '#tools/console/DebugToolLoader';
import { MagicManager } from '#world/magic/MagicManager';
import {
  changeRole,
  clearSkeletons,
  flyItems,
  goTo,
  openFunctions,
  showFaults,
  tintFighters,
  toggleMainScreen,
  togglePlatformConsole,
} from './effects';
import { addMonster, addPlayers, pretend } from './madeUp';
import {
  cachePaths,
  checkConfigHtml,
  launchReport,
  printMemory,
  showLines,
  traceClick,
  versionReport,
} from './reports';

/** What was typed, from the command on. */
interface Typed {
  /** The pieces between blanks, the command first, and the same as numbers. */
  readonly words: readonly string[];
  /**
   * The first entry is NaN, since a command's name is no number, so rows skip it when they take
   * their arguments. Their default values replace only arguments that were not typed; a word that
   * is no number arrives as NaN.
   */
  readonly numbers: readonly number[];
  /** All behind the command's name, trimmed. */
  readonly rest: string;
}

/** A command is found anywhere in a text, unless it must be the whole of it. Some need a launch with `debug`. */
type Row = readonly [name: string, run: (typed: Typed) => unknown, rule?: 'whole' | 'trusted'];

const LEVEL_UP_EFFECT = 10000;
const DAY_MS = 86_400_000;

/**
 * For names that are accepted without effect. Such a row still counts as found, so the search ends
 * at it.
 */
const nothing = () => {};
/**
 * Empty pieces are dropped first, because `Number` would turn them into 0: two blanks between 10
 * and 20 still give [10, 20], and an empty text gives an empty list.
 */
const idsOf = (text: string) => text.split(' ').filter(Boolean).map(Number);
const toggle = (flag: 'quickMode' | 'isTurnFight' | 'showTile' | 'showPath') =>
  (GlobalFlags[flag] = !GlobalFlags[flag]);
const openWindow = (id = 0, parameters?: unknown) => openById(id, parameters);
const setRed = (id: number | undefined, status: number) => pretend('SmallRedIconAdd_C', { list: [{ id, status }] });

/**
 * The flag is flipped before the event is raised, so that listeners who read it find the new
 * state.
 */
function toggleFight(): void {
  toggle('isTurnFight');
  DispatchManager.dispatchEventN(ModuleCommand.TURN_FIGHT_CHANGE);
}

function stopAt({ numbers: [, x, y] }: Typed): void {
  if (GameData.leadRole) GameData.leadRole.stepNum++;
  DispatchManager.dispatchEventN(ModuleCommand.User_Stop_Walk, GameData.roleUUID, {
    x,
    y,
    direction: GameData.roleVO.dir,
  });
}

function showTester({ rest }: Typed): void {
  if (rest.startsWith('1')) Connection.getInstance().wqjson = true;
  void DebugToolLoader.getInstance().show();
}

function openPlatformIcons(): void {
  const icons = ConfigManager.getJsonList<FunctionIconRow>('functionIcon');
  // Several rows may carry the same id; the set passes each id on once.
  openFunctions([...new Set(icons.filter(({ isPlatForm }) => isPlatForm).map(({ id }) => id))]);
}

function printDays(): void {
  // The two fixed times lie 35 hours and 13 minutes apart, about 1.47 days, which is rounded up to
  // 2: a day that has begun counts in full.
  console.log('天：', Math.ceil((new Date(2024, 3, 15, 11, 13).getTime() - new Date(2024, 3, 14).getTime()) / DAY_MS));
}

/** The first that is found acts, so a name stands before those that are a beginning of it. */
const COMMANDS: readonly Row[] = [
  ['@@refresh', () => goTo('logout=1'), 'trusted'],
  ['@@full', () => stage.setScreenMode('unscaled')],
  ['@@quick', () => toggle('quickMode')],
  ['@@clear', clearSkeletons],
  ['@@window', ({ numbers }) => numbers.length === 2 && openWindow(numbers[1])],
  ['@@debug', () => GameParams.switchDebug(GameParams.debug > 0 ? 0 : 1), 'whole'],
  ['@@sky', ({ rest }) => WeatherModule.getInstance().play(rest)],
  ['@@fight', toggleFight],
  ['@@fps', () => showStatistics(10, 120)],
  ['@@tick', () => (FrameManager.getInstance().tickGap = 1000)],
  ['@@mainUI', ({ rest }) => toggleMainScreen(rest)],
  ['@@buf', ({ words }) => DispatchManager.dispatchEventN(ModuleCommand.ADD_AND_REMOVE_BUFF, words.slice(1))],
  [
    '@@uplv',
    () =>
      GameData.leadRole &&
      MagicManager.getInstance().onPlayMagicEffect({ player: GameData.leadRole, effId: LEVEL_UP_EFFECT }),
  ],
  ['@@stop', () => GodStoneModule.getInstance().stopAll2()],
  ['@@mfilter', ({ rest }) => tintFighters(rest)],
  ['@@reload', () => location.reload()],
  [
    '@@guide',
    ({ numbers: [, id = 0] }) =>
      id > 0 ? GuideManager.getInstance().testGuide(id) : GuideManager.getInstance().resetClear(),
  ],
  ['@@click', () => stage.on('click', stage, traceClick)],
  ['@@fly', flyItems],
  ['@@walk', ({ numbers: [, type = 1] }) => (GlobalFlags.walkType = type)],
  ['@@ver', () => showLines(versionReport())],
  ['@@param', () => showLines([launchReport()])],
  ['@@props', nothing],
  ['@@yewai', nothing],
  ['@@memory', printMemory],
  ['@@fcm', ({ rest }) => pretend('FcmChangeStatus_C', { status: Number(rest), args: deployment.pages.realName })],
  ['@@appcache', () => showLines(cachePaths())],
  ['@@st', () => DispatchManager.dispatchEventN(ModuleCommand.open_remove_st)],
  ['@@cdreset', () => pretend('SkillCDReSet_C')],
  ['@@cloth', ({ rest }) => changeRole('clothId', rest)],
  ['@@skill', ({ rest }) => (GameData.roleVO.skillIds = idsOf(rest))],
  ['@@addRole', ({ numbers: [, count = 0], words: [, , looks = ''] }) => addPlayers(count, looks)],
  ['@@addm', ({ numbers: [, x = 0, y = 0] }) => addMonster(x, y)],
  ['@@attr', ({ words: [, field = '', value = ''] }) => changeRole(field, value), 'trusted'],
  ['@@showTile', () => toggle('showTile')],
  ['@@showPath', () => (GlobalFlags.showTile = toggle('showPath'))],
  ['@@openwin', ({ numbers: [, id, parameter] }) => openWindow(id, [parameter])],
  ['@@app', nothing],
  ['@@to', stopAt],
  ['@@wxdebug', togglePlatformConsole],
  ['@@debuggap', showFaults],
  ['@@proto', showTester, 'trusted'],
  ['@@bag2', nothing],
  ['@@red', ({ numbers: [, id] }) => setRed(id, 1)],
  ['@@dred', ({ numbers: [, id] }) => setRed(id, 0)],
  ['@@openpf', openPlatformIcons],
  ['@@open', ({ rest }) => openFunctions(idsOf(rest))],
  ['@@close', ({ numbers: [, id = 0] }) => FuncIconModule.getInstance().removeFunc(id)],
  ['@@ptvip', () => (GameData.roleVO.ptVipLevel = 1)],
  [
    '@@adv',
    ({ rest }) => pretend('Chat_C', { message: 'afkjaj啊是放假啊 案例都是咖啡sdfafa', channelType: Number(rest) }),
  ],
  ['@@cdnPath=', ({ rest }) => goTo(`cdnPath=${rest}`), 'trusted'],
  ['@@playAct', ({ numbers: [, pose = 0, action = 0] }) => GameData.leadRole?.playAction(pose, action, 1, 1)],
  ['@@funcIcon', ({ words }) => DispatchManager.dispatchEventN(ModuleCommand.GM_SHOW_FLY_ICON, words)],
  ['@@funOpen', nothing],
  ['@@npc', nothing],
  ['@@drop', nothing],
  ['@@checkLang', checkConfigHtml],
  ['@@magic', () => DebugToolLoader.getInstance().onSwitchMagic(), 'trusted'],
  ['@@map', ({ numbers: [, id = 0] }) => DispatchManager.dispatchEventN(ModuleCommand.START_CHANGE_MAP, id)],
  ['@@date', printDays],
];

/**
 * A text without a known command is ignored silently, and so is one whose row needs trust that the
 * sender lacks; no later row is tried in its place.
 */
export function runCommand(text: string, isTrusted: boolean): void {
  const row = COMMANDS.find(([name, , rule]) => (rule === 'whole' ? text === name : text.includes(name)));
  if (!row) return;
  const [name, run, rule] = row;
  // Whatever stands before the name is cut off, so the arguments keep their positions when the
  // command comes in the middle of a sentence.
  const command = text.slice(text.indexOf(name));
  const words = command.split(' ');
  if (isTrusted || rule !== 'trusted')
    run({ words, numbers: words.map(Number), rest: command.slice(name.length).trim() });
}
