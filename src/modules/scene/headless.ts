import { until } from '#engine/headless/headless';
import { failOnMistakes, openWorld } from '#local/headless';
import { startModules } from '#modules/base/headless';
import { StagedScene } from '#tools/StagedScene';

/** Starts a test with the own role on the map of a chapter, without a login. Mistakes fail it. */
export async function stageScene(chapter = 1): Promise<StagedScene> {
  startModules();
  failOnMistakes(await openWorld());
  let staged: StagedScene | undefined;
  const opening = StagedScene.open(chapter).then(opened => (staged = opened));
  await Promise.race([opening, until(() => staged, 'the scene')]);
  return opening;
}
