import type { PackVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { PackListModule } from './PackListModule';

/** The value packs, on four tabs. */
export class SuperGiftModule extends PackListModule<PackVO> {
  protected readonly rechargeType = RechargeType.VALUE_PACK;
  protected readonly art = 1;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.ValuePackFree_C, this.onFree);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/superGift.json', 'proto/ValuePack.proto'];
    this.tabLabelDatas = [1, 2, 3, 4].map(index => ({
      uiId: FunctionUIConst.UI_SUPER_GIFT + index - 1,
      funcId: FunctionConst.FUNCTION_SUPER_GIFT,
      index,
      labelSkin: `superGift/tab${index}.png`,
      isSelect: index === 1,
    }));
  }

  protected override onActive(): void {
    super.onActive();
    this.moduleUI!.btnTab.space = 8;
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.ValuePackMain_C, this.onMain);
    super.onOpen();
  }

  protected override onClose(): void {
    this.moduleUI!.btnTab.intSelectIndex = -1;
  }

  protected override onChangeUI(): void {
    if (!this.moduleUI) return void this.show();
    this.showPage();
    this.page!.list.scrollTo(0);
  }

  ask(): void {
    this.askFor({}, Cmd.ValuePackMain_S);
  }

  protected claimFree(id: number): void {
    this.sendOnce({ id }, Cmd.ValuePackFree_S, Cmd.ValuePackFree_C);
  }

  protected override listed(packs: readonly PackVO[]): PackVO[] {
    return packs.filter(({ tab }) => tab === (this.openTarget?.index ?? 1));
  }

  protected override onBought(id: number): void {
    this.ask();
    super.onBought(id);
  }
}
