import { TimeUtil } from '#core/text/TimeUtil';
import { cashPrice, cashText } from '#data/bag/cashPrice';
import type { SpecialOfferGiftVO } from '#proto';
import { LayerManager } from '#ui/layers/LayerManager';
import type { TeHuiGiftModule } from '../TeHuiGiftModule';
import { TeHuiItem } from './TeHuiItem';
import { TeHuiTipPanel } from './TeHuiTipPanel';
import { TeHuiGiftUI } from './ui/TeHuiGiftUI';

/** Where the list ends, from below. */
const LIST_END = { aboveBundle: 140, alone: 30 };

/** The packs of the special offer and, until one of them is bought, the price of them all. */
export class TeHuiGift extends TeHuiGiftUI {
  prompt: TeHuiTipPanel | undefined;

  /** The entry that buys everything, while it is offered. */
  #bundle: SpecialOfferGiftVO | undefined;

  constructor(private readonly module: TeHuiGiftModule) {
    super();
    this.list.cell = TeHuiItem;
    this.list.hold(({ awardId }) => awardId);
    this.list.onButton(
      row => row.btn_buy,
      entry => this.#buyOne(entry),
    );
    this.btn_all.clickHandler = () => this.#bundle && this.#buy(this.#bundle);
    this.txt_time.format = seconds => `剩余时间:${TimeUtil.getTime9(seconds)}`;
    this.txt_time.endText = '活动已结束';
    this.on('enter', this, this.#enter).on('leave', this, () => this.prompt?.removeSelf());
  }

  protected override onData(): void {
    const { time, list: entries } = this.dataSource;
    const rows = entries.filter(({ isPack }) => isPack !== 1);
    const isUntouched = !entries.some(({ isBuy }) => isBuy === 1);
    this.#bundle = isUntouched ? entries.find(({ isPack }) => isPack === 1) : undefined;
    if (!this.#bundle) this.prompt?.removeSelf();
    this.txt_time.countTo(time);
    this.list.array = rows.sort((a, b) => a.isBuy - b.isBuy);
    this.list.bottom = this.#bundle ? LIST_END.aboveBundle : LIST_END.alone;
    this.boxAll.visible = !!this.#bundle;
    this.txt_listPrice.text = `原价:${cashPrice(rows.reduce((sum, { rmb }) => sum + rmb, 0))}`;
    this.btn_all.label = cashText(this.#bundle?.rmb ?? 0);
  }

  /** It may come unasked, and then does not cover what the player is looking at. */
  #enter(): void {
    this.parent?.setChildIndex(this, 0);
  }

  #buyOne(entry: SpecialOfferGiftVO): void {
    if (!this.#bundle) return void this.#buy(entry);
    this.prompt ??= new TeHuiTipPanel(chosen => this.#buy(chosen));
    LayerManager.subPanel.addChild(this.prompt).showInfo(entry, this.#bundle);
  }

  #buy({ awardId, rmb }: SpecialOfferGiftVO): void {
    this.module.buy(awardId, rmb);
  }
}
