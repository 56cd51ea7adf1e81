import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import type { DisplayNode } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import type { MissionVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, MissionType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { GuideConfig } from './GuideConfig';
import { GuideManager } from './GuideManager';
import { GuideTriggerType } from './GuideTriggerType';
import type { GuideVO } from './GuideVO';
import { trace } from './trace';
import { GuideView } from './view/GuideView';

const RETRY_MS = 200;
/** After an entrance. What a mission starts comes first. */
const GO_ON_MS = 500;

/** By a mission's status: the guides that it starts, and how the log calls it. */
const MISSION_TRIGGERS: Readonly<Record<number, readonly [type: number, words: string]>> = {
  [MissionStatus.ACCEPT]: [GuideTriggerType.ACCEPT_MISSION, '已接受任务'],
  [MissionStatus.COMPLETE]: [GuideTriggerType.UNDELIVERY_MISSION, '完成未交接任务'],
};

function guidesOf(type: number, parameters: readonly number[]): GuideVO[] {
  const guides = [...GuideConfig.getInstance().guideConfigDic.values()];
  return guides.filter(guide => guide.type === type && parameters.includes(guide.parameter));
}

/** Starts guides by what happens in the game, and tells the server which steps are finished. */
export class GuideModule extends BaseModule {
  #latestMission: MissionVO | undefined;
  /** The role, its main mission and that one's status, as they were last looked at. */
  #seen = '';

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.GUIDE_REGISTER, this.onGuideRegister);
    this.addMessageListener(ModuleCommand.MISSION_REFRESH_EVENT, this.onMissisonChange);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.onFunctionOpen);
    this.addMessageListener(ModuleCommand.FORCE_START_GUIDE, this.onForceGuide);
    this.addMessageListener(ModuleCommand.SESSION_END, () => GuideManager.getInstance().end());
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, () => TimerManager.setTimeout(this.#goOn, this, GO_ON_MS));
    this.addMessageListener(ModuleCommand.Quick_Login_Enter, () => GuideManager.getInstance().tellAgain());
  }

  requestFinishFunctionGuide_S(id: number, step: number): void {
    this.sendSocketMessage({ id, sub: step }, Cmd.FinishFunctionGuide_S);
    trace(`通知后端_guideVo.id${id},step${step}`);
  }

  private onGuideRegister(id: number, control?: DisplayNode | null): void {
    GuideManager.getInstance().regiestUI(id, control);
  }

  private onMissisonChange(mission: MissionVO): void {
    if (mission.type !== MissionType.MAIN) return;
    this.#latestMission = mission;
    this.#followMission();
  }

  private onFunctionOpen(ids: number[]): void {
    for (const guide of guidesOf(GuideTriggerType.FUNCTION_OPEN, ids)) {
      trace(`onFunctionOpen 添加至引导列表_fid：${guide.parameter}`);
      GuideManager.getInstance().guidingList = guide;
    }
  }

  /** A guide that comes only once is not cut off while its arrow is there. */
  private onForceGuide(id: number): void {
    const manager = GuideManager.getInstance();
    const isTutoring = manager.currGuideVO?.isRepeatable === false && GuideView.getInstance().onStage;
    if (!isTutoring) manager.testGuide(id);
  }

  #goOn(): void {
    GuideManager.getInstance().goOn();
  }

  /** Waits until the role has made its entrance. */
  #followMission(): void {
    if (!GlobalFlags.createEffectEnd || !GameData.roleVO.isEnterScene) {
      TimerManager.setTimeout(this.#followMission, this, RETRY_MS);
      return;
    }
    const { missionId, status } = this.#latestMission!;
    const mission = [GameData.roleUUID, missionId, status].join();
    if (mission === this.#seen) return;
    this.#seen = mission;
    const trigger = MISSION_TRIGGERS[status];
    if (!trigger) return;
    const [type, words] = trigger;
    for (const guide of guidesOf(type, [missionId])) {
      trace(`onMissisonChange ${words}添加至引导列表_vo.missionId：${missionId}_${type}`);
      GuideManager.getInstance().guidingList = guide;
    }
  }
}
