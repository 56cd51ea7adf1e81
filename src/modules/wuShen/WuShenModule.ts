import { openById } from '#data/openById';
import { TaskConfig } from '#data/progress/TaskConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  MissionRefresh_C,
  MissionVO,
  WushenMissionChapterReward_C,
  WushenMissionMain_C,
  WushenMissionReward_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, MissionType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { MissionNotice } from '#ui/rewards/MissionNotice';
import { WuShenPanel } from './view/WuShenPanel';

const { COMPLETE, DELIVERY } = MissionStatus;
const CURRENT_CHAPTER = 0;
const NOTICE_BOTTOM = 414;

const isFinished = ({ type, status }: MissionVO) => type === MissionType.M_WUSHEN && status === COMPLETE;

/** The war god's road: chapters of missions. It tells of a finished one wherever the player is, but not during a fight. */
export class WuShenModule extends BaseModule<WuShenPanel> {
  /** The chapter on show. */
  #chapter: WushenMissionMain_C | undefined;
  #notice: MissionNotice | undefined;
  readonly #heldBack: MissionVO[] = [];

  protected override initListeners(): void {
    this.addSocketListener(Cmd.MissionRefresh_C, this.onMissionRefresh_C);
    this.addSocketListener(Cmd.WushenMissionReward_C, this.onWushenMissionReward_C);
    this.addSocketListener(Cmd.WushenMissionChapterReward_C, this.onWushenMissionChapterReward_C);
    this.addMessageListener(ModuleCommand.TURN_FIGHT_CHANGE, this.onTurnFightChange);
    this.addMessageListener(ModuleCommand.SESSION_END, () => (this.#heldBack.length = 0));
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/wuShen.json', 'proto/WushenMission.proto'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_WUSHEN, FunctionUIConst.UI_WU_SHEN);
  }

  protected override onActive(): void {
    this.moduleUI ??= new WuShenPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.WushenMissionMain_C, this.onWushenMissionMain_C);
    this.#chapter = undefined;
    this.keepFresh(this.#askAgain);
  }

  askChapter(chapter = CURRENT_CHAPTER): void {
    this.askFor({ chapter }, Cmd.WushenMissionMain_S);
  }

  /** The player may have turned to a later chapter than his. */
  #askAgain(): void {
    this.askChapter(this.#chapter?.isOpen ? CURRENT_CHAPTER : this.#chapter?.chapter);
  }

  /** Claims all that are done. */
  claimMissions(chapter: number): void {
    this.sendOnceEach({ chapter }, Cmd.WushenMissionReward_S, Cmd.WushenMissionReward_C);
  }

  claimChapter(chapter: number): void {
    this.sendOnceEach({ chapter }, Cmd.WushenMissionChapterReward_S, Cmd.WushenMissionChapterReward_C);
  }

  goToMission(missionId: number): void {
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_WU_SHEN);
    LayerManager.removeAllWindowLayerHandler();
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  private onWushenMissionMain_C(chapter: WushenMissionMain_C): void {
    this.#chapter = chapter;
    this.#showChapter();
  }

  private onWushenMissionReward_C({ chapter, rewards }: WushenMissionReward_C): void {
    const missions = this.#chapter?.chapter === chapter ? this.#chapter.mlist : [];
    for (const mission of missions) if (mission.status === COMPLETE) mission.status = DELIVERY;
    this.chooseAnew();
    this.#showChapter();
    showRewards(rewards);
  }

  private onWushenMissionChapterReward_C({ chapter, rewards }: WushenMissionChapterReward_C): void {
    if (this.#chapter?.chapter === chapter) this.#chapter.isReward = true;
    this.#showChapter();
    showRewards(rewards);
  }

  private onMissionRefresh_C({ vo }: MissionRefresh_C): void {
    for (const mission of vo.filter(isFinished)) {
      if (GlobalFlags.isTurnFight) this.#heldBack.push(mission);
      else this.#tell(mission);
    }
    const freshOf = ({ missionId }: MissionVO) => vo.find(fresh => fresh.missionId === missionId);
    if (!this.isPop || !this.#chapter?.mlist.some(freshOf)) return;
    this.#chapter.mlist = this.#chapter.mlist.map(mission => freshOf(mission) ?? mission);
    this.#showChapter();
  }

  private onTurnFightChange(): void {
    const mission = GlobalFlags.isTurnFight ? undefined : this.#heldBack.shift();
    if (mission) this.#tell(mission);
  }

  /** The notice needs the atlas, which may have gone since the last one. */
  #tell(mission: MissionVO): void {
    if (!this.isLoaded) {
      this.startLoadModule(this.UIResUrls, () => this.#tell(mission));
      return;
    }
    if (!this.#notice) {
      this.#notice = Object.assign(new MissionNotice('wuShen/img_d.png', 'wuShen/img_gx.png'), {
        bottom: NOTICE_BOTTOM,
      });
      this.#notice.on('click', this, this.#openFromNotice);
    }
    this.#notice.showInfo(mission);
  }

  #openFromNotice(): void {
    this.#notice?.removeSelf();
    openById(FunctionUIConst.UI_WU_SHEN);
  }

  #showChapter(): void {
    if (this.moduleUI && this.#chapter) this.moduleUI.dataSource = this.#chapter;
  }
}
