import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { settle } from '#modules/base/headless';
import { VictoryModule } from '#modules/victory/VictoryModule';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import type { FightResultVO } from './FightResultVO';
import { TurnbaseFightModule } from './TurnbaseFightModule';

const STEP_MS = 200;
const LONGEST_MS = 300_000;
const ANSWER_MS = 3000;

/** What a test of a mode gives `enterWorld` beside its own modules. Without a scene its fights go straight to their result. */
export const fightModules = [TurnbaseFightModule, VictoryModule] as const;

/**
 * Brings the fight that has just been asked for to its result, whose window then shows. In the whole game (`playGame`)
 * each battle is skipped as soon as it stands, unless it is to be `played`.
 */
export async function finishFight({ played = false } = {}): Promise<FightResultVO> {
  const results: FightResultVO[] = [];
  const hear = (result: FightResultVO) => results.push(result);
  const fights = TurnbaseFightModule.getInstance();
  DispatchManager.addEventListener(ModuleCommand.OPEN_VICTORY, hear, results);
  // A fight that the server has sent unasked comes before the answer to this, for which `settle` waits.
  Connection.getInstance().sendMessage({}, Cmd.Idle_S);
  for (let passed = 0; !results.length && passed < (fights.isPop ? LONGEST_MS : ANSWER_MS); passed += STEP_MS) {
    await settle(STEP_MS);
    if (!played && GlobalFlags.isTurnFight && LayerManager.fightScene?.onStage) fights.showResult();
  }
  DispatchManager.removeEventListener(ModuleCommand.OPEN_VICTORY, hear, results);
  if (!results[0]) throw new Error('No fight has ended. Was it asked for, or refused?');
  await settle(STEP_MS);
  return results[0];
}

/** Closes the result's window, and with it the fight. */
export async function closeResult(): Promise<void> {
  VictoryModule.getInstance().close();
  await settle(STEP_MS);
}
