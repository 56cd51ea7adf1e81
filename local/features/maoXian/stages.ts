/*
 * Derives the stages, the chapter gifts and the hourly rewards from the list of lands, eight
 * stages to a land. Ids run on across lands, so the third land begins at 17, and strength and
 * rewards grow with them. Inserting a land therefore shifts the ids of all later stages.
 */
import { LANDS } from '../maps/lands';
import { powerAt } from '../monsters/variantOf';

const STAGES = 8;
export const TOKEN = 230102;

/** Each land's natives guard its stages, and its two lords the middle and the end. */
function guardOf(land: number, xChapter: number): number {
  // In the first land, stages 1 to 3 give 1001 to 1003 and stages 5 to 7 give 1003, 1004 and 1001;
  // stages 4 and 8 give 2001 and 2002.
  if (xChapter % 4) return 1001 + 100 * land + ((xChapter - 1 + Math.floor(xChapter / 4) * 2) % 4);
  return 2000 + 2 * land + xChapter / 4;
}

export const adventureCopy = LANDS.flatMap(({ id: mapId }, land) =>
  Array.from({ length: STAGES }, (_, index) => {
    const [id, chapter, xChapter] = [STAGES * land + index + 1, land + 1, index + 1];
    const hasGift = xChapter % 2 === 0 && xChapter < STAGES;
    return {
      id,
      chapter,
      xChapter,
      mapId,
      nume: `${chapter}-${xChapter}`,
      monsterId: guardOf(land, xChapter),
      power: powerAt(9000, 1.115, id - 1),
      checkpoint: `240002,${500 * id}|${TOKEN},${4 + id}|230201,${chapter}`,
      checkpoint2: hasGift ? `240004,${10 * id}|${TOKEN},${5 * id}` : undefined,
    };
  }),
);

/** A chapter's gift has the id of its last stage. */
export const mxChapter = LANDS.map(({ id: mapId }, land) => ({
  id: STAGES * (land + 1),
  chapter: land + 1,
  xChapterNum: STAGES,
  mapId,
  checkpoint3: `240004,${200 * (land + 1)}|${TOKEN},${100 * (land + 1)}|230103,10|230202,5`,
}));

export const guaJiShouYi = adventureCopy.map(({ id, chapter, xChapter }) => ({
  chapter,
  xChapter,
  hExpRew: 100 + 20 * id,
}));
