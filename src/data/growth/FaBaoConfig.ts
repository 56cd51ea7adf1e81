import { ConfigManager } from '#core/resources/ConfigManager';
import {
  baseRow,
  type Cell,
  entriesOf,
  highest,
  indexBy,
  numberOf,
  numbersOf,
  pairsOf,
  rising,
  rowsBy,
} from '#core/resources/rows';
import { single } from '#core/Singleton';
import { BagData } from '#data/bag/BagData';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { FabaoMain_C, FabaoVO, FabaoZuheVO } from '#proto';
import { attributeLines } from './levelTexts';

/** The row of the table "fabaoBase". */
const fabaoBase = {
  qualityText: '',
  /** The goods by which the shop sells the token of a summon. */
  callConsume: 0,
  /** The summons that advertisements pay for, and the tokens of a strong one. */
  freeNumber: 0,
  callNumber: 0,
};

/** A treasure: a row of the table "fabao". */
export interface FaBaoRow {
  readonly id: number;
  readonly name: string;
  readonly quality: number;
  /** Its icon and its skeleton in fights; its skeleton in windows; how it strikes. */
  readonly resId: number | string;
  readonly effId: number | string;
  readonly effType?: number;
  readonly skillId: number;
  /** The item that stands for its shards, and how many of them activate it. */
  readonly upProp: number;
  readonly consume: number;
  /** The attributes that its levels raise in turn, joined by ",". */
  readonly attKey: string;
}

/** A row of the table "fabaoLv". */
export interface FaBaoLevelRow {
  readonly lv: number;
  /** The shards that the next level costs. */
  readonly cost: number;
  /** 0 when this level raises the skill, not an attribute. */
  readonly upAtt: number;
  readonly skillLv: number;
}

/** What an attribute is worth at activation and with each level, by quality: a row of the table "fabaoAtt". */
export interface FaBaoAttrRow {
  readonly attKey: string;
  readonly att: string;
  readonly attUp: string;
}

/** Treasures that resonate: a row of the table "fabaoGongMing". */
export interface GongMingRow {
  readonly id: number;
  readonly name: string;
  readonly fabaoId: string;
  /** The bonus at level 1, and by how much each further level raises it. */
  readonly att: string;
  readonly upAtt: number;
}

/** What a treasure's cell shows. */
export interface FaBaoGridVO {
  /** Null while the player does not own it. */
  readonly vo: FabaoVO | null;
  readonly pzVO: FaBaoRow;
  readonly checkRed: boolean;
}

export interface GongMingGroupVO {
  /** Whether it can be activated or raised now. */
  readonly bool: boolean;
  readonly pzVO: GongMingRow;
  readonly level: number;
  /** The level that all members need for that, 0 at the top. */
  readonly nextLevel: number;
  readonly gridArr: readonly FaBaoGridVO[];
}

/** The order of both lists: what can be activated, what can be raised, what the player has, the rest. */
function urgency(isOwned: boolean, isReady: boolean): number {
  if (isReady) return isOwned ? 1 : 0;
  return isOwned ? 2 : 3;
}

/** The magic treasures: their tables, those of the player, and the combination that he fights with. */
export class FaBaoConfig {
  static getInstance(): FaBaoConfig {
    return single(FaBaoConfig);
  }

  readonly baseObj = baseRow(ConfigManager.fabaoBase, fabaoBase);
  readonly qualityDic = pairsOf(this.baseObj.qualityText);

  readonly #treasures = ConfigManager.getJsonList<FaBaoRow>(ConfigManager.fabao);
  readonly faBaoDic = rising(indexBy(this.#treasures, 'id'));
  readonly firstFaBaoPzVO = this.#treasures.at(0);

  readonly lvDic = rowsBy<FaBaoLevelRow>(ConfigManager.fabaoLv, 'lv');
  readonly maxLv = highest(this.lvDic);
  /** The levels that raise the skill. */
  readonly skillDataArr = [...this.lvDic.values()].filter(({ upAtt }) => !numberOf(upAtt));
  readonly attrList = ConfigManager.getJsonList<FaBaoAttrRow>(ConfigManager.fabaoAtt);

  readonly gongMingDic = rising(rowsBy<GongMingRow>(ConfigManager.fabaoGongMing, 'id'));
  readonly gongMingLvDic = rowsBy<{ lv: number; fabaoLv: number }>(ConfigManager.fabaoGongMingLv, 'lv');
  /** The odds that each kind of summon shows. */
  readonly gaiLvDic = rowsBy<{ type: number; show: string }>(ConfigManager.fabaoWeight, 'type');

  /** The token of a summon, as goods and as an item. */
  readonly _shopVO: MallGoods | undefined = MallConfig.getInstance().getShopGoodsVo(Number(this.baseObj.callConsume));
  readonly _itemVO: ItemVO | undefined = this._shopVO && ItemConfig.getInstance().getItemVoByStr(this._shopVO.props);

  /** What the player has. The window keeps it. */
  msg: FabaoMain_C | undefined;
  /** The resonances as `onGongMingData` last found them, and whether one of them can be raised. */
  gmDataArr: GongMingGroupVO[] = [];
  gongMingRed = false;

  onGetFabaoVo(id: number | string): FabaoVO | null {
    return this.msg?.list.find(treasure => treasure.id === Number(id)) ?? null;
  }

  /** All treasures, first those that wait for the player. */
  onGetFaBaoList(): FaBaoGridVO[] {
    const place = (cell: FaBaoGridVO) => urgency(!!cell.vo, this.canGrow(cell));
    return [...this.faBaoDic.values()]
      .map(pzVO => ({ vo: this.onGetFabaoVo(pzVO.id), pzVO, checkRed: true }))
      .sort((a, b) => place(a) - place(b) || b.pzVO.quality - a.pzVO.quality);
  }

  /** Whether the bag holds the shards that activate a treasure, or those of its next level. */
  canGrow({ vo, pzVO }: Pick<FaBaoGridVO, 'vo' | 'pzVO'>): boolean {
    const shards = BagData.getInstance().getItemTotalNumByTempId(pzVO.upProp);
    return (!vo || vo.level < this.maxLv) && shards >= this.shardCost({ vo, pzVO });
  }

  /** How many shards that takes. */
  shardCost({ vo, pzVO }: Pick<FaBaoGridVO, 'vo' | 'pzVO'>): number {
    return vo ? (this.lvDic.get(vo.level)?.cost ?? 1) : pzVO.consume;
  }

  /** The combination in use. */
  getZuHeVO(): FabaoZuheVO | undefined {
    return this.msg?.zuhe.find(({ status }) => status === 1);
  }

  /** The places of the combination in use, 0 for empty ones. The list is the combination's own. */
  getFightIds(): number[] {
    return this.getZuHeVO()?.ids ?? [];
  }

  /** Whether a treasure is in the combination in use. */
  checkGou(id: number | string): boolean {
    return this.getFightIds().includes(Number(id));
  }

  /** Whether none of its open places is left. */
  checkChooseMax(): boolean {
    return !this.getFightIds().slice(0, this.msg?.gridNum).includes(0);
  }

  /** Puts a treasure on the first empty place with 1, and takes it out with any other mode. */
  setFightId(id: number, mode: number): void {
    const [before, after] = mode === 1 ? [0, id] : [id, 0];
    const ids = this.getFightIds();
    if (ids.includes(before)) ids[ids.indexOf(before)] = after;
  }

  onGongMingData(): void {
    const place = ({ level, bool }: GongMingGroupVO) => urgency(level > 0, bool);
    this.gmDataArr = [...this.gongMingDic.values()].map(row => this.#groupOf(row)).sort((a, b) => place(a) - place(b));
    this.gongMingRed = this.gmDataArr.some(({ bool }) => bool);
  }

  onGetGongMingGridData(ids: readonly (number | string)[]): FaBaoGridVO[] {
    return ids.flatMap(id => {
      const pzVO = this.faBaoDic.get(Number(id));
      return pzVO ? [{ vo: this.onGetFabaoVo(id), pzVO, checkRed: false }] : [];
    });
  }

  onGetGongMingLv(gid: number): number {
    return this.msg?.gm.find(group => group.gid === gid)?.level ?? 0;
  }

  /** What a level adds to an attribute, as markup. */
  getFaBaoTipAttr(attKey: string, quality: number, lv: number): string {
    const row = this.getFaBaoAttr(attKey);
    const value = this.getFaBaoQualityVal(lv === 1 ? row?.att : row?.attUp, quality);
    return attributeLines([{ key: attKey, value }], '#e74444');
  }

  getFaBaoQualityVal(pairs: Cell, quality: number): number {
    return numberOf(entriesOf(pairs).find(([key]) => Number(key) === quality)?.[1]);
  }

  getFaBaoAttr(attKey: string): FaBaoAttrRow | null {
    return this.attrList.find(row => row.attKey === attKey) ?? null;
  }

  #groupOf(pzVO: GongMingRow): GongMingGroupVO {
    const level = this.onGetGongMingLv(pzVO.id);
    const next = this.gongMingLvDic.get(level + 1);
    const gridArr = this.onGetGongMingGridData(numbersOf(pzVO.fabaoId));
    const bool = !!next && gridArr.every(({ vo }) => vo && vo.level >= next.fabaoLv);
    return { bool, pzVO, level, nextLevel: next?.fabaoLv ?? 0, gridArr };
  }
}
