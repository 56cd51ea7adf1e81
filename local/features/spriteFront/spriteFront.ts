import type { Feature } from '#local/Feature';

/** The spirit front. */
export const spriteFront: Feature = {
  tables: {
    lingzhenBase: [{ attKeyNumber: '1,1|10,2|20,3|40,4|50,5' }],
    lingzhenZiDong: [1, 2, 5].map(csoNum => ({ csoNum })),
  },
};
