// Runs in the page that hunt.ts opens.
import { RunScope } from '#core/schedule/RunScope';
import { Picture } from '#engine';
import { HuntConfig } from '#modules/hunt/HuntConfig';
import { HuntGameModule } from '#modules/hunt/HuntGameModule';
import { HuntModule } from '#modules/hunt/HuntModule';
import { Bow } from '#modules/hunt/view/game/Bow';
import { FlowingLight } from '#modules/hunt/view/game/FlowingLight';
import { HuntAnimal } from '#modules/hunt/view/game/HuntAnimal';
import type { HuntGame } from '#modules/hunt/view/game/HuntGame';
import { enterGame, passFrame, passUntil } from './gamePage';

export interface Measured {
  readonly crowded: number;
  readonly firstShot: number;
}

const PREY = 12;
const ARROWS = 4;
const STRUCK = 3;
const ROUNDS = 40;
/** So long a hit stays bright. */
const FRAMES = 6;

async function startGame(): Promise<HuntGame> {
  const hunt = HuntModule.getInstance();
  hunt.show();
  await passUntil(() => HuntConfig.getInstance().mainMesg);
  hunt.challenge();
  // The 4 ms of real time before each frame leave room for loading that `arrivals` does not know
  // of.
  await passUntil(() => HuntGameModule.getInstance().isPop, 4);
  const game = HuntGameModule.getInstance().moduleUI!.panelView;
  game.clear();
  return game;
}

/** Prey of all kinds that neither dies nor escapes. */
function crowd(game: HuntGame, run: RunScope): HuntAnimal[] {
  const kinds = [...HuntConfig.getInstance().animDic.values()];
  return Array.from({ length: PREY }, (_, index) => {
    const prey = game.things.addChild(new HuntAnimal());
    // The spread copies the entry, so the shared configuration keeps its own values. A struck
    // animal takes 41 hits in all, one in the first shot and one in each of 40 rounds, far below
    // 1000.
    const kind = { ...kinds[index % kinds.length]!, attackNum: 1000, time: '1000' };
    // Four columns and three rows, 130 apart. Index 5 stands at x = 100 + 130 * 1 = 230 and y =
    // 380 + 130 * 1 = 510.
    prey.appear(kind, { x: 100 + 130 * (index % 4), y: 380 + 130 * Math.floor(index / 4), scale: 1 }, run, () => {});
    return prey;
  });
}

function timeFirstShot(prey: HuntAnimal): number {
  const start = performance.now();
  // The hit test is part of the measured time. It takes a point on the stage, so the spot 15 below
  // the animal's origin is converted first.
  prey.isUnder(prey.toStage({ x: 0, y: 15 }));
  prey.onHit();
  return performance.now() - start;
}

export async function measure(): Promise<Measured> {
  await enterGame();
  const game = await startGame();
  const prey = crowd(game, new RunScope());
  await passUntil(() => prey.every(one => one.scaleY === 1));
  // This has to come before the rounds, since later hits would no longer be first ones. The
  // slowest animal counts.
  const firstShot = Math.max(...prey.map(timeFirstShot));
  const bow = new Bow(game.boxScene);
  let all = 0;
  for (let round = 0; round < ROUNDS; round++) {
    // Each round has a scope of its own, ended after six frames, so that arrows and lights are not
    // carried into the next.
    const run = new RunScope();
    for (const { place } of prey.slice(0, ARROWS)) bow.shoot(run, place, 1, () => {});
    for (const one of prey.slice(0, STRUCK)) one.onHit();
    // The last three are lit and the first three struck, so with 12 prey none is both.
    for (const one of prey.slice(-STRUCK))
      FlowingLight.flow(run, one.children.find(child => child instanceof Picture)!);
    // Only the frames are timed, not the calls that start the effects. passFrame leaves drawing
    // out here.
    for (let frame = 0; frame < FRAMES; frame++) all += await passFrame(17);
    run.end();
  }
  return { crowded: all / (ROUNDS * FRAMES), firstShot };
}
