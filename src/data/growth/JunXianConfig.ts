import { baseRow, entriesOf, highest, numberOf, numbersOf, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { attributeLines, levelColor } from './levelTexts';

/** The row of the table "junXianBase". */
const junXianBase = {
  /** The bonus of each top place against players, and their names. */
  rankingAtt: '',
  rankingName: '',
  /** The bonus against players of a lower rank. */
  lvAtt: '',
  /** The item that stands for merit. */
  props: 0,
};

/** A row of the table "junXianLvUp". */
export interface MeritLevelRow {
  readonly level: number;
  readonly exp: number;
  readonly Jatt: string;
}

/** A row of the table "junXianName", with the levels that bear the name. */
export interface RankNameRow {
  readonly id: number;
  readonly name: string;
  readonly minLv: number;
  readonly maxLv: number;
}

function readNames(): Map<number, RankNameRow> {
  const rows = rising(rowsBy<{ id: number; name: string; level: string }>('junXianName', 'id'));
  return new Map(
    [...rows].map(([id, { name, level }]) => {
      const [minLv = 0, maxLv = 0] = numbersOf(level);
      return [id, { id, name, minLv, maxLv }];
    }),
  );
}

/** The military rank: which level, name and bonus follow from merit. */
export class JunXianConfig {
  static getInstance(): JunXianConfig {
    return single(JunXianConfig);
  }

  readonly baseObj = baseRow('junXianBase', junXianBase);
  /** By place, from the first. */
  readonly rankingAtt: readonly AttributeEntry[] = AttrUtil.getAttrVOs(this.baseObj.rankingAtt) ?? [];
  readonly rankName: readonly string[] = entriesOf(this.baseObj.rankingName).map(([, name = '']) => name);
  readonly lvAtt: AttributeEntry | undefined = AttrUtil.getAttrVOs(this.baseObj.lvAtt)?.[0];

  readonly levelUpDic = rising(rowsBy<MeritLevelRow>('junXianLvUp', 'level'));
  readonly maxLevel = highest(this.levelUpDic);
  readonly nameDic = readNames();

  get costItemVO(): ItemVO | undefined {
    return this.baseObj.props ? ItemConfig.getInstance().itemVO(Number(this.baseObj.props)) : undefined;
  }

  /** The level that some merit reaches, 0 for none. */
  getLevelByJg(merit: number): number {
    let needed = 0;
    let reached = 0;
    for (const [level, { exp }] of this.levelUpDic) {
      needed += numberOf(exp);
      if (needed > merit) break;
      reached = level;
    }
    return reached;
  }

  /** The merit of all levels below one. */
  getJgVal(level: number): number {
    return [...this.levelUpDic].reduce((sum, [below, { exp }]) => sum + (below < level ? numberOf(exp) : 0), 0);
  }

  getNameByLv(level: number): RankNameRow | undefined {
    return [...this.nameDic.values()].find(({ minLv, maxLv }) => minLv <= level && level <= maxLv);
  }

  getNameByJg(merit: number): string {
    return this.getNameByLv(this.getLevelByJg(merit))?.name ?? '';
  }

  /** The number of a level's picture. */
  getJxKeyByLv(level: number): number {
    return this.getNameByLv(level)?.id ?? 0;
  }

  /** The name of a top place, empty for any other. */
  getRankName(place: number): string {
    return this.rankName[place - 1] ?? '';
  }

  /** What a level gives, as markup. */
  getAttrDesc(level: number): string {
    return attributeLines(AttrUtil.getAttrVOs(this.levelUpDic.get(level)?.Jatt), levelColor());
  }
}
