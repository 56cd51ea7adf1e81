// Runs in the page that idle.ts opens. It has a clock of its own, so that an hour of play takes minutes.
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { clock, frames, loadFonts, pageFonts, stage, startEngine } from '#engine';
import { GameMain } from '#game/GameMain';
import { GameParams } from '#launch/GameParams';
import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import { changeDigSetting, DigSetting } from '#modules/godStone/digSettings';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { VictoryModule } from '#modules/victory/VictoryModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { arrivals, pause } from '#tools/inspect/arrivals';
import { nodesOf } from '#tools/inspect/nodes';
import { runningListeners, runningTimers } from '#tools/tour/running';
import { LayerManager } from '#ui/layers/LayerManager';
import { SceneController } from '#world/scene/SceneController';

type Counts = Record<'nodes' | 'timers' | 'listeners', number>;

export interface Measured {
  readonly frame: number;
  readonly growth: Counts;
}

const DIGS_A_FIGHT = 25;
const FIGHTS = { early: 2, late: 20 };
const TIMED_FRAMES = 900;
const LEAP_MS = 50;
const PATIENCE_MS = 600_000;
/** Above all that is dug, and the id of no mode: it fights a monster. */
const NO_QUALITY = 10;
const ANY_FIGHT = 1;

const raise = DispatchManager.dispatchEventN;
const { step, draw } = frames;
let [time, digs] = [0, 0];

/** Gives what the frame has cost, in ms. */
async function passFrame(ms: number, isDrawn = false): Promise<number> {
  await arrivals();
  time += ms;
  frames.draw = isDrawn ? draw : () => {};
  const start = performance.now();
  step();
  return performance.now() - start;
}

/** `realMs` pass before each frame, for what `arrivals` does not know of. */
async function passUntil(holds: () => unknown, realMs = 0): Promise<void> {
  for (const start = time; !holds(); await passFrame(LEAP_MS)) {
    if (time - start > PATIENCE_MS) throw new Error(`The game has stalled before ${holds}`);
    if (realMs) await pause(realMs);
  }
}

async function enterGame(): Promise<void> {
  const start = Date.now();
  await startEngine({ parent: document.body });
  await loadFonts(pageFonts('/fonts/'));
  Object.assign(clock, { now: () => start + time, steady: () => time });
  frames.step = () => {};
  const launch = await (await fetch('/launch.json')).json();
  GameParams.initParams({ ...launch, address: '/game', loginUrl: '/', cdnPath: '/', platid: 1, fcm: 1 });
  Object.assign(GameParams, { isCreate: 1, nickName: '云中客', job: 1, sex: 1 });
  new GameMain();
  await passUntil(() => GameData.roleVO?.isEnterScene && SettingManager.dataGeted, 4);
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
  await passUntil(() => !GlobalFlags.diging && !hunt.decisions.hasPieces);
  raise(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
  hunt.stopAll();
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

async function timeFrames(): Promise<number> {
  let all = 0;
  for (let frame = 0; frame < TIMED_FRAMES; frame++) {
    await new Promise(requestAnimationFrame);
    all += await passFrame(17, true);
  }
  return all / TIMED_FRAMES;
}

export async function measure(): Promise<Measured> {
  await enterGame();
  await digAndFight(FIGHTS.early);
  const frame = await timeFrames();
  const early = await count();
  await digAndFight(FIGHTS.late - FIGHTS.early);
  const late = await count();
  const more = (kind: keyof Counts) => late[kind] - early[kind];
  return { frame, growth: { nodes: more('nodes'), timers: more('timers'), listeners: more('listeners') } };
}
