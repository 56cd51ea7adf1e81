import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import { VictoryModule } from './VictoryModule';

/** Whether a fight or its result covers the screen, or is about to. `FIGHT_RESULT_CLOSED` tells of the end. */
export function isFightShown(): boolean {
  return [TurnbaseFightModule.getInstance(), VictoryModule.getInstance()].some(
    ({ isPop, isLoading }) => isPop || isLoading,
  );
}
