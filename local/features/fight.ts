/*
 * Gives the two backing plates of the fight window their sizes.
 */
import type { Feature } from '../Feature';

export const fight: Feature = {
  pictures: [
    { name: 'fightUI/imgTop.png', kind: 'tooltip', width: 720, height: 330 },
    { name: 'fightUI/imgBottom.png', kind: 'tooltip', width: 720, height: 597 },
  ],
};
