// For pages that play the whole game. It has a clock of its own, so that an hour of play takes minutes.
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { clock, frames, loadFonts, pageFonts, startEngine } from '#engine';
import { GameMain } from '#game/GameMain';
import { GameParams } from '#launch/GameParams';
import { arrivals, pause } from '#tools/inspect/arrivals';

const TIMED_FRAMES = 900;
export const LEAP_MS = 50;
const PATIENCE_MS = 600_000;

const { step, draw } = frames;
let time = 0;

/** Gives what the frame has cost, in ms. */
export async function passFrame(ms: number, isDrawn = false): Promise<number> {
  await arrivals();
  time += ms;
  frames.draw = isDrawn ? draw : () => {};
  const start = performance.now();
  step();
  return performance.now() - start;
}

/** `realMs` pass before each frame, for what `arrivals` does not know of. */
export async function passUntil(holds: () => unknown, realMs = 0): Promise<void> {
  for (const start = time; !holds(); await passFrame(LEAP_MS)) {
    if (time - start > PATIENCE_MS) throw new Error(`The game has stalled before ${holds}`);
    if (realMs) await pause(realMs);
  }
}

export async function enterGame(): Promise<void> {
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
}

export async function timeFrames(): Promise<number> {
  let all = 0;
  for (let frame = 0; frame < TIMED_FRAMES; frame++) {
    await new Promise(requestAnimationFrame);
    all += await passFrame(17, true);
  }
  return all / TIMED_FRAMES;
}
