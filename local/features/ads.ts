import type { Feature } from '../Feature';

/** Rewarded video ads. Any number may be watched. */
export const ads: Feature = {
  answers: {
    AD_Start_S(player, { type }) {
      player.send('AD_Start_C', { type, isLook: true });
    },
    AD_END_S(player, { type }) {
      player.send('AD_END_C', { type });
    },
  },
};
