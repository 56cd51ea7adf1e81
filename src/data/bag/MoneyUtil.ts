import { catalogText, notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { DisplayNode } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BagData } from './BagData';
import { MallConfig } from './MallConfig';
import { isDiamonds, MoneyType } from './MoneyType';
import { Shortfall } from './Shortfall';

/** A purchase, as the analytics report it. */
export interface Purchase {
  storeName: string;
  costName: string;
  costNum: number;
  productName: string;
}

/** The cell of the map in which a token bursts, and who is told when it has arrived. */
export interface TokenLanding {
  readonly x: number;
  readonly y: number;
  onEnd(): void;
}

/** What the dig button shows of a dig. */
export interface DigButton extends DisplayNode {
  playFight(): void;
  /** A token flies to a point, in the button's own pixels. */
  onFlyLingPai(dx?: number, dy?: number, landing?: TokenLanding): void;
}

type ByType<Value> = Readonly<Record<number, Value | undefined>>;

const AMOUNTS: ByType<(tempId: number) => number> = {
  [MoneyType.coins]: () => GameData.roleVO.coins,
  [MoneyType.diamonds]: () => GameData.roleVO.diamonds,
  [MoneyType.diamondFill]: () => GameData.roleVO.diamondFill,
  [MoneyType.honor]: () => MallConfig.honor,
  [MoneyType.contribution]: () => GameData.roleVO.contribution,
  [MoneyType.props]: tempId => BagData.getInstance().getItemTotalNumByTempId(tempId),
};

const NAMES: ByType<(tempId: number) => string> = {
  [MoneyType.coins]: () => catalogText(8000001),
  [MoneyType.diamonds]: () => catalogText(8000002),
  [MoneyType.diamondFill]: () => catalogText(8000002),
  [MoneyType.props]: tempId => BagData.getInstance().getBagItemVOBytemplateId(tempId)?.name ?? '',
  [MoneyType.honor]: () => '荣誉',
  [MoneyType.contribution]: () => '帮派贡献',
};

/** What the player reads when he has too little. */
const SHORTAGES: ByType<number> = {
  [MoneyType.coins]: 8000099,
  [MoneyType.diamonds]: 8000097,
  [MoneyType.diamondFill]: 8000098,
  [MoneyType.honor]: 8000166,
  [MoneyType.contribution]: 8000167,
  [MoneyType.props]: 8000169,
};

/** What windows with a price need: icons and names of currencies, what the player owns, and a hint when it is too little. */
export class MoneyUtil {
  /** The figure of the mount on the main screen, once there is one. */
  static horseUI: DisplayNode | undefined;
  /** Where experience, qi-blood and gold fly to there, and its dig button. */
  static expBar: DisplayNode | undefined;
  static qixueBar: DisplayNode | undefined;
  static iconGold: DisplayNode | undefined;
  static btnDig: DigButton | undefined;

  /** Icons by `MoneyType`, and by the numbers of a few other rewards. */
  static readonly moneyRes: ByType<string> = {
    1: 'common/img_iconGold.png',
    2: 'common/img_iconStone.png',
    3: 'common/img_iconStone.png',
    4: 'common/img_exploit.png',
    5: 'common/img_honor.png',
    6: 'common/img_contribution.png',
    7: 'common/img_iconIngot.png',
    9: 'common/img_xw.png',
    10: 'common/img_exp.png',
    99: 'common/img_iconGold.png',
  };

  /** The item that stands for a currency. */
  static readonly getTempId: ByType<number> = {
    [MoneyType.coins]: ClientConst.COIN,
    [MoneyType.diamonds]: ClientConst.DIAMOND_BIND,
    [MoneyType.diamondFill]: ClientConst.DIAMOND,
    [MoneyType.contribution]: ClientConst.CONTRIBUTION,
    [MoneyType.honor]: ClientConst.HORNOR,
  };

  /** In what gift bags are paid, by their own numbers for currencies. */
  static readonly giftMoneyToCom: ByType<number> = {
    2: MoneyType.coins,
    4: MoneyType.diamondFill,
    6: MoneyType.diamonds,
  };

  /** The skeletons of the roles that may be created, by sex and job. */
  static readonly roleResUrl: Readonly<Record<string, string | undefined>> = {
    '0_1': 'jianxain',
    '0_2': 'xiuluonv',
    '0_3': 'longzunv',
    '1_1': 'jianxiangnan',
    '1_2': 'xiuluonan',
    '1_3': 'longzunan',
  };

  /** The last purchase that was asked for. */
  static lastBuy: Partial<Purchase> = {};

  static getMoneyUrl(type: number, tempId = 0): string {
    const icon = MoneyUtil.moneyRes[type];
    if (icon) return icon;
    const item = ItemConfig.getInstance().getItemByTemplateId(tempId);
    return item.bigType ? `res/icon/big/${item.icon}.png` : '';
  }

  static imgMoneyHtml(type: number = MoneyType.diamonds): string {
    return HtmlUtil.img(MoneyUtil.moneyRes[type] ?? '');
  }

  static getMyMoney(type: number, tempId = 0): number {
    return AMOUNTS[type]?.(tempId) ?? 0;
  }

  static getMoneyName(type: number, tempId = 0): string {
    return NAMES[type]?.(tempId) ?? '';
  }

  static getMoneyNumStr(type: number, amount: number): string {
    return isDiamonds(type) ? ConvertUtil.tranStone(amount) : ConvertUtil.tranGold(amount);
  }

  static getNoMoneyNotice(type: number): string {
    const text = SHORTAGES[type];
    return text ? catalogText(text) : '';
  }

  /** Whether the player can pay. With `showHint` he is shown how to get what is missing. */
  static moneyEnough(type: number, amount: number, showHint = true, tempId = 0): boolean {
    const isEnough = MoneyUtil.getMyMoney(type, tempId) >= amount;
    if (!isEnough && showHint) MoneyUtil.#hint(type, tempId || MoneyUtil.getTempId[type]);
    return isEnough;
  }

  /** A player's name with his server, when there is one. */
  static getNickName(serverId: number, name: string): string {
    return serverId > 0 ? `${ClientConst.ServerFix}${serverId}.${name}` : name;
  }

  static getRoleSkeletonUrl(sex: number, job: number): string {
    return `login/res/createRole1/${MoneyUtil.roleResUrl[`${sex === 1 ? 1 : 0}_${job}`]}.sk`;
  }

  static get myRoleSkeletonUrl(): string {
    return MoneyUtil.getRoleSkeletonUrl(GameData.roleVO.sex, GameData.roleVO.job);
  }

  static #hint(type: number, tempId: number | undefined): void {
    if (isDiamonds(type)) DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
    else if (tempId) Shortfall.showSource(tempId);
    else notice1(MoneyUtil.getNoMoneyNotice(type));
  }
}
