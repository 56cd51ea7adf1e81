import { Connection } from '#core/net/Connection';
import { EquipQuenchConfig } from '#data/items/EquipQuenchConfig';
import type { EquipStrengthen_C, EquipStrengthenEcho_C, EquipStrengthenMain_C, EquipStrengthenUp_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { ReportManager } from '../report/ReportManager';
import type { Resonance } from './resonances';
import { EquipStrengthenPanel } from './view/EquipStrengthenPanel';
import { GongMingPanel } from './view/GongMingPanel';

const IDS = [FunctionConst.FUNCTION_EQUIP_QUENCH, FunctionUIConst.UI_EQUIP_QUENCH];

/** Quenching the twelve slots of the equipment, their common stage, and the resonances that the stages open. */
export class EquipStrengthenModule extends BaseModule<TabFrame2<EquipStrengthenPanel>> {
  currStage = 0;
  gongmingDatas: readonly Resonance[] = [];
  #gongming: TabFrame2<GongMingPanel> | undefined;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/EquipStrengthen.proto', 'res/ui/equipStrengthen.json'];
    this.addOpenWindowIds(...IDS);
    this.addCloseWindowIds(...IDS);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame2({
      windowId: FunctionConst.FUNCTION_EQUIP_QUENCH,
      titleSkin: 'equipStrengthen/img_title.png',
      panelView: new EquipStrengthenPanel(this),
    });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.EquipStrengthenMain_C, this.onEquipStrengthenMain_C);
    this.addSocketListener(Cmd.EquipStrengthen_C, this.onEquipStrengthen_C);
    this.addSocketListener(Cmd.EquipStrengthenUp_C, this.onEquipStrengthenUp_C);
    this.addSocketListener(Cmd.EquipStrengthenEchoMain_C, this.showResonances);
    this.addSocketListener(Cmd.EquipStrengthenEcho_C, this.showResonances);
    this.keepFresh(this.onEquipStrengthenMain_S);
  }

  get isQuenching(): boolean {
    return Connection.getInstance().isWaitingOn(Cmd.EquipStrengthen_S);
  }

  onOpenGongming(): void {
    this.#gongming ??= new TabFrame2({
      titleSkin: 'equipStrengthen/img_title2.png',
      panelView: new GongMingPanel(this),
    });
    LayerManager.subPanel.addChild(this.#gongming);
    this.askFor({}, Cmd.EquipStrengthenEchoMain_S, this.#gongming);
  }

  onEquipStrengthenMain_S(): void {
    this.askFor({}, Cmd.EquipStrengthenMain_S);
  }

  onEquipStrengthen_S(site: number): void {
    this.sendOnce({ site }, Cmd.EquipStrengthen_S, Cmd.EquipStrengthen_C);
  }

  onEquipStrengthenUp_S(): void {
    this.sendOnce({}, Cmd.EquipStrengthenUp_S, Cmd.EquipStrengthenUp_C);
  }

  onEquipStrengthenEcho_S(level: number): void {
    this.sendOnce({ level }, Cmd.EquipStrengthenEcho_S, Cmd.EquipStrengthenEcho_C);
  }

  private onEquipStrengthenMain_C(reply: EquipStrengthenMain_C): void {
    this.currStage = reply.level;
    this.#panel.dataSource = reply;
  }

  private onEquipStrengthen_C(reply: EquipStrengthen_C): void {
    this.#panel.onStrengthen_C(reply);
    ReportManager.event('cuilian_developing', { cuilian_level: reply.level });
  }

  private onEquipStrengthenUp_C(reply: EquipStrengthenUp_C): void {
    this.currStage = reply.level;
    this.#panel.onStrengthenStage_C(reply);
  }

  private showResonances({ level }: EquipStrengthenEcho_C): void {
    const config = EquipQuenchConfig.getInstance();
    this.gongmingDatas = config.stageList
      .filter(row => row.quenchGrade > 0 && row.gradeAttribute)
      .map(row => ({ ...config.getStageMode(row.quenchGrade)!, currStage: this.currStage, maxActivedStage: level }));
    if (this.#gongming) this.#gongming.panelView.dataSource = this.gongmingDatas;
  }

  get #panel(): EquipStrengthenPanel {
    return this.moduleUI!.panelView;
  }
}
