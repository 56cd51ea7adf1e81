import { notice1 } from '#core/globals';
import type { PackSelect_C, PackSelectFree_C, PropsVO, SelectPackMain_C, SelectPackVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { inSaleOrder } from '../offer/packRules';
import { choiceIn, OptionalGiftChose } from './view/OptionalGiftChose';
import { OptionalGiftPanel } from './view/OptionalGiftPanel';

/** Packs with slots that the player fills himself. The server keeps his choice, and a purchase brings it. */
export class OptionalGiftModule extends OfferModule<TabFrame4> {
  mainMesg: SelectPackMain_C | undefined;
  page: OptionalGiftPanel | undefined;
  chooser: TabFrame2<OptionalGiftChose> | undefined;

  protected readonly rechargeType = RechargeType.SELECT_PACK;
  /** The pack whose slots were last being filled. */
  #chosenFor: SelectPackVO | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.PackSelectFree_C, this.onPackSelectFree_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/optionalGift.json', 'proto/SelectPack.proto'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_OPTIONAL_GIFT, FunctionUIConst.UI_OPTIONAL_GIFT);
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    this.moduleUI = new TabFrame4();
    this.moduleUI.imgTitle.skin = 'optionalGift/img_title1.png';
    this.page = new OptionalGiftPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.SelectPackMain_C, this.onSelectPackMain_C);
    this.addSocketListener(Cmd.PackSelect_C, this.onPackSelect_C);
    super.onOpen();
  }

  protected override onClose(): void {
    this.chooser?.removeSelf();
  }

  ask(): void {
    this.askFor({}, Cmd.SelectPackMain_S);
  }

  /** Buys or claims a pack, once all its slots are filled. */
  take({ id, rmb, grids }: SelectPackVO): void {
    if (!grids.every(choiceIn)) notice1('暂未选择购买商品');
    else if (rmb) this.buy(id, rmb);
    else this.sendOnce({ id }, Cmd.PackSelectFree_S, Cmd.PackSelectFree_C);
  }

  choose(pack: SelectPackVO): void {
    this.#chosenFor = pack;
    this.chooser ??= this.#makeChooser();
    this.parentLayer.addChild(this.chooser).panelView.showSlots(pack.grids, this.mainMesg!.list);
  }

  protected onBought(id: number): void {
    const pack = this.#packOf(id);
    this.ask();
    if (pack) showRewards([...pack.reward, ...pack.grids.flatMap(slot => choiceIn(slot) ?? [])]);
  }

  private onSelectPackMain_C(offer: SelectPackMain_C): void {
    this.mainMesg = offer;
    const page = this.moduleUI!.boxUI.addChild(this.page!);
    page.list.array = inSaleOrder(offer.packs);
    page.txt_time.countDown(offer.time);
  }

  private onPackSelect_C({ id, grids }: PackSelect_C): void {
    const pack = this.#packOf(id);
    if (!pack || id !== this.#chosenFor?.id) return;
    pack.grids = grids;
    this.page!.list.refresh();
  }

  private onPackSelectFree_C({ reward }: PackSelectFree_C): void {
    showRewards(reward);
    this.ask();
  }

  #makeChooser(): TabFrame2<OptionalGiftChose> {
    const frame = new TabFrame2({ titleSkin: 'optionalGift/img_title2.png', panelView: new OptionalGiftChose() });
    frame.panelView.on('SubmitSelect', this, this.#store).on('CancelSelect', frame, frame.removeSelf);
    return frame;
  }

  #store(choices: readonly PropsVO[]): void {
    const { id, grids: slots } = this.#chosenFor!;
    const grids = choices.map(({ templateId, count }, place) => ({
      grid: slots[place]!.grid,
      reward: { templateId, count, needNum: count },
    }));
    this.chooser!.removeSelf();
    this.sendSocketMessage({ id, grids }, Cmd.PackSelect_S);
  }

  #packOf(id: number): SelectPackVO | undefined {
    return this.mainMesg?.packs.find(pack => pack.id === id);
  }
}
