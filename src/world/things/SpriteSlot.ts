/** At which of its owner's corners each kind of companion stands. */
export const SpriteSlot = { fixBody: 2, spiritPet: 3, plotFollower: 4, battlePet: 5, stopCure: 6 } as const;
