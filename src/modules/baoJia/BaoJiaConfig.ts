import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, groupBy, highest, numbersOf, rising, rowsBy, textOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import type { EquipVO } from '#data/items/EquipVO';
import { GodStoneConfig, type QualityRow } from '#data/scene/GodStoneConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { BaojiaMain_C, BaojiaVO, BaojiaWxVO } from '#proto';

/** A row of the table "baojiaUp". */
export interface ArmourLevelRow {
  readonly level: number;
  readonly stoneUpExp: number;
  /** What the level adds to the base attributes, in percentages times 100. */
  readonly attUp?: string;
}

/** What some pieces of a suit give: a row of the table "baojiaSuit". */
export interface SuitTier {
  readonly type: number;
  /** The suit's name. */
  readonly text: string;
  readonly num: number;
  /** Its levels tell the effect at each quality. */
  readonly skill: number;
}

/** The chance of a quality, and what it would be after the comprehension that is previewed. */
export interface ForgeChance extends BaojiaWxVO {
  nextPer?: string;
}

export interface Armours extends BaojiaMain_C {
  wxList: ForgeChance[];
}

export const SLOTS = [1, 2, 3, 4, 5, 6];
/** The `state` of the armour that is worn. */
export const WORN = 1;
const BEST_QUALITY = 9;

/** The treasure armours: their tables, what the server has told of them, and which one is on show. */
export class BaoJiaConfig {
  static getInstance(): BaoJiaConfig {
    return single(BaoJiaConfig);
  }

  readonly attrKeyList = ['gongJi', 'fangYu', 'hpMax'];
  readonly resDic: Readonly<Record<number, string | undefined>> = {
    1: 'fx_baojiaqingse.skel',
    2: 'fx_baojiazise.skel',
    3: 'fx_baojiachengse.skel',
  };

  /** The items for forging and for comprehension, and the role's level from which forging goes by itself. */
  readonly baseObj = baseRow('baojiaBase', { price: '', name: '', refineProp: 0, qualityProp: 0, autoRefineCond: 0 });
  /** The price and the name of each armour, from the first on. */
  readonly unLockCostArr = numbersOf(this.baseObj.price);
  readonly bjNameDic = textOf(this.baseObj.name).split(',');
  readonly maxPage = this.unLockCostArr.length;

  readonly baoJiaLevelUp = rowsBy<ArmourLevelRow>('baojiaUp', 'level');
  readonly maxLv = highest(this.baoJiaLevelUp);
  /** How many forges one request may ask for from a level on. */
  readonly costDic = rowsBy<{ readonly level: number; readonly csoNum: number }>('baojiaZiDong', 'level');
  readonly suitDic = rising(groupBy(ConfigManager.getJsonList<SuitTier>('baojiaSuit'), 'type'));
  readonly suitNameDic = new Map([...this.suitDic].map(([type, tiers]) => [type, tiers[0]!.text]));

  msg: Armours | undefined;
  /** What the slots of the armour on show are counted from. */
  typeKey = 0;
  /** The player has started to forge automatically. It holds while he looks at a piece. */
  isAutoState = false;

  get qualities(): QualityRow[] {
    return GodStoneConfig.getInstance().qualityVOlist.filter(({ quality }) => quality <= BEST_QUALITY);
  }

  /** The qualities of the pieces on the armour on show, the best first, by suit. */
  get suitQualityDic(): Map<number, number[]> {
    const pieces = SLOTS.flatMap(slot => this.getWorn(slot) ?? []);
    const qualitiesOf = (suit: EquipVO[]) => suit.map(({ quality }) => Number(quality)).sort((a, b) => b - a);
    return new Map([...rising(groupBy(pieces, 'suit'))].map(([type, suit]) => [type, qualitiesOf(suit)]));
  }

  get wornArmour(): BaojiaVO | undefined {
    return this.msg?.vo.find(({ state }) => state === WORN);
  }

  getArmour(id: number): BaojiaVO | undefined {
    return this.msg?.vo.find(armour => armour.id === id);
  }

  getLevel(): number {
    return this.wornArmour?.level ?? 0;
  }

  /** The piece in a slot of the armour on show. */
  getWorn(slot: number): EquipVO | undefined {
    return BagData.getInstance().getBaoJiaGridData(GameData.roleVO.fsId, BagData.BAO_JIA_EQUIP, this.typeKey + slot);
  }

  /** The quality at which a tier works on the armour on show: that of the worst piece it needs. None with too few. */
  getTierQuality({ type, num }: SuitTier): number | undefined {
    return this.suitQualityDic.get(Number(type))?.[num - 1];
  }

  getSkilDesc({ skill }: SuitTier, quality: number): string {
    const level = Math.min(Math.max(quality, 1), BEST_QUALITY);
    return SkillConfig.getInstance().getSkillMode(Number(skill))?.levels[level - 1]?.desc ?? '';
  }

  getQualityName(quality: number): string {
    const row = this.qualities.find(one => Number(one.quality) === quality);
    return row ? `[${row.qualityNime}]` : '';
  }
}
