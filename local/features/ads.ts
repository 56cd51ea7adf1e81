import type { Feature } from '../Feature';
import type { Player } from '../Player';

/** One that no feature lists may be watched any number of times, and gives nothing. */
const adOf = (player: Player, type: number) => player.server.kinds('ads').get(type);
/** The types of those that were allowed and have not ended. */
const runningOf = (player: Player) => player.store.part('ads', () => new Set<number>());
const mayWatch = (player: Player, type: number) => adOf(player, type)?.mayWatch(player) ?? true;

/** Rewarded video ads. */
export const ads: Feature = {
  answers: {
    AD_Start_S(player, { type }) {
      const isLook = mayWatch(player, type);
      if (isLook) runningOf(player).add(type);
      player.send('AD_Start_C', { type, isLook });
    },

    /** The client tells it again when no answer has come, and then waits only for that. */
    AD_END_S(player, { type }) {
      if (runningOf(player).delete(type)) {
        if (!mayWatch(player, type)) player.refuse('当前广告次数已达上限');
        adOf(player, type)?.grant(player);
        player.deeds.add('watchedAd');
      }
      player.send('AD_END_C', { type });
    },
  },
};
