import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, indexBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { CopyMain_C } from '#proto';

/** A floor of the tomb palace: a row of the table "wuxinCopy", or made from a chapter. */
export interface TombFloor {
  readonly id: number;
  readonly chapter: number;
  /** Its number: over the whole table for a listed floor, else within its chapter. */
  readonly xChapter: number;
  readonly mapId?: number;
  /** The rounds that its fight may take. */
  readonly condition: number;
  /** The names of the place and of the floor. */
  readonly nume: string;
  readonly nume2: string;
  /** What passing it pays; the clear reward and the achievement of those floors that have one. */
  readonly checkpoint: string;
  readonly checkpoint2?: string;
  readonly checkpoint3?: string;
}

/** A run of floors beyond the listed ones: a row of the table "wuxinChapter". */
export interface TombChapterRow {
  readonly chapter: number;
  /** Its first floor, and how many it has. */
  readonly id: number;
  readonly xChapterNum: number;
  readonly mapId?: number;
  readonly condition: number;
  readonly checkpoint: string;
  /** What every tenth floor pays instead, and its clear reward. */
  readonly checkpoint10: string;
  readonly checkpoint2: string;
}

/** The floors of a chapter have the ids chapter × 1000 + 99 + place. */
const CHAPTER_IDS = 1000;
const BEFORE_FIRST = 99;

/** The tomb palace: its floors, listed and made by rule, and which of them have a reward. */
export class WuxinCopyConfig {
  static getInstance(): WuxinCopyConfig {
    return single(WuxinCopyConfig);
  }

  /** Every `gkNum` floors there is an achievement, which pays `checkpoint3`. */
  readonly base = baseRow('wuxinCopyBase', { gkNum: 0, checkpoint3: '' }, 'first');
  readonly copyList = ConfigManager.getJsonList<TombFloor>('wuxinCopy').map(floor => this.#withAchievement(floor));
  /** How many floors are listed, and their last chapter, at which the pictures end. */
  readonly cMaxGkNum = this.copyList.at(-1)?.xChapter ?? 0;
  readonly cMaxChapter = this.copyList.at(-1)?.chapter ?? Number.POSITIVE_INFINITY;
  readonly chapterList = ConfigManager.getJsonList<TombChapterRow>('wuxinChapter');
  readonly chapterDic = indexBy(this.chapterList, 'chapter');

  readonly #floors = [
    ...this.copyList,
    ...this.chapterList.flatMap(row =>
      Array.from({ length: row.xChapterNum }, (_, index) => this.#floorOf(row, index + 1)),
    ),
  ];
  readonly copyDic = indexBy(this.#floors, 'id');
  readonly rewardList: readonly TombFloor[] = this.#floors.filter(({ checkpoint2 }) => checkpoint2);
  readonly achiveList: readonly TombFloor[] = this.#floors.filter(floor => this.#hasAchievement(floor));

  /** What the server last said of the player's progress. */
  main_C: CopyMain_C | undefined;

  getChapterRewards(): readonly TombFloor[] {
    return this.rewardList;
  }

  getAchiveRewards(): readonly TombFloor[] {
    return this.achiveList;
  }

  /** A floor, also one beyond the end of its chapter. */
  getCopyMode(id: number, chapter = 0, place = 0): TombFloor | undefined {
    const known = this.copyDic.get(id);
    if (known) return known;
    const isGiven = chapter > 0 && place > 0;
    const row = this.chapterDic.get(isGiven ? chapter : Math.floor(id / CHAPTER_IDS));
    return row && this.#floorOf(row, isGiven ? place : (id % CHAPTER_IDS) - BEFORE_FIRST);
  }

  #floorOf(row: TombChapterRow, place: number): TombFloor {
    const { id, chapter, mapId, condition } = row;
    const earlier = this.chapterList.slice(
      0,
      this.chapterList.findIndex(one => one.chapter === chapter),
    );
    const below = earlier.reduce((sum, { xChapterNum }) => sum + xChapterNum, this.cMaxGkNum);
    const rewards =
      place % 10 ? { checkpoint: row.checkpoint } : { checkpoint: row.checkpoint10, checkpoint2: row.checkpoint2 };
    const names = { nume: '艮土秘境', nume2: `${below + place}层` };
    return this.#withAchievement({
      id: id + place - 1,
      chapter,
      xChapter: place,
      mapId,
      condition,
      ...names,
      ...rewards,
    });
  }

  #hasAchievement({ xChapter }: TombFloor): boolean {
    return xChapter % this.base.gkNum === 0;
  }

  #withAchievement(floor: TombFloor): TombFloor {
    return this.#hasAchievement(floor) ? { ...floor, checkpoint3: this.base.checkpoint3 } : floor;
  }
}
