import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { timers } from '#engine';
import { Cmd } from '#tables/Cmd';
import { TimeLimitPackType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaoJiaConfig } from '../BaoJiaConfig';
import type { BaoJiaModule } from '../BaoJiaModule';
import { BaoJiaRateItem } from './BaoJiaRateItem';
import { BaoJiaLevelUpUI } from './ui/BaoJiaLevelUpUI';

const PREVIEW_MS = 400;
/** The list is filled row by row, and read column by column. */
const READING_ORDER = [0, 5, 1, 6, 2, 7, 3, 8, 4, 9];

/** Raises the hammer's level with some items, and shows beforehand what that does to the chances of the qualities. */
export class BaoJiaComprehendPanel extends BaoJiaLevelUpUI {
  readonly #item = Number(BaoJiaConfig.getInstance().baseObj.qualityProp);
  /** How many were held when the slider was last set. */
  #held = 0;

  constructor(private readonly module: BaoJiaModule) {
    super();
    const { hs } = this;
    const item = ItemConfig.getInstance().itemVO(this.#item);
    this.item.showItem(item);
    this.txtName.text = item?.name ?? '';
    this.txtPropDes.text = item?.describe ?? '';
    ItemConfig.colorName(this.txtName, item?.quality ?? 0);
    this.listColor.cell = BaoJiaRateItem;
    hs.changeHandler = count => this.#showCount(count);
    this.btnDel.clickHandler = () => (hs.value -= 1);
    this.btnAdd.clickHandler = () => (hs.value = Math.min(hs.value + 1, hs.max));
    this.btnUse.clickHandler = () => this.#use();
    this.on('leave', this, this.#leave);
  }

  previewOdds(): void {
    this.listColor.array = READING_ORDER.flatMap(index => BaoJiaConfig.getInstance().msg?.wxList[index] ?? []);
  }

  showEff(): void {
    this.listColor.array.forEach((_, index) => {
      (this.listColor.cellAt(index) as BaoJiaRateItem | undefined)?.showEff();
    });
  }

  protected override onData(): void {
    this.txt_ts.text = `已提升:${this.dataSource?.wx ?? 0}`;
    this.previewOdds();
    this.#offerAll();
    DispatchManager.addEventListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.#followBag, this);
  }

  get #owned(): number {
    return BagData.getInstance().getItemTotalNumByTempId(this.#item);
  }

  #offerAll(): void {
    this.#held = this.#owned;
    this.hs.max = Math.max(this.#held, 1);
    this.hs.value = this.hs.max;
  }

  /** Other things come and go in the bag all the time; they leave the player's choice alone. */
  #followBag(): void {
    if (this.#owned !== this.#held) this.#offerAll();
  }

  #showCount(count: number): void {
    if (count < 1) {
      this.hs.value = 1;
      return;
    }
    this.lblUseNum.text = `使用次数：${count}`;
    this.cost.showCost(this.#item, count);
    if (this.dataSource && !timers.has(this, this.#preview)) timers.once(PREVIEW_MS, this, this.#preview);
  }

  #preview(): void {
    this.module.askFor({ wx: this.dataSource!.wx + this.hs.value }, Cmd.BaojiaWxOdds_S);
  }

  #use(): void {
    // After the reply the slider stands at all that is left.
    if (this.cost.enough) this.module.payOnce({ num: this.hs.value }, Cmd.BaojiaWx_S, Cmd.BaojiaWx_C);
    else Shortfall.offer(this.#item, { gift: TimeLimitPackType.DUAN_CUI });
  }

  #leave(): void {
    timers.clear(this, this.#preview);
    DispatchManager.removeEventListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.#followBag, this);
  }
}
