// Runs in the page that scene.ts opens.
import { loadFonts, pageFonts, startEngine } from '#engine';
import { StagedScene } from '#tools/StagedScene';
import type { Avatar } from '#world/actors/Avatar';
import { frameTime } from './frameTime';

const ACTORS = 30;
const NUMBERS = 60;
/** The first frames load bodies, glyphs and tiles. */
const WARM_FRAMES = 120;
const FRAMES = 240;
const MONSTERS = [1001, 1002, 1003, 1004];

/** All round the role, each in its own place. */
const placeOf = (staged: StagedScene, index: number) => staged.beside((index % 6) - 3, Math.floor(index / 6) - 2);

function addActor(staged: StagedScene, index: number): Avatar {
  const at = placeOf(staged, index);
  const actor = index % 2 ? staged.addPlayer(at) : staged.addMonster(MONSTERS[(index / 2) % MONSTERS.length]!, at);
  actor.alwaysShowName = true;
  return actor;
}

/** The crowd follows the role, and each number that has gone is replaced. */
function keepBusy(staged: StagedScene, actors: readonly Avatar[], frame: number): void {
  for (const [index, actor] of actors.entries()) {
    const { x, y } = placeOf(staged, (index + frame) % ACTORS);
    if (!actor.alreadyFindPath) actor.reachTo(x, y);
  }
  const { topLayer } = staged.main.sceneBG;
  for (let count = topLayer.numChildren; count < NUMBERS; count++) {
    topLayer.hurtTextTip(staged.role, actors[(frame + count) % ACTORS]!, -1000 - frame, count % 2);
  }
}

export async function measure(): Promise<number> {
  await startEngine({ parent: document.body });
  await loadFonts(pageFonts('/fonts/'));
  const staged = await StagedScene.open();
  const actors = Array.from({ length: ACTORS }, (_, index) => addActor(staged, index));
  staged.role.isFight = true;
  const work = (frame: number) => keepBusy(staged, actors, frame);
  await frameTime(WARM_FRAMES, work);
  return frameTime(FRAMES, work);
}
