import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { timers } from '#engine';
import type { XxzlPackPackVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { PackListModule } from './PackListModule';
import { XxzlGiftItem } from './view/XxzlGiftItem';

const { FUNCTION_XXZL_GIFT } = FunctionConst;
const CLOSE_MS = 500;

/** The packs that help the cultivation along, in one list. The window goes with its function. */
export class XxzlGiftModule extends PackListModule<XxzlPackPackVO> {
  protected readonly rechargeType = RechargeType.XXZL_GIFT;
  protected readonly art = 2;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.XxzlPackFree_C, this.onFree);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/superGift.json', 'proto/XxzlPack.proto'];
    this.addOpenWindowIds(FUNCTION_XXZL_GIFT, FunctionUIConst.UI_XXZL_GIFT);
  }

  protected override onActive(): void {
    super.onActive();
    this.page!.list.cell = XxzlGiftItem;
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.XxzlPackMain_C, this.onMain);
    this.addMessageListener(ModuleCommand.FUNCTION_CLOSE, this.#onFunctionClose);
    super.onOpen();
  }

  protected override onClose(): void {
    timers.clear(this, this.close);
  }

  ask(): void {
    this.askFor({}, Cmd.XxzlPackMain_S);
  }

  protected claimFree(id: number): void {
    this.sendOnce({ id }, Cmd.XxzlPackFree_S, Cmd.XxzlPackFree_C);
  }

  #onFunctionClose(id: number): void {
    if (id !== FUNCTION_XXZL_GIFT || FuncOpenManager.getInstance().checkFuncOpen(id)) return;
    timers.once(CLOSE_MS, this, this.close);
  }
}
