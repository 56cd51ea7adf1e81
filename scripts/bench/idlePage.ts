// Runs in the page that idle.ts opens.
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SettingManager } from '#data/SettingManager';
import { stage } from '#engine';
import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import { changeDigSetting, DigSetting } from '#modules/godStone/digSettings';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { VictoryModule } from '#modules/victory/VictoryModule';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { nodesOf } from '#tools/inspect/nodes';
import { runningListeners, runningTimers } from '#tools/tour/running';
import { LayerManager } from '#ui/layers/LayerManager';
import { SceneController } from '#world/scene/SceneController';
import { enterGame, LEAP_MS, passFrame, passUntil, timeFrames } from './gamePage';

type Counts = Record<'nodes' | 'timers' | 'listeners', number>;

export interface Measured {
  readonly frame: number;
  readonly growth: Counts;
}

const DIGS_A_FIGHT = 25;
const FIGHTS = { early: 2, late: 20 };
/** Above all that is dug, and the id of no mode: it fights a monster. */
const NO_QUALITY = 10;
const ANY_FIGHT = 1;

const raise = DispatchManager.dispatchEventN;
let digs = 0;

async function prepare(): Promise<void> {
  await enterGame();
  DispatchManager.addEventListener(ModuleCommand.DIG_STONE_NUM_CHANGE, count => (digs += count), window);
  changeDigSetting(DigSetting.quality, NO_QUALITY);
  SettingManager.closeTips = true;
}

async function digAndFight(fights: number): Promise<void> {
  raise(ModuleCommand.AUTO_DIG_START);
  for (let fought = 0; fought < fights; fought++) {
    const goal = digs + DIGS_A_FIGHT;
    await passUntil(() => digs >= goal);
    raise(ModuleCommand.START_FIGHT, ANY_FIGHT, 1, 15);
    await passUntil(() => VictoryModule.getInstance().isPop);
    VictoryModule.getInstance().close();
    await passUntil(() => !GlobalFlags.isTurnFight && !TurnbaseFightModule.getInstance().isPop);
  }
}

/** With the hunt at rest. What comes and goes by itself, such as a notice, is left out by taking the least of a minute. */
async function count(): Promise<Counts> {
  const least: Counts = { nodes: Infinity, timers: Infinity, listeners: Infinity };
  const hunt = GodStoneModule.getInstance();
  // The last fight may have left a dig behind whose reply is yet to come. Its piece would then stay on offer.
  const isOwed = () => Connection.getInstance().isWaitingOn(Cmd.StoneDig_S);
  await passUntil(() => !isOwed() && !GlobalFlags.diging && !hunt.decisions.hasPieces);
  raise(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
  hunt.stopAll();
  // A long line of the chat scrolls, and one with an emoticon plays it.
  raise(ModuleCommand.ADD_CHAT_INFO, '');
  SceneController.getInstance().stopHangClearMonsterDrops();
  for (let passed = 0; passed < 60_000; passed += LEAP_MS) {
    await passFrame(LEAP_MS);
    // Tiles and decorations depend on where the role has stopped.
    const map = LayerManager.scene!.sceneBG;
    const ofMap = [map.floorLayer, map.elementLayer, map.headTopLayer, map.topLayer].flatMap(nodesOf);
    least.nodes = Math.min(least.nodes, nodesOf(stage).length - nodesOf(map).length + ofMap.length);
    least.timers = Math.min(least.timers, runningTimers().length);
    least.listeners = Math.min(least.listeners, runningListeners().length);
  }
  hunt.starHangUp();
  return least;
}

export async function measure(): Promise<Measured> {
  await prepare();
  await digAndFight(FIGHTS.early);
  const frame = await timeFrames();
  const early = await count();
  await digAndFight(FIGHTS.late - FIGHTS.early);
  const late = await count();
  const more = (kind: keyof Counts) => late[kind] - early[kind];
  return { frame, growth: { nodes: more('nodes'), timers: more('timers'), listeners: more('listeners') } };
}
