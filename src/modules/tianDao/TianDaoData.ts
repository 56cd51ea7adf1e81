import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, groupBy, indexBy, numberPairsOf, numbersOf, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { ItemConfig } from '#data/items/ItemConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { SettingManager } from '#data/SettingManager';
import type { TiandaoAttrVO, TiandaoMain_C, TiandaoVO } from '#proto';
import { type InterceptRow, type Intercepts, readIntercepts, USUAL_THRESHOLD, writeIntercepts } from './interceptText';

/** The row of the table "TiandaoBase". */
const tiandaoBase = {
  /** What a comprehension costs, and what each locked slot adds. */
  propCsm: '',
  lockPropCsm: '',
  /** The threshold of the intercept until the player sets one. */
  quality: USUAL_THRESHOLD,
  /** "quality,chance|…", in hundredths of a percent. */
  showWeight: '',
};

/** A row of the table "TiandaoType". */
export interface SubTypeRow {
  readonly type: number;
  readonly subType: number;
  readonly name: string;
  /** How many intercept rows it has. */
  readonly num: number;
  readonly attUnlock: string;
}

export interface SubTypeVO extends SubTypeRow {
  /** Its slots, each with the comprehensions after which it opens. */
  readonly unlockArr: readonly { readonly index: number; readonly num: number }[];
}

/** A row of the table "TiandaoAtt": two groups of attributes, each with its range at one quality. */
interface RangeRow {
  readonly type: number;
  readonly quality: number;
  readonly attKey1?: string;
  readonly att1?: string;
  readonly attKey2?: string;
  readonly att2?: string;
}

/** A row of the table "TiandaoAttWeight". */
interface WeightRow {
  readonly type: number;
  readonly attKey?: string;
  readonly newAttKey?: string;
}

const RING_TYPES = [1, 2, 3];

const BODIES = [0, 1, 2];
const BEST_QUALITY = 6;
const SETTING = 'TianDao';

function withSlots(row: SubTypeRow): SubTypeVO {
  return { ...row, unlockArr: [...numberPairsOf(row.attUnlock)].map(([index, num]) => ({ index, num })) };
}

function capsOf({ attKey1, att1, attKey2, att2 }: RangeRow): AttributeEntry[] {
  const group = (keys = '', range = '') =>
    keys
      .split(',')
      .filter(Boolean)
      .map(key => ({ key, value: numbersOf(range)[1] ?? 0 }));
  return [...group(attKey1, att1), ...group(attKey2, att2)];
}

function mapValues<From, To>(map: ReadonlyMap<number, From>, change: (value: From) => To): ReadonlyMap<number, To> {
  return new Map([...map].map(([key, value]) => [key, change(value)]));
}

/** The heavenly dao: its tables, the state of the body that is shown, and the player's intercept settings. */
export class TianDaoData {
  static getInstance(): TianDaoData {
    return single(TianDaoData);
  }

  readonly baseObj = baseRow(ConfigManager.TiandaoBase, tiandaoBase);
  readonly costItemVO = ItemConfig.getInstance().getItemVoByStr(this.baseObj.propCsm);
  readonly lockItemVO = ItemConfig.getInstance().getItemVoByStr(this.baseObj.lockPropCsm);
  readonly typeDic: ReadonlyMap<number, readonly SubTypeVO[]> = rising(
    groupBy(ConfigManager.getJsonList<SubTypeRow>(ConfigManager.TiandaoType).map(withSlots), 'type'),
  );
  /** By type, the most that each attribute can reach. */
  readonly showAttrDic = mapValues(
    indexBy(
      ConfigManager.getJsonList<RangeRow>(ConfigManager.TiandaoAtt).filter(row => Number(row.quality) === BEST_QUALITY),
      'type',
    ),
    capsOf,
  );
  readonly newAddDic: ReadonlyMap<number, WeightRow> = rowsBy(ConfigManager.TiandaoAttWeight, 'type');
  /** By type, the attributes that intercept rows choose among. */
  readonly lanJieAttrDic = mapValues(this.newAddDic, row => AttrUtil.getAttrVOs(row.attKey) ?? []);

  msg: TiandaoMain_C | undefined;
  /** The body that is shown. */
  fsId = 0;

  #intercepts: Intercepts | undefined;
  /** The text that they were read from. */
  #readText = '';
  #isEdited = false;

  /** Until the player edits them they follow the stored settings, which may arrive late. */
  get setDataDic(): Intercepts {
    const text = `${SettingManager.getInst().getData(SETTING) ?? ''}`;
    if (!this.#intercepts || (!this.#isEdited && text !== this.#readText)) {
      this.#readText = text;
      this.#intercepts = readIntercepts(text, this.#defaults);
    }
    return this.#intercepts;
  }

  getSubTypeVO(type: number, subType: number): SubTypeVO | undefined {
    return this.typeDic.get(type)?.find(one => one.subType === subType);
  }

  /** The attributes that a type has and the one before it lacks. */
  newKeysOf(type: number): string[] {
    return this.newAddDic.get(type)?.newAttKey?.split('|').filter(Boolean) ?? [];
  }

  /** How often a sub-type has been comprehended. */
  getGanWuCount(subType: number): number {
    return this.msg?.subtypeNum.find(one => one.subType === subType)?.num ?? 0;
  }

  /** Keeps the server's state, with all types and sub-types. The server sends the open types only, in their order. */
  makeMsgData({ gnum, fsId, volist }: TiandaoMain_C): void {
    const completed = RING_TYPES.map((type, place) => {
      const sent = volist[place]?.slist ?? [];
      const missing = (this.typeDic.get(type) ?? [])
        .filter(({ subType }) => !sent.some(one => one.subType === subType))
        .map(({ subType, unlockArr }) => ({
          subType,
          attrs: unlockArr.map(({ index }) => ({ index, lock: 0, quality: 0 })),
        }));
      return {
        type,
        unlock: +(place < volist.length),
        slist: [...sent, ...missing].sort((a, b) => a.subType - b.subType),
      };
    });
    this.msg = { gnum, fsId, volist: completed, subtypeNum: [] };
  }

  ringOf(type: number): TiandaoVO | undefined {
    return this.msg?.volist[type - 1];
  }

  /** The intercept rows of a sub-type, for the body that is shown. */
  interceptsOf(sub: SubTypeVO): readonly InterceptRow[] {
    return this.#rowsOf(sub);
  }

  thresholdOf(sub: SubTypeVO): number {
    return this.#rowsOf(sub)[0]?.quality ?? USUAL_THRESHOLD;
  }

  changeSet(sub: SubTypeVO, index: number, change: Partial<InterceptRow>): void {
    const rows = this.#rowsOf(sub);
    const row = rows[index - 1];
    if (!row) return;
    rows[index - 1] = { ...row, ...change };
    this.#isEdited = true;
  }

  saveData(): void {
    SettingManager.getInst().setData(SETTING, writeIntercepts(this.setDataDic), 1);
  }

  /** Whether the player wants to be warned before these new attributes are discarded. */
  checkGanWuState(sub: SubTypeVO, pending: readonly TiandaoAttrVO[]): boolean {
    const offered = this.lanJieAttrDic.get(sub.type) ?? [];
    const wanted = this.#rowsOf(sub).map(({ check, choose }) => check > 0 && offered[choose - 1]?.key);
    return pending.some(
      ({ attr, quality }) => !!attr?.key && (quality >= this.thresholdOf(sub) || wanted.includes(attr.key)),
    );
  }

  #rowsOf({ type, subType }: SubTypeVO): InterceptRow[] {
    return this.setDataDic[this.fsId]?.find(block => block.type === type && block.subType === subType)?.rows ?? [];
  }

  get #defaults(): Intercepts {
    const { quality } = this.baseObj;
    const blocks = [...this.typeDic.values()].flat().map(({ type, subType, num }) => {
      return {
        type,
        subType,
        rows: Array.from({ length: num }, (_, place) => ({ index: place + 1, check: 0, choose: 0, quality })),
      };
    });
    return BODIES.map(() => blocks);
  }
}
