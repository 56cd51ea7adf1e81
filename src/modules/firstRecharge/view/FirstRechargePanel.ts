import { cashText } from '#data/bag/cashPrice';
import type { FirstRechargeRow } from '#data/progress/FirstRechargeConfig';
import { GuideID } from '#data/progress/GuideID';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RewardState } from '#ui/rewards/RewardState';
import type { FirstRechargeModule } from '../FirstRechargeModule';
import { isBought, isLocked, previewOf, type Tier, tabToShow, tasksUntilHeroes } from '../firstRechargeRules';
import { FirstRechargeDayItem } from './FirstRechargeDayItem';
import { FirstRechargeTab } from './FirstRechargeTab';
import { FirstRechargePanelUI } from './ui/FirstRechargePanelUI';

const FOLDER = 'res/ui/firstRecharge';
const FIRST_TIER = 9100;
const HERO_TIER = 9102;
/** The badge that leads to the wardrobe. */
const WARDROBE_BADGE = 3;
const Preview = { CLOTHES: 1, MOUNT: 2, MOVIES: [3, 4] };
const TABS = { inSight: 4, step: 120 };

/** The tiers of the first recharge: what the chosen one looks like, pays day by day, and costs. */
export class FirstRechargePanel extends FirstRechargePanelUI {
  readonly _param = FunctionUIConst.UI_RECHARGE_FIRST;
  #tiers: readonly Tier[] = [];

  constructor(private readonly module: FirstRechargeModule) {
    super();
    const bar = this.itemPage.scrollBar;
    this.itemPage.cell = FirstRechargeTab;
    this.itemPage.follow(({ vo }) => vo.id, { select: () => tabToShow(this.#tiers) });
    this.itemPage.selectHandler = () => this.#showTier();
    bar.on('change', this, this.#showArrows);
    this.btnLeft.clickHandler = () => bar.scrollTo(0);
    this.btnRight.clickHandler = () => bar.scrollTo(bar.max);
    this.list.cell = FirstRechargeDayItem;
    this.list.onButton(
      row => row.itemBox,
      ({ state, uid }) => state === RewardState.CLAIMABLE && module.claim(uid),
    );
    this.btnSkill.clickHandler = () => void module.playVideo();
    this.iconExtr.on('click', this, this.#openWardrobe);
    GuideID.regiestUI(GuideID.ID64, this.btnSkill);
    this.on('leave', this, () => (this.page.visible = false));
  }

  /** Turns to the tier that is wanted, whatever is chosen. */
  showInfo(tiers: readonly Tier[], wanted?: number): void {
    const tabs = this.itemPage;
    tabs.width = Math.max(0, Math.min(tiers.length, TABS.inSight) * TABS.step - tabs.spaceX);
    this.#tiers = tiers;
    tabs.array = tiers;
    if (wanted !== undefined) {
      tabs.intSelectIndex = tiers.findIndex(({ vo }) => vo.id === wanted);
      tabs.reveal(tabs.selectedIndex);
    }
    this.#showArrows();
    this.#showTier();
  }

  #showTier(): void {
    const tier = this.itemPage.selectedItem;
    this.page.visible = !!tier;
    if (!tier) return;
    const { row, vo } = tier;
    this.btnSkill.visible = !!row.videoResId;
    this.boxTask.visible = vo.id === HERO_TIER;
    this.taskNum.text = `${isBought(tier) ? 0 : tasksUntilHeroes()}`;
    this.iconExtr.skin = row.ext ? `firstRecharge/img_extr${row.ext}.png` : '';
    this.iconExtr.mouseEnabled = Number(row.ext) === WARDROBE_BADGE;
    this.list.array = vo.reward;
    this.#showWords(vo.id);
    this.#showPreview(row);
    this.#showPrice(tier);
  }

  #showWords(id: number): void {
    this.imgTitle.skin = `${FOLDER}/img_title${id}.png`;
    this.imgSubtitle.skin = `${FOLDER}/img_min${id}.png`;
    this.imgRight.skin = `${FOLDER}/img_right${id}.png`;
    this.img_desc.skin = `${FOLDER}/img_char${id}.png`;
    this.char2.skin = `${FOLDER}/img_char2_${id}.png`;
    this.bgTitle.visible = id === FIRST_TIER;
  }

  #showPreview(row: FirstRechargeRow): void {
    const { id, kind } = previewOf(row);
    const { figure, movie } = this;
    const isMount = kind === Preview.MOUNT;
    figure.updateLogo({ clothesId: kind === Preview.CLOTHES ? id : 0, horseId: isMount ? id : 0 });
    figure.pose = isMount ? BodyAnimator.RIDE_STAND : BodyAnimator.STAND;
    figure.bodyScale = isMount ? 0.6 : 1;
    figure.startPlay();
    movie.source = Preview.MOVIES.includes(kind) ? `${FOLDER}/first_${kind}_${id}.json` : '';
    if (movie.source) movie.play();
  }

  #showPrice(tier: Tier): void {
    const { id, rmb } = tier.vo;
    this.imgBought.visible = isBought(tier);
    this.imgBuyPre.visible = !isBought(tier) && isLocked(tier, this.#tiers);
    this.btn_buy.visible = this.txt_money.visible = !this.imgBought.visible && !this.imgBuyPre.visible;
    this.txt_money.text = cashText(rmb);
    this.btn_buy.clickHandler = () => this.module.buy(id, rmb);
  }

  #showArrows(): void {
    const { value, max } = this.itemPage.scrollBar;
    this.btnLeft.visible = value > 0;
    this.btnRight.visible = value < max;
  }

  #openWardrobe(): void {
    this.removeSelf();
    TextLinkParser.openWin(`${FunctionUIConst.UI_CLOTH_BODY}`);
  }
}
