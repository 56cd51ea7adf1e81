import { GameData } from '#data/GameData';
import type { LegionFightGiftVO } from '#proto';
import { ADType, RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { LegionFightModule } from '../LegionFightModule';
import { GiftKind, isSoldOut } from '../warRules';
import { LegionFightGiftItem } from './LegionFightGiftItem';
import { LegionFightGiftPanelUI } from './ui/LegionFightGiftPanelUI';

/** What costs nothing comes first, what is sold out last. */
const orderOf = (gift: LegionFightGiftVO) => (isSoldOut(gift) ? 2 : Number(gift.rmb > 0));

/** The war's daily packs. */
export class LegionFightGiftPanel extends LegionFightGiftPanelUI {
  constructor(private readonly module: LegionFightModule) {
    super();
    this._list.cell = LegionFightGiftItem;
    this._list.hold(({ id }) => id);
    this._list.onButton(
      row => row.btn_buy,
      gift => this.#buy(gift),
    );
  }

  /** What is paid with money counts with its payment. */
  onConfirmed({ id }: { readonly id: number }): void {
    if (this.dataSource?.find(one => one.id === id)?.type !== GiftKind.MONEY) this.onBuyBack({ id });
  }

  onBuyBack({ id }: { readonly id: number }): void {
    const gift = this.dataSource?.find(one => one.id === id);
    if (!gift) return;
    gift.hasBuy++;
    this.onData();
    this.module.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [gift.reward]);
  }

  protected override onData(): void {
    this._list.array = [...this.dataSource].sort((a, b) => orderOf(a) - orderOf(b));
  }

  #buy({ id, type, rmb }: LegionFightGiftVO): void {
    const { module } = this;
    if (type === GiftKind.MONEY) module.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.LEGION_FIGHT, id, rmb]);
    else if (type === GiftKind.VIDEO) module.dispatch(ModuleCommand.PLAY_AD, ADType.AD_LEGION_FIGHT);
    else if (type === GiftKind.DIAMONDS && GameData.roleVO.diamonds < rmb)
      module.dispatch(ModuleCommand.OPEN_RECHARGE_TIPS);
    else module.onLegionFightGiftBuy_S(id);
  }
}
