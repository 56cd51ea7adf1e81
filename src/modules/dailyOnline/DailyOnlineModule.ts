import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { DailyOnlineGet_C, DailyOnlineMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ADType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { DailyOnlineEnter } from './view/DailyOnlineEnter';
import { DailyOnlinePanel } from './view/DailyOnlinePanel';

const { FUNCTION_DAILY_ONLINE } = FunctionConst;

const isDue = () => FuncOpenManager.getInstance().checkFuncOpen(FUNCTION_DAILY_ONLINE);

/** A reward for being online. The server says when it is due, by opening its function. */
export class DailyOnlineModule extends BaseModule<DailyOnlinePanel> {
  #icon: DailyOnlineEnter | undefined;

  /** After a video the reward comes unasked, also when the window has gone. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.DailyOnlineGet_C, this.onDailyOnlineGet_C);
    for (const event of [
      ModuleCommand.FUNC_OPEN_INIT_EVENT,
      ModuleCommand.FUNCTION_OPEN,
      ModuleCommand.FUNCTION_CLOSE,
    ] as const) {
      this.addMessageListener(event, this.#showIcon);
    }
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/DailyOnLine.proto', 'res/ui/dailyOnline.json'];
    this.addOpenWindowIds(FUNCTION_DAILY_ONLINE, FunctionUIConst.UI_DAILY_ONLINE);
  }

  protected override onActive(): void {
    this.moduleUI ??= new DailyOnlinePanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DailyOnlineMain_C, this.onDailyOnlineMain_C);
    this.keepFresh(this.#askState);
  }

  get needsVideo(): boolean {
    const { monthPrivilege, godPrivilege } = GameData.roleVO;
    return !!GameParams.h5vars.readAds && monthPrivilege !== 1 && godPrivilege !== 1;
  }

  claim(id: number): void {
    if (this.needsVideo) this.dispatch(ModuleCommand.PLAY_AD, ADType.DAILY_ONLINE);
    else this.sendOnceEach({ id }, Cmd.DailyOnlineGet_S, Cmd.DailyOnlineGet_C);
  }

  private onDailyOnlineMain_C(due: DailyOnlineMain_C): void {
    if (this.moduleUI) this.moduleUI.dataSource = due;
  }

  private onDailyOnlineGet_C({ reward }: DailyOnlineGet_C): void {
    if (isDue()) FuncOpenManager.getInstance().removeFuncOpen(FUNCTION_DAILY_ONLINE);
    this.#showIcon();
    this.close();
    showRewards(reward);
  }

  #showIcon(): void {
    if (isDue()) (this.#icon ??= new DailyOnlineEnter()).show();
    else this.#icon?.removeSelf();
  }

  #askState(): void {
    this.askFor({}, Cmd.DailyOnlineMain_S);
  }
}
