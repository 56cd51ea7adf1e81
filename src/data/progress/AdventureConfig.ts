import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, groupBy, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { CopyMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';

/** A stage: a row of the table "adventureCopy". */
export interface StageRow {
  readonly id: number;
  readonly chapter: number;
  /** Its number within the chapter, and how it is called. */
  readonly xChapter: number;
  readonly nume: string;
  readonly mapId?: number;
  /** The gift for passing it. */
  readonly checkpoint2?: string;
}

/** A chapter: a row of the table "mxChapter". */
export interface ChapterRow {
  readonly id: number;
  readonly chapter: number;
  readonly xChapterNum?: number;
  readonly mapId?: number;
  readonly checkpoint3?: string;
}

/** What a stage brings in an hour of automatic play. */
export interface IncomeLine {
  readonly itemVO: ItemVO;
  readonly val: number;
  /** Whether it is more than at the present stage. */
  readonly bool: boolean;
}

interface QiBloodRow {
  readonly chapter: number;
  readonly xChapter: number;
  readonly hExpRew: number;
}

/** The income of automatic play: the row of the table "guaJiBase". */
const guaJiBase = {
  propRew: '',
  /** By how much the reward grows with each stage. */
  propIncrease: 0,
  /** By how much the month privilege raises the qi-blood, in ten-thousandths. */
  propNum: 0,
};

/** The item that chapters give, and by how much the month privilege raises it: the row of the table "mxBase". */
const mxBase = { propId: 0, propNum: 0 };

const CURRENT = 1;
const NEXT = 2;

/** The stages of the adventure, their gifts, and what they bring. */
export class AdventureConfig {
  static getInstance(): AdventureConfig {
    return single(AdventureConfig);
  }

  readonly dic: ReadonlyMap<number, StageRow> = rowsBy(ConfigManager.adventureCopy, 'id');
  /** The first stage of each chapter. */
  readonly chapter: ReadonlyMap<number, StageRow> = new Map(
    [...groupBy(this.dic.values(), 'chapter')].map(([chapter, [first]]) => [chapter, first!]),
  );
  /** All stages in their order. */
  readonly gkList: readonly number[] = [...this.dic.keys()].sort((a, b) => a - b);

  readonly #chapters = ConfigManager.getJsonList<ChapterRow>(ConfigManager.mxChapter);
  readonly startId = this.#chapters[0]?.id ?? -1;
  /** What has a gift: stages, then chapters. */
  readonly giftArr: readonly (StageRow | ChapterRow)[] = [
    ...[...this.dic.values()].filter(({ checkpoint2 }) => checkpoint2),
    ...this.#chapters.filter(({ checkpoint3 }) => checkpoint3),
  ];

  readonly baseObj = baseRow(ConfigManager.guaJiBase, guaJiBase);
  readonly mxBaseObj = baseRow(ConfigManager.mxBase, mxBase);
  /** The income of qi-blood, by chapter and stage. */
  readonly shouYiDic: ReadonlyMap<number, readonly QiBloodRow[]> = groupBy(
    ConfigManager.getJsonList<QiBloodRow>(ConfigManager.guaJiShouYi),
    'chapter',
  );

  /** What the server last said of the player's adventure. */
  msg: CopyMain_C | undefined;

  /** The income of the present stage. */
  #current: number[] = [];

  /** The next stage to pass, -1 when all are. */
  getGuanKa(): number {
    const passed = this.msg?.gkId ?? 0;
    return this.gkList.find(id => id > passed) ?? -1;
  }

  /** The last stage that the role has passed. */
  getPassedGK(): StageRow | undefined {
    return this.dic.get(GameData.roleVO.gkId);
  }

  getGKNum(id: number): string {
    return this.dic.get(id)?.nume ?? '';
  }

  /** The income of a stage. Ask for the present one with 1 first, then for the next one with 2 to compare them. */
  getGiftStr(id: number, mode: number): IncomeLine[] {
    const amounts = this.#incomeOf(id);
    if (mode === CURRENT) this.#current = amounts.map(({ val }) => val);
    return amounts
      .map((line, index) => ({ ...line, bool: mode === NEXT && line.val > (this.#current[index] ?? 0) }))
      .filter(({ itemVO }) => itemVO.tempId > 0);
  }

  /** The base reward, and qi-blood if the stage gives some. One that is not known counts as none passed. */
  #incomeOf(id: number): { itemVO: ItemVO; val: number }[] {
    const items = ItemConfig.getInstance();
    const { propRew, propIncrease, propNum } = this.baseObj;
    const passed = this.gkList.indexOf(id) + 1;
    const reward = items.getItemVoByStr(propRew);
    const income = [{ itemVO: reward, val: passed * propIncrease * reward.num }];

    const stage = this.dic.get(this.gkList[Math.max(0, passed - 1)] ?? 0);
    const qiBlood = this.shouYiDic.get(stage?.chapter ?? 0)?.find(({ xChapter }) => xChapter === stage?.xChapter);
    if (!qiBlood) return income;
    const factor = 1 + (GameData.roleVO.monthPrivilege ? propNum / 10000 : 0);
    const val = passed ? qiBlood.hExpRew * factor : 0;
    return [...income, { itemVO: items.itemVO(ClientConst.QI_BLOOD)!, val }];
  }
}
