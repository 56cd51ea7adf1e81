import { catalogText, notice1 } from '#core/globals';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, indexBy, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MoneyType } from './MoneyType';

/** How often a function's attempts may be bought, and for how much each. */
export interface BuyNumRow {
  readonly fid: number;
  readonly num: number;
  readonly price: number;
}

/** A tab of a shop. */
export interface MallPageRow {
  readonly pageID: number;
  readonly tagID: number;
  readonly tagName?: string;
  readonly pageName?: string;
  /** The progress that opens the tab. */
  readonly condParm?: number;
}

/** Something that a shop sells. Shops write down how much of it was bought. */
export interface MallGoods {
  readonly goodID: number;
  readonly pageID: number;
  readonly tagID: number;
  readonly index: number;
  /** What is bought, as an item list. */
  readonly props: string;
  /** A `MoneyType`, and the item that is paid with when it is one. */
  readonly coinType: number;
  readonly exchange?: number;
  readonly price: number;
  /** For how long the limit holds, 0 for no limit. */
  readonly limiteType: number;
  readonly limitNum: number;
  /** What unlocks it, and at how much of that. */
  readonly condType?: number;
  readonly condParm?: number;
  buyNum?: number;
  /** The percentage of the price that is asked for. */
  per?: number;
}

type Limit = Pick<MallGoods, 'limiteType' | 'limitNum' | 'buyNum'>;
type Price = Pick<MallGoods, 'coinType' | 'price'>;

/** The `condType` of goods that unlock with what has been earned in the running contest. */
export const BY_EARNINGS = 2;

/** In the shops of contests a limit holds also when it names no period. */
export const isUsedUp = ({ limitNum, buyNum = 0 }: Limit) => buyNum >= limitNum;

const LIMITS: Readonly<Record<number, string | undefined>> = {
  1: '今日限购:',
  2: '每周限购:',
  3: '永久限购:',
  4: '活动限购:',
};

/** The shops: their tabs, what they sell, and how often attempts can be bought. */
export class MallConfig {
  // The shops, by the page of their goods.
  static readonly STONE = 1;
  static readonly QUNXIANHUI = 2;
  static readonly LEGION = 3;
  static readonly KFSD = 4;
  static readonly LEGION_FIGHT = 5;
  static readonly LUNDAO = 6;
  static readonly HOLIDAY_POIINT = 7;
  static readonly HUNT_SHOP = 8;
  static readonly MI_BAO = 9;
  static readonly MINING_SHOP = 10;

  /** What counts as the player's honour in prices. */
  static readonly honor: number = 0;

  static getInstance(): MallConfig {
    return single(MallConfig);
  }

  /** Whether the role can pay for one of the goods. Every price that is not in gold counts in diamonds. */
  static checkEnoughMoney({ coinType, price }: Price, showHint = false): boolean {
    const isGold = coinType === MoneyType.coins;
    const isEnough = isGold ? GameData.roleVO.goldEnough(price) : GameData.roleVO.diamondEnough(price);
    if (isEnough || !showHint) return isEnough;
    if (isGold) notice1(catalogText(8000099));
    else DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
    return false;
  }

  /** How many of the goods the role can pay for, up to a limit. */
  static getMaxBuyNum({ coinType, price }: Price, most = 10): number {
    const { coins, diamonds } = GameData.roleVO;
    return price > 0 ? Math.min(most, Math.floor((coinType === MoneyType.coins ? coins : diamonds) / price)) : most;
  }

  /** By function. */
  readonly buyNumCfg: ReadonlyMap<number, BuyNumRow>;
  readonly huntShopDic: ReadonlyMap<number, { readonly goodsId: number }>;
  /** The reward of the hunting store. */
  readonly huntShopBase: { readonly rew: string } | undefined;

  readonly #pages: ReadonlyMap<number, readonly MallPageRow[]>;
  readonly #goods: ReadonlyMap<number, MallGoods>;
  readonly #goodsOfPages: ReadonlyMap<number, readonly MallGoods[]>;

  constructor() {
    const { getJsonList, MALL_PAGE, MALL_CONFIG } = ConfigManager;
    this.buyNumCfg = rowsBy('buyNum', 'fid');
    this.huntShopDic = rowsBy('huntingStore', 'goodsId');
    this.huntShopBase = getJsonList<{ rew: string }>('huntingStoreBase')[0];
    this.#pages = groupBy(getJsonList<MallPageRow>(MALL_PAGE), 'pageID');
    const goods = getJsonList<MallGoods>(MALL_CONFIG).sort(ArrayUtil.ascendingAttr<MallGoods>('index'));
    this.#goods = indexBy(goods, 'goodID');
    this.#goodsOfPages = groupBy(goods, 'pageID');
  }

  /** The tabs of a shop. */
  getPageCfgs(pageId: number): readonly MallPageRow[] | undefined {
    return this.#pages.get(pageId);
  }

  /** The shops that have tabs. */
  getPageTypes(): number[] {
    return [...this.#pages.keys()].sort(ArrayUtil.ascending);
  }

  /** What a shop sells, in order. The same list for everybody. */
  getPageGoods(pageId: number): readonly MallGoods[] | undefined {
    return this.#goodsOfPages.get(pageId);
  }

  getShopGoodsVo(goodsId: number): MallGoods | undefined {
    return this.#goods.get(goodsId);
  }

  hasGoods(goodsId: number): boolean {
    return this.#goods.has(goodsId);
  }

  /** How many of the goods can still be bought, in words. */
  getLimitStr({ limiteType, limitNum, buyNum = 0 }: Limit): string {
    const period = LIMITS[limiteType];
    return period ? `${period}${limitNum - buyNum}` : '';
  }
}
