/*
 * Shows one talent in a small box: its effect, and, while it is not active, its odds and costs.
 * Each `showInfo` stores the talent, notes the time of arrival and redraws the whole box. A click
 * then works on the stored talent. It either sends the player to a source for the first cost he is
 * short of, or hands the talent's `uid` to the module.
 */
import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { DOUBLE_TAP_MS, type Label } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { TimeLimitPackType } from '#tables/Enumerations';
import { showItemIcon } from '#ui/items/showItemIcon';
import { Arrivals } from '#ui/layers/Arrivals';
import { type Cost, costsOf, isShort, type TalentRow, TianFuConfig } from '../TianFuConfig';
import type { TianFuModule } from '../TianFuModule';
import { TianFuTipBoxUI } from './ui/TianFuTipBoxUI';

const { GREEN, RED, COIN } = ClientConst;
/**
 * Odds count in hundredths of a percent, so 10,000 / 100 gives 100%.
 */
const CERTAIN = 10_000;
/** All but the costs and the odds. */
const BARE_HEIGHT = 190;
const ODDS_HEIGHT = 46;

const percent = (odds: number) => `${NumberUtil.reservedDecimal(odds / 100, 2)}%`;

function oddsText({ showOdds }: TalentRow): string {
  const { oddsUp } = TianFuConfig.getInstance().baseObj;
  const bonus = GameData.roleVO.monthPrivilege && oddsUp ? HtmlUtil.font(`+${percent(oddsUp)}`, GREEN, 23) : '';
  // A `showOdds` that is missing, zero or not a number counts as certain. The bonus is HTML and
  // stands beside the odds, not added to them.
  return `成功率:${percent(Number(showOdds) || CERTAIN)}${bonus}`;
}

/** There is room for an item and one currency. */
function shownCosts(talent: TalentRow): [item: Cost | undefined, currency: Cost | undefined] {
  // `qx` goes before coins, which get the second row only without it.
  const { item, qx, coins } = costsOf(talent);
  return [item, qx ?? coins];
}

function writeCost(label: Label, cost: Cost, format: (amount: number) => string): void {
  label.text = `${format(cost.held)}/${format(cost.needed)}`;
  label.color = isShort(cost) ? RED : GREEN;
}

/** What a talent gives and costs, with the button that activates it. */
export class TianFuTipBox extends TianFuTipBoxUI {
  #talent: TalentRow | undefined;

  constructor(private readonly module: TianFuModule) {
    super();
    this.btn_jh.on('click', this, this.#activate);
  }

  /** It comes up over the talent, for which the second tap of a double one is still meant. */
  get isUnseen(): boolean {
    return Arrivals.isNew(this, DOUBLE_TAP_MS);
  }

  showInfo(talent: TalentRow): void {
    Arrivals.note(this);
    const config = TianFuConfig.getInstance();
    const isActive = config.isActive(talent);
    const isReached = GameData.roleVO.stage >= talent.hLevel;
    this.#talent = talent;
    this.txt_attr.text = talent.effectText;
    this.txt_attr.color = isActive ? GREEN : RED;
    this.txt_cgl.text = isActive ? '' : oddsText(talent);
    this.yjh.visible = isActive;
    this.txt_tip.visible = !isActive && !isReached;
    this.btn_jh.visible = !isActive && isReached;
    this.btn_jh.disabled = !isReached || !config.checkKey(talent.talentType, talent.talentId);
    this.#showCosts(isActive ? [] : shownCosts(talent));
    // The costs are set first because their height is read here. With both rows they take 44 + 4 +
    // 44 = 92, so the box is 190 + 92 + 46 = 328 high.
    this.height = BARE_HEIGHT + (isActive ? 0 : this.boxCosts.height + ODDS_HEIGHT);
  }

  #showCosts([item, currency]: readonly (Cost | undefined)[]): void {
    this.box1.visible = !!item;
    this.box2.visible = !!currency;
    if (item) {
      showItemIcon(this.icon1, ItemConfig.getInstance().itemVO(item.tempId));
      writeCost(this.txt_val1, item, String);
    }
    if (!currency) return;
    // One icon serves all currencies, so coins also clear a tooltip that an earlier talent may
    // have left on it.
    if (currency.tempId === COIN) Object.assign(this.icon2, { skin: 'common/img_iconGold.png', tooltip: null });
    else showItemIcon(this.icon2, ItemConfig.getInstance().itemVO(currency.tempId));
    writeCost(this.txt_val2, currency, ConvertUtil.tranWanAndYi);
  }

  /**
   * Ignores a tap that comes too soon after `showInfo`. The item is checked before the currency,
   * and no request goes out while either is short.
   */
  #activate(): void {
    if (!this.#talent || this.isUnseen) return;
    const short = shownCosts(this.#talent).find(isShort);
    if (short) {
      Shortfall.offerGift(TimeLimitPackType.TIAN_FU);
      Shortfall.showSource(short.tempId);
    } else this.module.onUserTalentActivate_S(this.#talent.uid);
  }
}
