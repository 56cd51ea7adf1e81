import { HtmlUtil } from '#core/text/HtmlUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { cashPrice, cashText } from '#data/bag/cashPrice';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { PrivilegeCardConfig as Card, type PrivilegeCardRow } from '#data/offers/PrivilegeCardConfig';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { RewardState } from '#ui/rewards/RewardState';
import type { MonthCardModule } from '../MonthCardModule';
import { MonthCard2UI } from './ui/MonthCard2UI';

const PAGES = [1, 2, 3];
const LIFE_PAGE = 3;
const RED_IDS = [1400031, 1400032, 140004];
/** Where the card's benefits and its button end, from below. */
const CARD_END = { aboveBundle: 216, alone: 30 };
const DIMMED = 0x909090;
const BESIDE_BUTTON = 200;

const { LOCKED: UNBOUGHT, CLAIMABLE, CLAIMED } = RewardState;

const rowOf = (type: number) => Card.getInstance().cardDic.get(type);
const rowOn = (page: number) => rowOf(Card.getInstance().indexDic.get(page) ?? 0);

function benefitsOf({ text2, openRew, everydayRew }: PrivilegeCardRow): string {
  const items = [openRew, everydayRew].flatMap(list => ItemConfig.getInstance().getItemVoList(list) ?? []);
  const names = items.map(({ name, num }) => HtmlUtil.fontColor(`${name}x${num}`, '#fff60f'));
  return StringUtil.replace2(text2, names);
}

/** The cards side by side, what the chosen one brings, and the bundle while its sale lasts. */
export class MonthCard2 extends MonthCard2UI {
  page = GameData.roleVO.monthPrivilege ? 2 : 1;
  readonly #boxes = [this.box1, this.box2, this.box3];
  /** The player has just opened the window, and has chosen no card yet. */
  #isFresh = true;

  constructor(module: MonthCardModule) {
    super();
    this.#boxes.forEach((box, place) => {
      box.imgCard.skin = `monthCard2/img_card${place + 1}.png`;
      box.on('click', this, () => this.#choose(place + 1));
      RedPointUtil.regUI(RED_IDS[place]!, box.imgCard);
    });
    this.btnBuy.clickHandler = () => module.onBuy(rowOn(this.page)!);
    this.btnBuyAll.clickHandler = () => module.onBuyAll();
    this.txt_time.format = seconds => `秒杀剩余时间：${TimeUtil.getTime9(seconds)}`;
    this.txt_time.endText = '';
    this.txt_time.endHandler = () => this.#showSale();
    this.on('leave', this, () => (this.#isFresh = true));
    this.#priceBundle();
  }

  /** With `choose` it turns to the page that matters most. */
  showInfo(choose = this.#isFresh): void {
    if (choose) this.#isFresh = false;
    if (!rowOf(Card.MONTH)?.vo) this.box1.removeSelf();
    else if (!this.box1.parent) this.cards.addChildAt(this.box1, 0);
    const wanted = [...(choose ? this.#urgentPages : []), this.page, ...PAGES];
    this.showPage(wanted.find(page => this.#hasCard(page)) ?? this.page);
  }

  showPage(page: number): void {
    const row = this.#hasCard(page) ? rowOn(page) : undefined;
    this.page = page;
    for (const [place, box] of this.#boxes.entries()) {
      box.imgSelect.visible = place + 1 === page;
      box.imgCard.tint = box.imgSelect.visible ? 0xffffff : DIMMED;
    }
    this.imgTitle.skin = `monthCard2/img_t${page === LIFE_PAGE ? 2 : 1}.png`;
    this.boxCard.visible = !!row;
    if (row) this.#showCard(row);
    this.#showSale();
  }

  /** Those with a reward to claim, then those of the privileges that the role lacks. */
  get #urgentPages(): number[] {
    const { monthPrivilege, godPrivilege } = GameData.roleVO;
    const lit = PAGES.filter(page => RedPointUtil.hasRedId(RED_IDS[page - 1]!));
    return [...lit, ...(monthPrivilege ? [] : [1, 2]), ...(godPrivilege ? [] : [LIFE_PAGE])];
  }

  #choose(page: number): void {
    if (!this.#hasCard(page)) return;
    this.#isFresh = false;
    this.showPage(page);
  }

  #hasCard(page: number): boolean {
    return !!this.#boxes[page - 1]?.parent && !!rowOn(page)?.vo;
  }

  #showCard(row: PrivilegeCardRow): void {
    const { state, remainDay } = row.vo!;
    const isClaimed = state >= CLAIMED;
    const isRenewable = isClaimed && row.type === Card.MONTH;
    this.txt_desc.text = benefitsOf(row);
    this.txt_days.text = state !== UNBOUGHT && remainDay > 0 ? `剩余：${remainDay}天` : '';
    this.fontPrice.text = state === UNBOUGHT ? cashText(row.rmb) : '';
    this.btnBuy.label = isRenewable ? '续 费' : state === CLAIMABLE ? '领 取' : '';
    this.btnBuy.visible = !isClaimed || isRenewable;
    RedPointUtil.showRedOn(this.btnBuy, state === CLAIMABLE);
    this.imgGot.visible = isClaimed;
    this.imgGot.centerX = isRenewable ? BESIDE_BUTTON : 0;
  }

  #showSale(): void {
    this.txt_time.countTo(rowOf(Card.QL_LT)?.vo?.showTime ?? 0);
    this.boxBundle.visible = this.txt_time.secondsLeft > 0;
    this.boxCard.bottom = this.boxBundle.visible ? CARD_END.aboveBundle : CARD_END.alone;
  }

  #priceBundle(): void {
    const priceOf = (type: number) => rowOf(type)?.rmb ?? 0;
    this.txt_price1.text = cashText(priceOf(Card.QIANLONG2));
    this.txt_price2.text = cashText(priceOf(Card.LIFE));
    this.txt_listPrice.text = `原价:${cashPrice(priceOf(Card.QIANLONG2) + priceOf(Card.LIFE))}`;
    this.btnBuyAll.label = cashText(priceOf(Card.QL_LT));
  }
}
