import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';

/**
 * For packs that are on sale until a `time` in seconds: the function's icon counts down to the last end. Without a pack
 * the function stays open, so that one can be offered.
 */
export function timedIcon(
  functionId: number,
  onSale: (player: Player) => readonly { time: number }[],
): Pick<Feature, 'functions' | 'refresh'> {
  return {
    functions(player) {
      const ends = onSale(player).map(({ time }) => 1000 * time);
      return { [functionId]: ends.length ? { until: Math.max(...ends) } : true };
    },
    // Only a closing takes the icon away. The function opens again at once.
    refresh(player) {
      const icon = player.role.told!.part(`timedIcon${functionId}`, () => ({ isShown: false }));
      const isDue = onSale(player).length > 0;
      if (icon.isShown && !isDue) player.send('FunctionRemove_C', { id: functionId });
      icon.isShown = isDue;
    },
  };
}
