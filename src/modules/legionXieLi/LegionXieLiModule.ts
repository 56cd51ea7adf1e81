import type { GuildCooperation_C, GuildCooperationMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { BaseModule } from '../base/BaseModule';
import { LegionXieLiPanel } from './view/LegionXieLiPanel';

/** Goals that a guild reaches when enough of its members take part. Each member claims them once. */
export class LegionXieLiModule extends BaseModule<BaseTitleFrame<LegionXieLiPanel>> {
  #state: GuildCooperationMain_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.GuildCooperation_C, this.onGuildCooperation_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/GuildCooperation.proto', 'res/ui/legionXieLi.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_LEGION_XIE_LI, FunctionUIConst.UI_LEGION_XIE_LI);
  }

  protected override onActive(): void {
    this.moduleUI ??= new BaseTitleFrame({
      titleSkin: 'legionXieLi/img_title.png',
      panelView: new LegionXieLiPanel(this),
    });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.GuildCooperationMain_C, this.onGuildCooperationMain_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#askState);
    this.keepFresh(this.#askState);
  }

  onGuildCooperation_S(askNum: number): void {
    this.sendOnce({ askNum }, Cmd.GuildCooperation_S, Cmd.GuildCooperation_C);
  }

  private onGuildCooperationMain_C(state: GuildCooperationMain_C): void {
    this.moduleUI!.panelView.dataSource = this.#state = state;
  }

  private onGuildCooperation_C({ askNum }: GuildCooperation_C): void {
    const goal = this.#state?.tasks.find(one => one.askNum === askNum);
    if (!goal) return;
    goal.state = RewardState.CLAIMED;
    this.moduleUI!.panelView.showGoals();
    this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [goal.reward]);
  }

  #askState(): void {
    this.askFor({}, Cmd.GuildCooperationMain_S);
  }
}
