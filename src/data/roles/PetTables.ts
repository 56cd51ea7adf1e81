import { log } from '#core/globals';
import { OrderedDictionary } from '#core/objects/OrderedDictionary';
import { ConfigManager } from '#core/resources/ConfigManager';
import { entriesOf, indexBy, numbersOf, rowsBy } from '#core/resources/rows';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { type AttributeEntry, AttrUtil } from './AttrUtil';
import { PetModeVO } from './PetModeVO';

/** A row of the table "pet". Several skills are joined by ",". */
interface PetRow {
  readonly uId: number;
  readonly name: string;
  readonly quality: number;
  readonly resourceId: number;
  readonly skillId: number;
  readonly skillIds?: string | number;
}

/** The rules that hold for all heroes: the row of the table "petBase". */
const petBase = {
  /** The stars that a hero needs before its extra attributes can be rerolled, and what a reroll and a lock cost. */
  resetExtAttrStar: 0,
  xlConsume: '',
  lockConsume: '',
  /** The highest level of an extra attribute. */
  extAttrMax: 0,
  /** The share of the spent material that a release returns, in ten-thousandths. */
  returnPer: 0,
};

/** The rules of the summon: the row of the table "petCall". Entries are joined by "|", the numbers in one by ",". */
const petCall = {
  /** What a hero of a quality costs: quality, item, count. */
  callConsume: '',
  /** The heroes of which one can be chosen to come for sure, and those that a gift adds to them. */
  petGuarantee: '' as string | number,
  petGuarantee2: '' as string | number,
  refreshConsume: '',
  refreshGuarantee: '',
  /** Quality and weight. */
  petRefresh: '',
  /** The refreshes that an advertisement pays for. */
  adRefreshNumber: 0,
};

/** A quality: its weight among the refreshed heroes, and its share of all weights. */
type RefreshRate = readonly [quality: number, weight: number, share: number];

export interface PetCallRules extends Readonly<typeof petCall> {
  readonly callConsumeDic: ReadonlyMap<number, ItemVO>;
  readonly baodiPets: readonly PetModeVO[];
  readonly monthBaodiPets: readonly PetModeVO[];
  readonly refreshItemVO: ItemVO;
  /** After so many refreshes the chosen hero comes; without a choice one of the quality that follows. */
  readonly refreshGodNum: readonly number[];
  readonly refreshRateDic: OrderedDictionary<RefreshRate>;
}

/** What a quality means for heroes: a row of the table "petAtt". Shares are ten-thousandths. */
export interface PetQualityRow {
  readonly quality: number;
  readonly qualityName: string;
  readonly fightAtt?: string;
  fightAttibuteVOs?: readonly AttributeEntry[];
  /** By how much levels cost more. */
  readonly upConsumeRise: number;
  /** Two numbers; a release returns the second one in addition. */
  readonly releaseReturn: string;
  /** The diamonds that a reset costs. */
  readonly resettingConsume: number;
  /** How often an assisting hero uses its skill, and how much of its extra attributes counts. */
  readonly assistSkill: number;
  readonly assistExtraAtt: number;
}

/** A level of heroes: a row of the table "petLv". */
export interface PetLevelRow {
  /** The level. */
  readonly star: number;
  /** What the next level costs. */
  readonly propstring?: string;
  props?: readonly ItemVO[];
  /** The level of the hero's skill. */
  readonly skillLv: number;
}

/** An extra attribute that heroes may have: a row of the table "petExtraAtt". */
export interface PetExtraAttrRow {
  readonly extraAttKey: string;
  /** Its first value by quality: "quality,value|...". */
  readonly extraAtt: string;
  /** Its growth with each level, in ten-thousandths of that value. */
  readonly extraAttUp: number;
}

interface PetCellRow {
  readonly gridNumber: number;
  readonly unlockPrice: number;
}

const WHOLE = 10_000;

const numberEntries = (text: string | number) => entriesOf(text).map(entry => entry.map(Number));

function templateOf(row: PetRow): PetModeVO {
  return Object.assign(new PetModeVO(), row, {
    res: row.resourceId,
    bigType: ItemConfig.PET,
    skillArr: numbersOf(row.skillIds),
  });
}

function refreshRates(text: string): OrderedDictionary<RefreshRate> {
  const rates = new OrderedDictionary<RefreshRate>();
  const entries = numberEntries(text);
  const total = entries.reduce((sum, [, weight = 0]) => sum + weight, 0);
  for (const [quality = 0, weight = 0] of entries) rates.set(quality, [quality, weight, weight / total]);
  return rates;
}

/** The tables of the heroes. Each is read when it is first asked for. */
export class PetTables {
  readonly petBase: Readonly<typeof petBase> = { ...petBase, ...ConfigManager.getJsonList('petBase')[0] };

  #pets?: ReadonlyMap<number, PetModeVO>;
  #resources?: Readonly<Record<number | string, boolean>>;
  #call?: PetCallRules;
  #qualities?: ReadonlyMap<number, PetQualityRow>;
  #levels?: readonly PetLevelRow[];
  #levelByNumber?: ReadonlyMap<number, PetLevelRow>;
  #extraAttributes?: readonly PetExtraAttrRow[];
  #cells?: ReadonlyMap<number, PetCellRow>;

  /** All templates. */
  get petDic(): ReadonlyMap<number, PetModeVO> {
    return (this.#pets ??= new Map([...rowsBy<PetRow>('pet', 'uId')].map(([uId, row]) => [uId, templateOf(row)])));
  }

  /** The bodies of heroes: true by their number. */
  get petResIdDic(): Readonly<Record<number | string, boolean>> {
    return (this.#resources ??= Object.fromEntries([...this.petDic.values()].map(({ res }) => [res, true])));
  }

  /** The body that stands for any hero. */
  get baseSkinRes(): number {
    const [first] = this.petDic.values();
    return first?.res ?? 0;
  }

  /** The template, which all share. */
  getPetMode(uId: number): PetModeVO | undefined {
    return this.petDic.get(uId);
  }

  /** A copy of the template, to show a hero with. */
  getNewPetMode(uId: number): PetModeVO | undefined {
    const template = this.getPetMode(uId);
    return template && PetModeVO.clone(new PetModeVO(), template);
  }

  get petCallMode(): PetCallRules {
    return (this.#call ??= this.#readCall());
  }

  getPetQuality(quality: number): PetQualityRow | undefined {
    this.#qualities ??= rowsBy<PetQualityRow>('petAtt', 'quality');
    const row = this.#qualities.get(quality);
    if (row) row.fightAttibuteVOs ??= AttrUtil.getAttrVOs(row.fightAtt) ?? [];
    return row;
  }

  getQualityName(quality: number): string {
    return this.getPetQuality(quality)?.qualityName ?? '未知';
  }

  /** The rows of all levels as the table holds them; `getPetUpLevelMode` gives them with their costs. */
  getPetUpLevelList(): readonly PetLevelRow[] {
    return (this.#levels ??= ConfigManager.getJsonList<PetLevelRow>('petLv'));
  }

  getPetUpLevelMode(level: number): PetLevelRow | undefined {
    this.#levelByNumber ??= indexBy(this.getPetUpLevelList(), 'star');
    const row = this.#levelByNumber.get(level);
    if (row) row.props ??= ItemConfig.getInstance().getItemVoList(row.propstring) ?? [];
    return row;
  }

  /** What it has cost to bring a hero of a quality from level 1 to a level, as an item with the needed count. */
  getAllPetLevelMode(level: number, quality: number): ItemVO {
    const passed = Array.from({ length: Math.max(0, level - 1) }, (_, index) => this.#levelCost(index + 1).needNum);
    const plain = passed.reduce((sum, count) => sum + count, 0);
    return this.#costFor(quality, this.#levelCost(1), plain);
  }

  /** What the step from a level to the next costs a hero of a quality. The top level has no cost. */
  getLevelCost(level: number, quality: number): ItemVO | undefined {
    const cost = this.#levelCost(level);
    return cost.needNum > 0 ? this.#costFor(quality, cost, cost.needNum) : undefined;
  }

  getExtAttr(): readonly PetExtraAttrRow[] {
    return (this.#extraAttributes ??= ConfigManager.getJsonList<PetExtraAttrRow>('petExtraAtt'));
  }

  /** What opens a cell of the hero bag. */
  getPetBagUnlockPrice(gridNumber: number): number | undefined {
    this.#cells ??= rowsBy<PetCellRow>('petBackpack', 'gridNumber');
    return this.#cells.get(gridNumber)?.unlockPrice;
  }

  /** The template that a table or the server names. One that is missing is logged. */
  protected findNamed(uId: number): PetModeVO | undefined {
    const template = this.getPetMode(uId);
    if (!template) log('warn', `不存在的侠客配置 ${uId}`);
    return template;
  }

  #levelCost(level: number): ItemVO {
    return this.getPetUpLevelMode(level)?.props?.[0] ?? ItemConfig.getInstance().nullItem;
  }

  /** Divides last: 50 and a tenth more must be 55, not a hair above it. */
  #costFor(quality: number, item: ItemVO, plain: number): ItemVO {
    const rise = this.getPetQuality(quality)?.upConsumeRise ?? 0;
    return Object.assign(item.clone(), { needNum: (plain * (WHOLE + rise)) / WHOLE });
  }

  #readCall(): PetCallRules {
    const items = ItemConfig.getInstance();
    const rules = { ...petCall, ...ConfigManager.getJsonList<typeof petCall>('petCall')[0] };
    const costs = numberEntries(rules.callConsume).flatMap(([quality = 0, tempId = 0, needNum = 0]) => {
      const item = items.itemVO(tempId);
      return item ? [[quality, Object.assign(item, { needNum })] as const] : [];
    });
    return {
      ...rules,
      callConsumeDic: new Map(costs),
      baodiPets: this.#petsOf(rules.petGuarantee),
      monthBaodiPets: this.#petsOf(rules.petGuarantee2),
      refreshItemVO: items.getItemVoByStr(rules.refreshConsume),
      refreshGodNum: numberEntries(rules.refreshGuarantee).flat(),
      refreshRateDic: refreshRates(rules.petRefresh),
    };
  }

  #petsOf(text: string | number): PetModeVO[] {
    return numberEntries(text)
      .flat()
      .flatMap(uId => this.findNamed(uId) ?? []);
  }
}
