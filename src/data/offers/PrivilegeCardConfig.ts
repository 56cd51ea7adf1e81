import { ConfigManager } from '#core/resources/ConfigManager';
import { indexBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { PrivilegeCardVO } from '#proto';

/** A card: a row of the table "privilege". */
export interface PrivilegeCardRow {
  readonly type: number;
  /** What a purchase names, and its price. */
  readonly id: number;
  readonly rmb: number;
  /** What it pays at once and each day. */
  readonly openRew: string;
  readonly everydayRew: string;
  /** Its benefits as markup, with a place for each of those items. */
  readonly text2: string;
  /** What the server last said of it. */
  vo?: PrivilegeCardVO;
}

/** The paid cards that give lasting privileges. */
export class PrivilegeCardConfig {
  static readonly MONTH = 2;
  static readonly LIFE = 3;
  static readonly TIANFU = 4;
  static readonly HUNT = 5;
  static readonly MINING = 6;
  /** The month card's successor, and the bundle of it and the life card. */
  static readonly QIANLONG2 = 7;
  static readonly QL_LT = 8;

  static getInstance(): PrivilegeCardConfig {
    return single(PrivilegeCardConfig);
  }

  readonly cards = ConfigManager.getJsonList<PrivilegeCardRow>(ConfigManager.privilege);
  readonly cardDic = indexBy(this.cards, 'type');
  /** The card on each page of the window. */
  readonly indexDic: ReadonlyMap<number, number> = new Map([
    [1, PrivilegeCardConfig.MONTH],
    [2, PrivilegeCardConfig.QIANLONG2],
    [3, PrivilegeCardConfig.LIFE],
  ]);
}
