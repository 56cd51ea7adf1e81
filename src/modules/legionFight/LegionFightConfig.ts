import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, type Cell, numbersOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { LegionFightMain_C } from '#proto';
import { Side } from './warRules';

/** The row of the table "legionFightBase". */
const legionFightBase = {
  /** The level, and the number of members, that it takes to take part. */
  levelCondition: 0,
  numCondition: 0,
  /** The victories after which fights can be skipped, and the points after which one key fights them all. */
  skipFight: 0,
  autoFight: 0,
  /** For so much energy spent the attributes lose so many hundredths of a percent: "5,100". */
  attdDrop: '',
  /** The item that stands for a match. */
  props: 0,
  attackReward: '',
  mapId: 0,
  /** How many an attack must beat to be announced. */
  victoryNum: 0,
};

/** A row of the table "legionFightRanking". */
export interface RankRewardRow {
  /** A place, or two: "4,10". */
  readonly ranking: Cell;
  /** For a player, and for the members of a guild. */
  readonly prop: string;
  readonly prop2: string;
  /** The first and the last open-server day on which it holds. */
  readonly openDay: Cell;
}

/** A row of the table "legionFightAttr". */
export interface BonusRow {
  readonly id: number;
  readonly price: number;
  /** In hundredths of a percent. */
  readonly attUp: number;
}

/** A row of the table "legionFightCounterattack". */
export interface AttackCostRow {
  /** For one attack, or with two numbers for all from the first of them on. */
  readonly attackNum: Cell;
  readonly attackCos: string;
}

export interface RankReward {
  readonly ranking: string;
  readonly items: readonly ItemVO[];
}

/** The tables of the guild war, and how the server last said that it stands. */
export class LegionFightConfig {
  static getInstance(): LegionFightConfig {
    return single(LegionFightConfig);
  }

  msg: LegionFightMain_C | undefined;

  readonly baseObj = baseRow(ConfigManager.legionFightBase, legionFightBase, 'last');
  readonly rankDic = ConfigManager.getJsonList<RankRewardRow>(ConfigManager.legionFightRanking);
  readonly buyAttrDic = ConfigManager.getJsonList<BonusRow>(ConfigManager.legionFightAttr);
  readonly fightCount = ConfigManager.getJsonList<AttackCostRow>(ConfigManager.legionFightCounterattack);

  /** What a match costs, and what attacks earn. */
  readonly _addItemVO = ItemConfig.getInstance().getItemByTemplateId(this.baseObj.props);
  readonly _gxItemVO = ItemConfig.getInstance().getItemVoByStr(this.baseObj.attackReward);

  /** What the next attack from the records costs, if anything. */
  checkCostItemVO(): ItemVO | undefined {
    if (!this.msg) return undefined;
    const next = this.msg.attackNum + 1;
    const fitting = this.fightCount.filter(({ attackNum }) => {
      const [first = 0, last] = numbersOf(attackNum);
      return first > 0 && (last === undefined ? first === next : first <= next);
    });
    const row = fitting.at(-1);
    return row && ItemConfig.getInstance().getItemVoByStr(row.attackCos);
  }

  /** Today's rewards for the places of a `Side`. */
  getRankGiftData(side: number): RankReward[] {
    const day = TimeUtil.getOpenServerDay();
    return this.rankDic.flatMap(({ ranking, prop, prop2, openDay }) => {
      const [first = 0, last = 0] = numbersOf(openDay);
      if (day < first || day > last) return [];
      return {
        ranking: `${ranking}`,
        items: ItemConfig.getInstance().getItemVoList1(side === Side.PERSON ? prop : prop2) ?? [],
      };
    });
  }
}
