import { catalogText, notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { TaskConfig } from '#data/progress/TaskConfig';
import { RoleGradeConfig, type StageRow } from '#data/roles/RoleGradeConfig';
import type { DisplayNode } from '#engine';
import { MissionModule } from '#modules/mission/MissionModule';
import { MissionStatus, MissionType, type MissionVO, type RoleLevelMain_C, type RoleLevelUp_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { followBag } from '#ui/items/followBag';
import type { RealmStageModule } from '../RealmStageModule';
import { fillBar } from './fillBar';
import { RealmDuJiePanel } from './RealmDuJiePanel';
import { RealmItem } from './RealmItem';
import { RealmUI } from './ui/RealmUI';

const MOST_CARDS = 3;
const FULL_EFFECT = 'res/animation/xiuWeiProcessEff.json';
const LEVEL_SHORT = 7020201;
/** It points at the boss, whose defeat brings experience. */
const BOSS_GUIDE = 1;

const stageRow = (grade: number) => RoleGradeConfig.getInstance().stageDic.get(grade);
const levelText = (stage: StageRow | undefined) => (stage ? `${stage.level}级` : '');
const closeWindow = () => DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_STAGE);

/** The role's stage beside the next one, and what is still to be done for it. */
export class RealmView extends RealmUI {
  /** The stage and the missions that are shown. */
  msg: RoleLevelMain_C | undefined;
  readonly duJiePanel = new RealmDuJiePanel();
  readonly #allCards: RealmItem[] = [];
  /** It lies over the full bar. */
  #shine: DisplayNode | null = null;

  constructor(private readonly module: RealmStageModule) {
    super();
    RedPointUtil.regUI(RedID.v20001, this.btn_dj);
    this.btn_dj.on('click', this, this.onDuJieClick);
    this.on('leave', this.duJiePanel, this.duJiePanel.dispose);
    // Digging goes on behind the window.
    followBag(this, () => this.#showExperience());
  }

  /** Those that are shown. */
  get cards(): RealmItem[] {
    return this.#allCards.filter(card => card.parent);
  }

  showInfo(msg: RoleLevelMain_C): void {
    const isTop = msg.lev === RoleGradeConfig.getInstance().maxStage;
    this.msg = msg;
    this.box1.visible = !isTop;
    this.box2.visible = isTop;
    this.itemBox.removeChildren();
    if (isTop) this.#showTop(stageRow(msg.lev));
    else this.#showWay(msg);
  }

  onLevelUpBack(reply: RoleLevelUp_C): void {
    this.duJiePanel.showInfo(reply);
    this.showInfo(reply);
  }

  onDuJieClick(): void {
    const missions = this.msg?.mvos ?? [];
    const open = missions.find(({ status }) => status !== MissionStatus.DELIVERY);
    const { exp, expLimit } = GameData.roleVO;
    if (missions.some(({ status }) => status === MissionStatus.COMPLETE)) this.onGetTaskGift();
    else if (open) {
      closeWindow();
      TaskConfig.getInstance().clickTaskHandle(open.missionId);
    } else if (missions.length && exp < expLimit) {
      GuideID.trigger(BOSS_GUIDE);
      closeWindow();
    } else this.#breakThrough();
  }

  onGetTaskGift(): void {
    if (this.cards.some(card => card.onGetVO())) MissionModule.getInstance().onMissionTypeDelivery_S(MissionType.STAGE);
  }

  #breakThrough(): void {
    const { level, clothId } = GameData.roleVO;
    const next = this.msg && stageRow(this.msg.lev + 1);
    if (next && level < next.level) {
      notice1(catalogText(LEVEL_SHORT, next.level));
      return;
    }
    this.duJiePanel.clothId = clothId;
    this.module.onRoleLevelUp_S();
  }

  #showTop(stage: StageRow | undefined): void {
    this.txt_level3.text = levelText(stage);
    this.boxName3.show(stage);
    this.attrBox.setData(stage?.gradeAttribute, undefined, true);
  }

  /** The level that a stage asks for is the cap of the one below it. */
  #showWay({ lev, mvos }: RoleLevelMain_C): void {
    const [present, next, afterNext] = [lev, lev + 1, lev + 2].map(stageRow);
    this.txt_level1.text = levelText(next);
    this.txt_level2.text = levelText(afterNext ?? next);
    this.boxName1.show(present);
    this.boxName2.show(next);
    this.attrBox.setData(present?.gradeAttribute, next?.gradeAttribute, true);
    this.#showMissions(mvos.slice(0, MOST_CARDS));
    this.#showExperience();
  }

  #showMissions(missions: readonly MissionVO[]): void {
    for (const [index, mission] of missions.entries()) {
      this.itemBox.addChild((this.#allCards[index] ??= new RealmItem())).showInfo(mission);
    }
  }

  #showExperience(): void {
    const { jdBox } = this;
    const isFull = fillBar(this, GameData.roleVO.exp, GameData.roleVO.expLimit);
    // Added again, it would begin anew.
    if (isFull === !!this.#shine?.visible) return;
    const middle = { x: jdBox.width / 2, y: jdBox.height / 2 };
    if (isFull) this.#shine = UIEffectManager.addUIEff(FULL_EFFECT, jdBox, 0, middle);
    else UIEffectManager.stopUIEff(FULL_EFFECT, jdBox);
  }
}
