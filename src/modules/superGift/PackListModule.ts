import { TimeUtil } from '#core/text/TimeUtil';
import type { ValuePackFree_C } from '#proto';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { inSaleOrder } from '../offer/packRules';
import { SuperGift } from './view/SuperGift';
import type { DailyPack } from './view/ui/SuperGiftItemUI';

/** A list of packs with daily quotas, some of which are free. */
export abstract class PackListModule<Pack extends DailyPack> extends OfferModule<TabFrame4> {
  page: SuperGift | undefined;

  /** The packs in the order of the list, and when they begin anew, in seconds. */
  protected mainMesg: { readonly packs: readonly Pack[]; readonly endTime: number } | undefined;

  /** The number of its title and its banner. */
  protected abstract readonly art: number;

  protected abstract claimFree(id: number): void;

  /** Hook: those of the packs that the page lists now. */
  protected listed(packs: readonly Pack[]): readonly Pack[] {
    return packs;
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    this.moduleUI = new TabFrame4();
    this.moduleUI.imgTitle.skin = `superGift/img_title${this.art}.png`;
    this.page = new SuperGift(({ id, rmb }) => (rmb ? this.buy(id, rmb) : this.claimFree(id)));
    this.page.banner.skin = `res/ui/superGift/banner${this.art}.png`;
  }

  protected onBought(id: number): void {
    showRewards(this.mainMesg?.packs.find(pack => pack.id === id)?.reward);
  }

  protected onMain({ packs, time }: { readonly packs: readonly Pack[]; readonly time: number }): void {
    this.mainMesg = { packs: inSaleOrder(packs), endTime: TimeUtil.getMilliseconds() / 1000 + time };
    this.showPage();
  }

  protected onFree({ reward }: Pick<ValuePackFree_C, 'reward'>): void {
    this.ask();
    showRewards(reward);
  }

  protected showPage(): void {
    if (!this.mainMesg) return;
    const { packs, endTime } = this.mainMesg;
    this.moduleUI!.boxUI.addChild(this.page!).dataSource = { packs: this.listed(packs), endTime };
  }
}
