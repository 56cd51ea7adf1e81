import { notice1 } from '#core/globals';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { RegularActivity_VO, RegularActivityOpen_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { FIRST_HUB_RED_IDS } from './redIds';
import { OpenServerActivityFrame } from './view/OpenServerActivityFrame';
import type { ActivityTab } from './view/ui/ActivityTabUI';

/** By it the server tells the hubs from other windows that ask for activities. */
const KIND = 3;

/** A hub with a tab for each activity that runs. It comes up when the server has told which these are. */
export class OpenServerActivityModule extends BaseModule<OpenServerActivityFrame> {
  protected readonly functionId: number = FunctionConst.FUNCTION_OPEN_SERVER_ACTIVITY;
  protected readonly windowId: number = FunctionUIConst.UI_OPEN_SERVER_ACTIVITY;
  protected readonly redIds = FIRST_HUB_RED_IDS;

  #tabs: readonly ActivityTab[] = [];
  /** The type of the activity that was asked for; 0 for any. */
  #wanted = 0;

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.CLOSE_ALL_ACTIVITY_PANEL, this.close);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.addOpenWindowIds(this.functionId, this.windowId);
  }

  protected override onActive(): void {
    this.moduleUI ??= new OpenServerActivityFrame();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.RegularUI_C, this.#showTitle);
    this.#showTitle();
    this.moduleUI!.showTabs(this.#tabs, this.#wanted);
  }

  protected override onClose(): void {
    this.#wanted = 0;
    this.#stopListening();
  }

  /** The first parameter is the type of the activity to show. Asking for the same again closes the hub. */
  override openWindow(_id: number, params?: unknown): void {
    if (!FuncOpenManager.getInstance().checkAndShowTips(this.functionId)) return;
    const wanted = (Array.isArray(params) && Number(params[0])) || 0;
    if (this.isPop && wanted === this.#wanted) return void this.close();
    this.#wanted = wanted;
    this.addSocketListener(Cmd.RegularActivityOpen_C, this.onRegularActivityOpen_C);
    this.askFor({ funtionId: this.functionId, kind: KIND, param: KIND }, Cmd.RegularActivityOpen_S);
  }

  /** The server may give the hub another title for a season. */
  protected get titleArt(): string {
    return `${FuncOpenManager.getInstance().activeIconDic.get(this.functionId)?.titleId || this.functionId}`;
  }

  private onRegularActivityOpen_C({ funtionId, kind, actList }: RegularActivityOpen_C): void {
    if (funtionId !== this.functionId || kind !== KIND) return;
    if (this.#wanted && !actList.some(({ actType }) => actType === this.#wanted)) {
      this.#stopListening();
      notice1('该活动已结束!');
      return;
    }
    this.#tabs = this.#tabsOf(actList);
    if (this.isPop) this.moduleUI!.showTabs(this.#tabs, this.#wanted);
    this.show();
  }

  #tabsOf(activities: readonly RegularActivity_VO[]): ActivityTab[] {
    const inOrder = [...activities].sort((a, b) => a.order - b.order || a.actId - b.actId);
    return inOrder.map(activity => ({ activity, redId: this.redIds.get(activity.actType) ?? 0 }));
  }

  #showTitle(): void {
    this.moduleUI!.imgTitle.skin = `res/icon/activity/title/${this.titleArt}.png`;
  }

  #stopListening(): void {
    this.removeSocketListener(Cmd.RegularActivityOpen_C, this.onRegularActivityOpen_C);
  }
}
