import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import type { RuneMainVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { RuneConfig } from '../RuneConfig';
import type { RuneModule } from '../RuneModule';
import type { RuneItemUI } from './ui/RunePanelUI';

const INLAID = { fromType: 97, showTip: false, showNum: false };

/** Drives one slot of the ring: locked with its price, empty, or with a rune in it. */
export class RuneSlot {
  readonly #question = new SingleAlert();

  constructor(
    readonly view: RuneItemUI,
    readonly slot: number,
    private readonly module: RuneModule,
  ) {
    view.item.bgVisible = false;
    view.on('leave', this.#question, this.#question.close);
  }

  show(rune: RuneMainVO | undefined): void {
    const config = RuneConfig.getInstance();
    const { item, lock, btnAdd, cost } = this.view;
    const isLocked = !rune && !config.unlockGrid.includes(this.slot);
    item.showItem(rune && config.itemOf(rune), INLAID);
    item.visible = !!rune;
    btnAdd.visible = !rune && !isLocked;
    lock.visible = cost.visible = isLocked;
    if (isLocked) cost.showCost(ClientConst.DIAMOND, config.priceOf(this.slot));
  }

  flash(): void {
    const { view } = this;
    UIEffectManager.addUIEff('res/animation/TianFuActiveEff.json', view, 1, { x: view.width / 2, y: view.height / 2 });
  }

  offerUnlock(): void {
    const price = RuneConfig.getInstance().priceOf(this.slot);
    this.#question.close();
    if (!MoneyUtil.moneyEnough(MoneyType.diamonds, price)) return;
    const yesHandler = () => this.module.onRuneOpenGrid_S(this.slot) && this.flash();
    this.#question.show(`是否花费${price}元宝解锁?`, { yesHandler });
  }
}
