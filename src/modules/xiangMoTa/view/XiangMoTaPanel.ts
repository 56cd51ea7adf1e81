import { TimeUtil } from '#core/text/TimeUtil';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { SceneConfig } from '#data/scene/SceneConfig';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { PersonRankFrame } from '#modules/common/view/PersonRankFrame';
import type { KillDemonTowerAttr_C, KillDemonTowerMain_C, KillDemonTowerRanking_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { SideWindow } from '#ui/layers/SideWindow';
import type { XiangMoTaModule } from '../XiangMoTaModule';
import { XiangMoTaPanelUI } from './ui/XiangMoTaPanelUI';
import { XiangMoTaAttrGrid } from './XiangMoTaAttrGrid';
import { XiangMoTaChooseFrame } from './XiangMoTaChooseFrame';
import { XiangMoTaGiftRankFrame } from './XiangMoTaGiftRankFrame';
import { XiangMoTaSet } from './XiangMoTaSet';

/** The stage that the player stands before, its rewards, and the bonuses that he holds. */
export class XiangMoTaPanel extends XiangMoTaPanelUI {
  readonly ranking = new SideWindow(() => new PersonRankFrame());
  readonly #tower = XiangMoTaData.getInstance();
  #setFrame: TabFrame2<XiangMoTaSet> | undefined;
  #chooseFrame: XiangMoTaChooseFrame | undefined;
  #giftFrame: XiangMoTaGiftRankFrame | undefined;

  constructor(private readonly module: XiangMoTaModule) {
    super();
    this._list3.cell = XiangMoTaAttrGrid;
    this.btn_fight.clickHandler = () => module.goOn();
    this.btn_rank.clickHandler = () => module.onKillDemonTowerRanking_S();
    this.btn_set.clickHandler = () => this.#openPreferences();
    this.btn_gift.clickHandler = () => this.#openSweepRewards();
    this.tanHao.clickHandler = () => this.#explainMonster();
    this.monsterPlate.on('click', this, this.#explainMonster);
    this.txt_time.format = left => `${TimeUtil.getTime0(left)}后重置`;
    this.txt_time.endText = '';
    this.txt_time.askHandler = () => module.onKillDemonTowerMain_S();
    GuideID.regiestUI(GuideID.ID47, this.btn_fight);
    this.on('leave', this, this.#rest);
  }

  showInfo(state: KillDemonTowerMain_C): void {
    this.#showStage(state.id);
    this._list1.showGou = state.isReceive === 1;
    this._list1.dataSource = state.firstReward;
    this._list2.dataSource = state.rewards;
    this._list3.array = this.#tower.getAttrGridData();
    this.#showMainButton(state);
    this.setBtn();
  }

  /** Only who has come to the stages that can be swept is put back. */
  countToReset({ id, time }: KillDemonTowerMain_C): void {
    const [first] = this.#tower.saoDangArr;
    this.txt_time.countDown(first !== undefined && id >= first ? time : 0);
  }

  setBtn(): void {
    const isAuto = this.#tower.msg?.isAuto === 1;
    this.btn_set.skin = isAuto ? 'xiangMoTa/btn_qiyong.png' : 'xiangMoTa/btn_yuse.png';
    this.circle.visible = isAuto;
    this.circle.dataProvider = SharedTextures.funcIconCircle;
    if (isAuto && this.onStage) this.circle.play();
    else this.circle.stop();
  }

  showChooseInfo(offer: KillDemonTowerAttr_C): void {
    this.#chooseFrame ??= new XiangMoTaChooseFrame(this.module);
    if (!this.isChoosing) LayerManager.subPanel.addChild(this.#chooseFrame);
    this.#chooseFrame.panelView.showInfo(offer);
  }

  get isChoosing(): boolean {
    return !!this.#chooseFrame?.onStage;
  }

  closeChoice(): void {
    this.#chooseFrame?.removeSelf();
  }

  showRank(ranking: KillDemonTowerRanking_C): void {
    this.ranking.open().showInfo(ranking);
  }

  refreshPreferences(): void {
    this.#setFrame?.panelView.showInfo();
  }

  #showStage(id: number): void {
    const stage = this.#tower.kaDic.get(id);
    if (!stage) return;
    this.txt_floor.text = `第${stage.storeyId}层 第${stage.chapterId}关`;
    const [guard] = SceneConfig.getInstance().getLevelMonsters(FunctionConst.FUNCTION_XIANG_MO_TA, id) ?? [];
    this.bodySp.showMonster(guard?.templateId);
  }

  #showMainButton({ canClean, passAll, addCount }: KillDemonTowerMain_C): void {
    const sweeps = canClean === 1;
    this.btn_fight.visible = sweeps || !passAll;
    this.txt_max.visible = !this.btn_fight.visible;
    if (sweeps) this.btn_fight.label = '快速挑战';
    else this.btn_fight.label = addCount > 0 ? '选择加成' : '继续挑战';
    RedPointUtil.showRedOn(this.btn_fight, sweeps);
  }

  #openPreferences(): void {
    if (!this.#tower.msg) return;
    this.#setFrame ??= new TabFrame2({ titleSkin: 'xiangMoTa/img_title4.png', panelView: new XiangMoTaSet() });
    LayerManager.subPanel.addChild(this.#setFrame);
  }

  #openSweepRewards(): void {
    LayerManager.subPanel.addChild((this.#giftFrame ??= new XiangMoTaGiftRankFrame())).panelView.showInfo();
  }

  #explainMonster(): void {
    const { monster } = this.bodySp;
    if (monster) MaoXianAttrPanel.getInstance().showInfo(AttrUtil.getAttrVOs(monster.attribute), '怪物信息');
  }

  #rest(): void {
    this.circle.stop();
    this.txt_time.stop();
  }
}
