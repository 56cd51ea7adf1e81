/*
 * Builds the tower's fixed tables once, at load. Forty stages come from a running place number,
 * and the guards are made from those stages, so a guard's monster id always agrees with its stage.
 */
import { powerAt, variantOf } from '../monsters/variantOf';

const FLOORS = 8;
export const STAGES = 5;
const FIRST_MONSTER = 290_100;
/** Natives guard a floor's stages, a lord its last. */
const NATIVES = [1301, 1002, 1302, 1101, 1303, 1201, 1104, 1304, 1203];
const FIRST_LORD = 2001;

export const xmtChapter = Array.from({ length: FLOORS * STAGES }, (_, place) => {
  // Place 7 gives storey 2 and chapter 3, hence id 203 and monster 290107.
  const [storeyId, chapterId] = [1 + Math.floor(place / STAGES), 1 + (place % STAGES)];
  return {
    id: 100 * storeyId + chapterId,
    storeyId,
    chapterId,
    nume: `${storeyId}-${chapterId}`,
    clean: Number(storeyId > 1),
    cleanReward: `230203,${10 * storeyId}|230103,${storeyId}|240002,${3000 * storeyId}`,
    firstReward: `240004,${10 + 5 * storeyId}|230103,1`,
    reward: `230203,${2 * storeyId}|240002,${600 * storeyId}`,
    monsterId: FIRST_MONSTER + place,
  };
});

export type TowerStage = (typeof xmtChapter)[number];

export const guards = xmtChapter.map(({ storeyId, chapterId, monsterId }, place) => {
  // Place 7 looks like NATIVES[7], 1304; place 9 ends storey 2 and so gets lord 2002.
  const looks = chapterId === STAGES ? FIRST_LORD + storeyId - 1 : NATIVES[place % NATIVES.length]!;
  return variantOf(looks, monsterId, powerAt(2000, 1.13, place), { baoJi: 200 * storeyId, kLianJi: 100 * storeyId });
});

export const xmtExtraAtt = ['gongJiPer', 'hpMaxPer', 'baoJi', 'lianJi', 'shanBi', 'fanJi', 'xiXue'].map(
  extraAttKey => ({ extraAttKey }),
);

/**
 * Non-zero chapters are stage ids from xmtChapter.
 */
export const xmtExtraAttPlace = [0, 0, 0, 201, 301, 401, 601, 801].map((chapter, index) => ({
  extraAttPlaceID: index + 1,
  chapter,
}));
