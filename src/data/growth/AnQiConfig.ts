import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, highest, indexBy, indexByTwo, numberOf, rising, rowsBy, textOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { reportFault } from '#engine';
import type { HiddenWeaponBoxVO, HiddenWeaponMain_C, HiddenWeaponMainVO, HiddenWeaponTuJian_C } from '#proto';
import { ATTRIBUTE_SIZE, attributeLines, levelColor } from './levelTexts';

/** A hidden weapon: a row of the table "anQiType". */
export interface AnQiRow {
  readonly id: number;
  /** Main hand or off hand. */
  readonly type: number;
  readonly quality: number;
  /** Its kind, 1 to 7, which gives its pictures and its skill in fights. */
  readonly subType: number;
  readonly name: string;
  readonly activeSkills?: number | string;
  readonly passiveSkills?: number | string;
  /** Every so many levels one of its skills rises. */
  readonly skillsUp?: number;
}

/** A row of the table "anQiQuality". Rates are in ten-thousandths. */
export interface AnQiQualityRow {
  readonly type: number;
  readonly quality: number;
  readonly qualityText: string;
  /** The odds that a merge gives this quality. */
  readonly qualityShow?: number;
  /** The attributes of a main-hand weapon at level 1, and by how much each grows with a level. */
  readonly fightAtt?: string;
  readonly fightAttUp?: string | number;
  /** By how much the quality raises an off-hand weapon's bonus, and the cost of a level. */
  readonly upAtt?: number;
  readonly upConsumeRise?: number;
}

/** A row of the table "anQiLv". */
export interface AnQiLevelRow {
  readonly lv: number;
  /** What the next level costs. */
  readonly propstring?: string;
  /** What an off-hand weapon adds to the attributes of the main hand, in ten-thousandths. */
  readonly upAtt: number;
}

/** One level of a weapon's skill. */
export interface AnQiSkillRow {
  readonly id: number;
  readonly desc: string;
}

const WHOLE = 10000;
const raised = (value: number, rate: number) => (value * (WHOLE + rate)) / WHOLE;
const skillLevels = (table: string) => groupBy(ConfigManager.getJsonList<AnQiSkillRow>(table), 'id');

/** The hidden weapons: their tables, and those that the player has. */
export class AnQiConfig {
  /** Main hand and off hand. */
  static readonly TYPE1 = 1;
  static readonly TYPE2 = 2;
  /** The grid that stands for a hand's slot in fights. */
  static readonly FIGHT_GRID = 999;

  static getInstance(): AnQiConfig {
    return single(AnQiConfig);
  }

  /** The skeleton of each kind. */
  readonly resDic: Readonly<Record<number, string>> = {
    1: 'fx_pengtong',
    2: 'fx_jishe',
    3: 'fx_jinqianbiao',
    4: 'fx_suoji',
    5: 'fx_chuijian',
    6: 'fx_xiujian',
    7: 'fx_xiujian',
  };

  /** The diamonds that a box and a grid of the bag cost. */
  readonly bxDic = rowsBy<{ readonly box: number; readonly csm?: number }>('anQiBox', 'box');
  readonly bagDic = rowsBy<{ readonly gridNumber: number; readonly csm?: number }>('anQiBackpack', 'gridNumber');

  readonly #qualities = ConfigManager.getJsonList<AnQiQualityRow>('anQiQuality');
  /** By type, then by quality. */
  readonly hcDic = indexByTwo(this.#qualities, 'type', 'quality');
  readonly qualityNameDic = new Map(this.#qualities.map(({ quality, qualityText }) => [quality, qualityText]));

  readonly #weapons = ConfigManager.getJsonList<AnQiRow>('anQiType');
  readonly allIdDic = indexBy(this.#weapons, 'id');
  /** By type, then by quality. */
  readonly allDic = new Map(
    [...groupBy(this.#weapons, 'type')].map(([type, rows]) => [type, rising(groupBy(rows, 'quality'))]),
  );

  readonly #levels = ConfigManager.getJsonList<AnQiLevelRow>('anQiLv');
  readonly lvDic = rising(indexBy(this.#levels, 'lv'));
  readonly maxLv = highest(this.lvDic);

  /** The levels of active and of passive skills. */
  readonly zhuDongSkillDic = skillLevels('anQiActiveSkills');
  readonly beiDongSkillDic = skillLevels('anQiPassiveSkills');

  /** What the player has, and what he has ever had. The window keeps both. */
  msg: HiddenWeaponMain_C | undefined;
  tuJianMsg: HiddenWeaponTuJian_C | undefined;
  /** What `getCanUpArr` last found. */
  canUpArr: AnQiLevelRow[] = [];
  readonly #unknown = new Set<number>();

  /** The item that every level costs. */
  get costItemVO(): ItemVO | undefined {
    const cost = this.#levels.find(({ propstring }) => propstring)?.propstring;
    return cost ? ItemConfig.getInstance().itemVO(Number.parseInt(cost, 10)) : undefined;
  }

  getSkillVO(id: number): { id: number; levels: readonly AnQiSkillRow[] } | undefined {
    const levels = this.zhuDongSkillDic.get(id) ?? this.beiDongSkillDic.get(id);
    return levels && { id, levels };
  }

  /** Finds the levels at which a skill rises. */
  getCanUpArr(step = 0): void {
    this.canUpArr = [...this.lvDic.values()].filter((_, index) => (index + 1) % step === 0);
  }

  /** The odds of a merge, by rising quality. */
  onGetGaiLvData(type: number): { quality: number; name: string; num: number }[] {
    return [...(this.hcDic.get(type)?.values() ?? [])]
      .map(({ quality, qualityText, qualityShow }) => ({ quality, name: qualityText, num: numberOf(qualityShow) }))
      .filter(({ num }) => num);
  }

  /** A section of the handbook: each weapon, and whether the player has had it. */
  onGetTuJianData(type: number, quality: number): { bool: boolean; pzVO: AnQiRow }[] {
    return (this.allDic.get(type)?.get(quality) ?? []).map(pzVO => ({ bool: this.checkTuActive(pzVO.id), pzVO }));
  }

  checkTuActive(id: number): boolean {
    return !!this.tuJianMsg?.id.includes(id);
  }

  getFightGridData(type: number): HiddenWeaponMainVO | undefined {
    return this.getGridData(type, AnQiConfig.FIGHT_GRID);
  }

  /** Nothing for a grid that is still closed. An open one without a weapon has the id 0. */
  getGridData(type: number, grid: number): HiddenWeaponMainVO | undefined {
    return this.msg?.voMain.find(entry => entry.type === type && entry.grid === grid);
  }

  getBoxData(type: number): HiddenWeaponBoxVO[] {
    return (this.msg?.voBox ?? []).filter(box => box.type === type).sort((a, b) => a.id - b.id);
  }

  /** Whether the bag has room for another weapon of a type. */
  checkBagState(type: number): boolean {
    return !!this.msg?.voMain.some(entry => entry.type === type && !entry.id && entry.grid !== AnQiConfig.FIGHT_GRID);
  }

  /** The row of a weapon that the server has named. One that the table lacks is reported, once. */
  getWeapon(id: number): AnQiRow | undefined {
    const row = this.allIdDic.get(id);
    if (row || !id || this.#unknown.has(id)) return row;
    this.#unknown.add(id);
    reportFault(new Error(`The table "anQiType" has no weapon ${id}`));
    return undefined;
  }

  /** What a main-hand weapon gives at a level. */
  getAttributes(quality: AnQiQualityRow | undefined, level: number): AttributeEntry[] | undefined {
    const growth = textOf(quality?.fightAttUp).split('|');
    return AttrUtil.getAttrVoList(quality?.fightAtt)?.map(({ key, value }, index) => {
      return { key, value: Math.floor(raised(Number(value), numberOf(growth[index]) * (level - 1))) };
    });
  }

  /** What an off-hand weapon adds to that, in ten-thousandths. It may have a fraction. */
  getBonus(quality: AnQiQualityRow | undefined, level: number): number {
    return raised(numberOf(this.lvDic.get(level)?.upAtt), numberOf(quality?.upAtt));
  }

  /** What a weapon gives at a level, as markup. */
  getAttrDesc(type: number, id: number, level: number, next = false): string {
    const quality = this.hcDic.get(type)?.get(this.allIdDic.get(id)?.quality ?? -1);
    if (!quality) return '';
    if (type === AnQiConfig.TYPE1) return attributeLines(this.getAttributes(quality, level), levelColor(next));
    const bonus = NumberUtil.performat(Math.floor(this.getBonus(quality, level)));
    return HtmlUtil.font(`主手暗器属性提升${bonus}`, levelColor(next), ATTRIBUTE_SIZE);
  }
}
