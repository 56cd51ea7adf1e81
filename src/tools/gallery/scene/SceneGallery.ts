import { DisplayNode } from '#engine';
import { StagedScene } from '../../StagedScene';
import { actorCases } from './actorCases';
import { fightCases } from './fightCases';
import { mapCases } from './mapCases';
import { startSnow } from './Snow';

/** Something to see on the scenes. */
export type SceneCases = Readonly<Record<string, (staged: StagedScene) => unknown>>;

const CASES: SceneCases = { ...mapCases, ...actorCases, ...fightCases, weather: startSnow };

/** In the game, the main screen covers what lies below the main scene. */
function framed(staged: StagedScene): StagedScene {
  const { width, height } = staged.main;
  staged.main.clip = { x: 0, y: 0, width, height };
  return staged;
}

/** Shows on the game's own scenes what a player meets rarely, or only when a server wants it. */
export class SceneGallery extends DisplayNode {
  readonly ready = StagedScene.open().then(framed);
  readonly cases = Object.fromEntries(Object.entries(CASES).map(([name, show]) => [name, () => this.ready.then(show)]));
}
