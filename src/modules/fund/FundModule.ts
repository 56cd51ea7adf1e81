import type { InvestGet_C, InvestMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { FUNDS, fundOpenedBy } from './funds';
import { Fund } from './view/Fund';

/** Funds: each is bought once, and pays along the goals of one kind of progress. All show in the same window. */
export class FundModule extends OfferModule<TabFrame4> {
  page: Fund | undefined;

  protected readonly rechargeType = RechargeType.INVEST;
  /** The fund that was last asked for. */
  #fundId = 0;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.InvestGet_C, this.onInvestGet_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/fund.json', 'proto/Invest.proto'];
    for (const { ids } of FUNDS.values()) this.addOpenWindowIds(...ids);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame4();
    this.page ??= new Fund(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.InvestMain_C, this.onInvestMain_C);
    this.moduleUI!.imgTitle.skin = `fund/title${this.#fundId}.png`;
    super.onOpen();
  }

  /** The next opening may be for another fund, and nobody must buy this one in its place. */
  protected override onClose(): void {
    this.page!.removeSelf();
  }

  override openWindow(id: number): void {
    this.#fundId = fundOpenedBy(id);
    super.openWindow(id);
  }

  ask(): void {
    this.askFor({ typeId: this.#fundId }, Cmd.InvestMain_S);
  }

  /** The server pays all that is due. */
  claim(): void {
    this.sendOnce({ typeId: this.#fundId }, Cmd.InvestGet_S, Cmd.InvestGet_C);
  }

  protected onBought(id: number): void {
    if (id === this.#fundId) this.ask();
  }

  private onInvestMain_C({ typeId, list: fund }: InvestMain_C): void {
    if (fund && typeId === this.#fundId) this.moduleUI!.boxUI.addChild(this.page!).showFund(typeId, fund);
  }

  private onInvestGet_C({ list }: InvestGet_C): void {
    this.chooseAnew();
    this.ask();
    showRewards(list);
  }
}
