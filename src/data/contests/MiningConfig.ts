import { anyOf } from '#core/objects/anyOf';
import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, entriesOf, indexBy, numberPairsOf, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { MiningSiteMain_C, MsExtAttrVO } from '#proto';
import { ItemConfig } from '../items/ItemConfig';
import { ItemGridVO } from '../items/ItemGridVO';
import { ItemVO } from '../items/ItemVO';

/** A stage of the copy: a row of the table "kCFuBen". */
export interface MiningStageRow {
  readonly id: number;
  /** The mine that it lies in. */
  readonly chapter: number;
  readonly nume: string;
  readonly mapId?: number;
  /** The rounds that its fight may take. */
  readonly condition: number;
  /** What the fight pays, and the clear reward. */
  readonly checkpoint: string;
  readonly checkpoint2?: string;
}

/** A row of the table "kCProduce". */
export interface MineRow {
  readonly id: number;
  readonly name: string;
  /** What it yields in an hour; what it may yield, and how likely each is in hundredths of a percent. */
  readonly rew: string;
  readonly randomRew?: string;
  readonly rewOddsShow?: string;
}

/** A row of the table "kCMiner". */
export interface MinerRow {
  readonly id: number;
  readonly name: string;
  readonly desc: string;
  /** In diamonds. */
  readonly csm?: number;
  /** What he can dig, each with the factor of its yield in ten-thousandths. */
  readonly propUp: string;
}

/** What a draw can give: a row of the table "kCAtt". */
interface DrawRow {
  readonly id: number;
  /** "quality,value|quality,value" */
  readonly att: string;
  readonly attKey: string;
}

export type DrawnAttribute = Pick<MsExtAttrVO, 'key' | 'quality' | 'value'>;

export const Miner = { FREE: 1, PAID: 2, PRIVILEGED: 3 } as const;

const CELL_TYPE = 3;

/** The mine: the stages of its copy, what is drawn before them, its mines and its miners. */
export class MiningConfig {
  static getInstance(): MiningConfig {
    return single(MiningConfig);
  }

  static attributeCell({ key: icon, quality, value: para }: DrawnAttribute): ItemGridVO {
    const itemVO = Object.assign(new ItemVO(), { bigType: ItemConfig.EXTRA_ATTR, icon, quality, para });
    return Object.assign(new ItemGridVO(), { type: CELL_TYPE, showItemLock: false, itemVO });
  }

  /** The purchase of the mining card. */
  readonly cardId = 6006;
  /** What a draw costs, and half of the seconds after which the yield is asked for again. */
  readonly base = baseRow('kCBase', { attCsm: '', rewTime: 0 }, 'first');
  readonly copys = ConfigManager.getJsonList<MiningStageRow>('kCFuBen');
  readonly copyDic = indexBy(this.copys, 'id');
  readonly minerList = ConfigManager.getJsonList<MinerRow>('kCMiner');
  readonly minerDic = indexBy(this.minerList, 'id');
  readonly produceDic = rowsBy<MineRow>('kCProduce', 'id');
  /** Each attribute in all of its qualities. */
  readonly attList: readonly (readonly DrawnAttribute[])[] = ConfigManager.getJsonList<DrawRow>('kCAtt').map(
    ({ att, attKey }) =>
      entriesOf(att).map(([quality, value = '']) => ({ key: attKey.split(',')[0]!, quality: Number(quality), value })),
  );
  /** What the server last said of the copy. */
  mainMesg: MiningSiteMain_C | undefined;

  get costItem(): ItemVO {
    return ItemConfig.getInstance().getItemVoByStr(this.base.attCsm);
  }

  getProduct(id: number): MineRow | undefined {
    return this.produceDic.get(id);
  }

  /** Cells for the reels while they spin. */
  getRandomExtAtts(count = 20): ItemGridVO[] {
    return Array.from({ length: count }, () => anyOf(anyOf(this.attList) ?? [])).flatMap(one =>
      one ? MiningConfig.attributeCell(one) : [],
    );
  }

  /** What a miner can dig, by template, with the factors. */
  factorsOf(miner: MinerRow | undefined): Map<number, number> {
    return numberPairsOf(miner?.propUp);
  }

  /** The first miner from an id on who can dig something. */
  getMinerByItem(templateId: number, minId: number): MinerRow | undefined {
    return this.minerList.find(miner => miner.id >= minId && this.factorsOf(miner).has(templateId));
  }
}
