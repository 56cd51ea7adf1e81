import { TextLinkParser } from '#data/progress/TextLinkParser';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import { MissionModule } from '#modules/mission/MissionModule';
import type {
  RechargeSuccess_C,
  YinGuoDianPackCompleteTask_C,
  YinGuoDianPackFree_C,
  YinGuoDianPackMain_C,
  YinGuoDianPackVO,
  YinGuoDianTaskAutomatic_C,
  YinGuoDianTaskMain_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, MissionType, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { MissionNotice } from '#ui/rewards/MissionNotice';
import { YgdPanel } from './view/YgdPanel';
import { isFreePack } from './ygdRules';

/** The hall of cause and effect: rounds of missions, and packs. It tells of a finished mission wherever the player is. */
export class YgdModule extends BaseModule<YgdPanel> {
  _taskMsg: YinGuoDianTaskMain_C | undefined;
  _packMsg: YinGuoDianPackMain_C | undefined;
  #notice: MissionNotice | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.YinGuoDianPackCompleteTask_C, this.onMissionComplete);
    this.addSocketListener(Cmd.YinGuoDianTaskAutomatic_C, this.onAutomaticReward);
    this.addSocketListener(Cmd.YinGuoDianPackFree_C, this.onYinGuoDianPackFree_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/ygd.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_YGD, FunctionUIConst.UI_YGD_DB);
  }

  protected override onActive(): void {
    this.moduleUI ??= new YgdPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.YinGuoDianTaskMain_C, this.onYinGuoDianTaskMain_C);
    this.addSocketListener(Cmd.YinGuoDianPackMain_C, this.onYinGuoDianPackMain_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.addMessageListener(ModuleCommand.UPDATE_RESOURCE, this.moduleUI!.refreshNum, this.moduleUI);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.moduleUI!.askPage, this.moduleUI);
  }

  onYinGuoDianTaskMain_S(): void {
    this.askFor({}, Cmd.YinGuoDianTaskMain_S);
  }

  onYinGuoDianPackMain_S(): void {
    this.askFor({}, Cmd.YinGuoDianPackMain_S);
  }

  /** Claims all missions that are done. */
  onGetTaskGift(): void {
    const isAnyDone = this._taskMsg?.mvos.some(({ status }) => status === MissionStatus.COMPLETE);
    if (isAnyDone) MissionModule.getInstance().onMissionTypeDelivery_S(MissionType.MISS_YGD);
  }

  takePack(pack: YinGuoDianPackVO): void {
    if (isFreePack(pack)) this.sendOnce({ id: pack.id }, Cmd.YinGuoDianPackFree_S, Cmd.YinGuoDianPackFree_C);
    else this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.YGD, pack.id, pack.rmb]);
  }

  followLink(): void {
    const link = this._taskMsg?.link;
    if (!link) return;
    TextLinkParser.parseText(link);
    this.close();
  }

  private onYinGuoDianTaskMain_C(tasks: YinGuoDianTaskMain_C): void {
    this._taskMsg = tasks;
    this.moduleUI?.showInfo(tasks);
  }

  private onYinGuoDianPackMain_C(packs: YinGuoDianPackMain_C): void {
    this._packMsg = packs;
    this.moduleUI?.showGift(packs.packs);
  }

  private onYinGuoDianPackFree_C({ id, reward }: YinGuoDianPackFree_C): void {
    this.#count(id);
    showRewards(reward);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    if (type === RechargeType.YGD) showRewards(this.#count(typeId)?.reward);
  }

  private onAutomaticReward({ reward }: YinGuoDianTaskAutomatic_C): void {
    showRewards(reward);
  }

  private onMissionComplete({ mvos: mission }: YinGuoDianPackCompleteTask_C): void {
    if (!mission) return;
    this.#notice ??= new MissionNotice('res/bg/img_ygdGetBg.png', 'res/bg/img_ygdGx.png');
    this.#notice.showInfo(mission);
  }

  /** A pack has been taken once more. */
  #count(id: number): YinGuoDianPackVO | undefined {
    const packs = this._packMsg?.packs ?? [];
    const pack = packs.find(one => one.id === id);
    if (pack) pack.num++;
    this.moduleUI?.showGift(packs);
    return pack;
  }
}
