import { cashText } from '#data/bag/cashPrice';
import type { InvestVO } from '#proto';
import { RewardState } from '#ui/rewards/RewardState';
import type { FundModule } from '../FundModule';
import { FUNDS, firstInSight, TIAN_DAO_FUND } from '../funds';
import { FundItem } from './FundItem';
import { FundUI } from './ui/FundUI';

/** A fund's price and its ladder of goals. */
export class Fund extends FundUI {
  constructor(private readonly module: FundModule) {
    super();
    this.list.cell = FundItem;
    this.list.follow(({ vo }) => `${vo.typeId},${vo.condition}`, {
      top: rows => firstInSight(rows.flatMap(row => row?.vo ?? [])),
    });
    this.list.onButton(
      row => row.item.btn_claim,
      () => module.claim(),
    );
    this.list.onButton(
      row => row.itembox,
      ({ vo, isBought }) => isBought && vo.rechangeState === RewardState.CLAIMABLE && module.claim(),
    );
  }

  showFund(id: number, { consume, progress, state, list: goals }: InvestVO): void {
    const isBought = state !== 0;
    this.list.array = goals.map((vo, place) => ({
      vo,
      label: FUNDS.get(id)?.label(vo.condition) ?? '',
      isReached: progress >= vo.condition,
      isBought,
      isFirst: place === 0,
      isLast: place === goals.length - 1,
    }));
    this.fontRmb.text = isBought ? '' : cashText(consume);
    this.btnBuy.clickHandler = () => this.module.buy(id, consume);
    this.btnBuy.visible = !isBought;
    this.imgHasBuy.visible = isBought;
    this.imgTop.skin = `res/ui/fund/${id}.png`;
    this.imgChar.skin = `fund/char${id}.png`;
    this.imgTotal.visible = id === TIAN_DAO_FUND;
    this.lblTotal.text = `当前已感悟${progress}次`;
  }
}
