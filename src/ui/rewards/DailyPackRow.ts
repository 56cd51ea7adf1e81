import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { cashText } from '#data/bag/cashPrice';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { data, layoutOf } from '#engine';
import type { ZaoHuaPackVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Price } from '#ui/controls/PriceButton';
import { PackRow } from './PackRow';

/** A pack as the raffles sell them: so many a day, or with a quota of 0 any number. */
export type DailyPack = ZaoHuaPackVO;

export const PackType = { FREE: 1, CASH: 2, DIAMONDS: 3 } as const;

const isOnSale = ({ num, quota }: DailyPack) => !quota || num < quota;

export function priceOfPack({ type, rmb }: Pick<DailyPack, 'type' | 'rmb'>): Price {
  if (type === PackType.CASH) return { label: ConvertUtil.guoJiMoney(cashText(rmb)) };
  return type === PackType.DIAMONDS ? Price.money(rmb) : { ...Price.free, label: '免 费' };
}

/** A new list: the free ones, the others that are on sale, those that are sold out. */
export function dailyPacksInOrder(packs: readonly DailyPack[]): DailyPack[] {
  const rankOf = (pack: DailyPack) => (isOnSale(pack) ? Number(pack.type !== PackType.FREE) : 2);
  return [...packs].sort((a, b) => rankOf(a) - rankOf(b));
}

/** One for money goes the road of all purchases; any other is asked for by `take`, if the diamonds suffice. */
export function buyDailyPack({ id, type, rmb }: DailyPack, rechargeType: number, take: (id: number) => void): void {
  if (type === PackType.CASH) DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, rechargeType, id, rmb);
  else if (type !== PackType.DIAMONDS || MoneyUtil.moneyEnough(MoneyType.diamonds, rmb)) take(id);
}

/** Such a pack in a list. Without one the row is blank. */
export class DailyPackRow extends layoutOf(PackRow)({ width: 680 }, data<DailyPack | undefined>()) {
  protected override onData(): void {
    const pack = this.dataSource;
    this.alpha = pack ? 1 : 0;
    this.mouseEnabled = !!pack;
    if (!pack) return;
    const left = pack.quota - pack.num;
    this.showPack({
      title: pack.name,
      rewards: ItemConfig.getInstance().getItemVoByPropsVOs(pack.reward),
      price: priceOfPack(pack),
      limit: left > 0 ? `每日限购${left}` : '',
      isSoldOut: !isOnSale(pack),
    });
  }
}
