import { GlobalFlags } from '#tables/GlobalFlags';
import { settle } from '../base/headless';
import { GodStoneModule } from './GodStoneModule';

const STEP_MS = 100;

/** Lets the game run until something holds, and fails if that takes longer than some ms of its time. */
export async function playUntil(holds: () => unknown, what: string, limit = 30_000): Promise<void> {
  for (let passed = 0; !holds(); passed += STEP_MS) {
    if (passed > limit) throw new Error(`Waited in vain for ${what}; digging: ${GlobalFlags.diging}`);
    await settle(STEP_MS);
  }
}

/** Waits until the player has seen the replace panel. */
export async function offeredPiece() {
  const panel = GodStoneModule.getInstance().decisions.equipRelace;
  await playUntil(() => panel.onStage, 'the replace panel');
  await settle();
  return panel;
}
