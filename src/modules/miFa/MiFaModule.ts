import { Connection } from '#core/net/Connection';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  ArcaneDraw_C,
  ArcaneDrawMain_C,
  ArcaneEdit_C,
  ArcaneGetSkillDesc_C,
  ArcaneGetTuJianTip_C,
  ArcaneGo_C,
  ArcaneHandbook_C,
  ArcaneHandbookAct_C,
  ArcaneLvReset_C,
  ArcaneMain_C,
  ArcaneMark_C,
  ArcaneMarkFusion_C,
  ArcaneMarkRefresh_C,
  ArcaneMarkReplace_C,
  ArcaneReplace_C,
  ArcaneUp_C,
  ArcaneVO,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { reportDraw, reportGrowth, reportWorn } from './miFaReports';
import { activeCombinations, completeCombinations, keepArt, keepDrawn, placesOf } from './miFaRules';
import type { MiFaDetailPanel } from './view/MiFaDetailPanel';
import { MiFaPanel } from './view/MiFaPanel';

/** What opens over the main panel. */
export const OpenType = { NONE: 0, DRAW: 1, HANDBOOK: 2 };

/** The secret arts. It keeps `MiFaConfig.msg` in step with the server, also while no window shows it. */
export class MiFaModule extends BaseModule<MiFaPanel> {
  /** The type of the last draw. */
  _type = 0;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.ArcaneMain_C, this.onArcaneMain_C);
    this.addSocketListener(Cmd.ArcaneUp_C, this.onArcaneUp_C);
    this.addSocketListener(Cmd.ArcaneGo_C, this.onArcaneGo_C);
    this.addSocketListener(Cmd.ArcaneReplace_C, this.onArcaneReplace_C);
    this.addSocketListener(Cmd.ArcaneEdit_C, this.onArcaneEdit_C);
    this.addSocketListener(Cmd.ArcaneLvReset_C, this.onArcaneLvReset_C);
    this.addSocketListener(Cmd.ArcaneGetSkillDesc_C, this.onArcaneGetSkillDesc_C);
    this.addSocketListener(Cmd.ArcaneDrawMain_C, this.onArcaneDrawMain_C);
    this.addSocketListener(Cmd.ArcaneDraw_C, this.onArcaneDraw_C);
    this.addSocketListener(Cmd.ArcaneHandbook_C, this.onArcaneHandbook_C);
    this.addSocketListener(Cmd.ArcaneHandbookAct_C, this.onArcaneHandbookAct_C);
    this.addSocketListener(Cmd.ArcaneGetTuJianTip_C, this.onArcaneGetTuJianTip_C);
    this.addSocketListener(Cmd.ArcaneMark_C, this.onArcaneMark_C);
    this.addSocketListener(Cmd.ArcaneMarkFusion_C, this.onArcaneMarkFusion_C);
    this.addSocketListener(Cmd.ArcaneMarkReplace_C, this.onSealChanged);
    this.addSocketListener(Cmd.ArcaneMarkDown_C, this.onSealChanged);
    this.addSocketListener(Cmd.ArcaneMarkRefresh_C, this.onArcaneMarkRefresh_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['proto/Arcane.proto', 'res/ui/miFa.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new MiFaPanel(this);
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.refreshDraw);
    this.addMessageListener(ModuleCommand.UPDATE_RESOURCE, this.refreshDraw);
    this.keepFresh(this.onArcaneMain_S);
  }

  protected override onClose(): void {
    this.#config.openType = OpenType.NONE;
  }

  /** Opens the draw or the handbook, as soon as there are arts to show beneath it. */
  openAbove(openType: number): void {
    this.#config.openType = openType;
    if (!this.isPop || !this.#config.msg) return;
    if (openType === OpenType.DRAW) this.moduleUI!.openDraw();
    if (openType === OpenType.HANDBOOK) this.moduleUI!.openHandbook();
    this.#config.openType = OpenType.NONE;
  }

  get isDrawing(): boolean {
    return Connection.getInstance().isWaitingOn(Cmd.ArcaneDraw_S);
  }

  onArcaneMain_S(): void {
    this.askFor({}, Cmd.ArcaneMain_S);
  }

  onArcaneUp_S(id: number, type: number): boolean {
    return this.sendOnce({ id, type }, Cmd.ArcaneUp_S, Cmd.ArcaneUp_C);
  }

  onArcaneGo_S(id: number): void {
    this.sendSocketMessage({ id }, Cmd.ArcaneGo_S);
  }

  onArcaneNew_S(id: number): void {
    this.sendSocketMessage({ id }, Cmd.ArcaneNew_S);
  }

  onArcaneGetSkillDesc_S(id: number): void {
    this.askFor({ id }, Cmd.ArcaneGetSkillDesc_S);
  }

  onArcaneLvReset_S(id: number): void {
    this.sendOnce({ id }, Cmd.ArcaneLvReset_S, Cmd.ArcaneLvReset_C);
  }

  /** The reply names the combination alone. What is worn now, the snapshot tells. */
  onArcaneReplace_S(id: number): void {
    this.sendSocketMessage({ id }, Cmd.ArcaneReplace_S);
    this.onArcaneMain_S();
  }

  onArcaneEdit_S(id: number, keyIds: number[]): void {
    this.sendSocketMessage({ id, keyIds }, Cmd.ArcaneEdit_S);
    this.onArcaneMain_S();
  }

  onArcaneDrawMain_S(): void {
    this.askFor({}, Cmd.ArcaneDrawMain_S, this.moduleUI!.tuiYanPanel);
  }

  /** With `autoBuy` the server buys the missing tokens. */
  onArcaneDraw_S(type: number, autoBuy = 0): void {
    if (this.payOnce({ type, autoBuy }, Cmd.ArcaneDraw_S, Cmd.ArcaneDraw_C)) this._type = type;
  }

  onArcaneHandbook_S(): void {
    this.askFor({}, Cmd.ArcaneHandbook_S, this.moduleUI!.tuJianPanel);
  }

  onArcaneHandbookAct_S(id: number, type: number): void {
    this.sendOnce({ id, type }, Cmd.ArcaneHandbookAct_S, Cmd.ArcaneHandbookAct_C);
  }

  onArcaneGetTuJianTip_S(id: number, level: number): void {
    this.askFor({ id, level }, Cmd.ArcaneGetTuJianTip_S);
  }

  onArcaneMark_S(id: number): void {
    this.askFor({ id }, Cmd.ArcaneMark_S);
  }

  onArcaneMarkDown_S(id: number, cell: number): void {
    this.sendOnce({ id, cell }, Cmd.ArcaneMarkDown_S, Cmd.ArcaneMarkDown_C);
  }

  onArcaneMarkReplace_S(id: number, cell: number, markId: number): void {
    this.sendOnce({ id, cell, markId }, Cmd.ArcaneMarkReplace_S, Cmd.ArcaneMarkReplace_C);
  }

  onArcaneMarkFusion_S(id: number): void {
    this.sendOnce({ id }, Cmd.ArcaneMarkFusion_S, Cmd.ArcaneMarkFusion_C);
  }

  private onArcaneMain_C(snapshot: ArcaneMain_C): void {
    snapshot.zuHeList = completeCombinations(snapshot.zuHeList);
    this.#config.msg = snapshot;
    this.#showNews();
    this.openAbove(this.#config.openType);
  }

  private onArcaneUp_C({ arcane }: ArcaneUp_C): void {
    if (!arcane) return;
    this.#change(arcane);
    reportGrowth();
  }

  private onArcaneGo_C({ id, id2 }: ArcaneGo_C): void {
    const config = this.#config;
    const [worn, former, row] = [config.getMsgVO(id), config.getMsgVO(id2), config.miFaDic.get(id)];
    if (former) former.wear = 0;
    if (worn) worn.wear = 1;
    if (row) for (const { keyIds } of activeCombinations()) keyIds[row.type - 1] = id;
    this.#showNews();
    if (worn) reportWorn(worn);
  }

  private onArcaneReplace_C({ id }: ArcaneReplace_C): void {
    for (const combination of this.#config.msg?.zuHeList ?? []) combination.status = +(combination.id === id % 100);
    this.#panel?.showInfo();
  }

  private onArcaneEdit_C({ keyIds }: ArcaneEdit_C): void {
    for (const combination of activeCombinations()) combination.keyIds = placesOf(keyIds);
    this.#showNews();
  }

  private onArcaneLvReset_C({ reward, arcane }: ArcaneLvReset_C): void {
    showRewards(reward);
    if (arcane) this.#change(arcane);
  }

  private onArcaneGetSkillDesc_C({ desc }: ArcaneGetSkillDesc_C): void {
    if (this.#detail) this.#detail.txt_desc.text = desc;
  }

  private onArcaneDrawMain_C(counters: ArcaneDrawMain_C): void {
    this.#panel?.tuiYanPanel?.showInfo(counters);
  }

  private onArcaneDraw_C(result: ArcaneDraw_C): void {
    this.#panel?.tuiYanPanel?.showEnd(result);
    const repeated = keepDrawn(result.list);
    this.#showNews();
    reportDraw(this._type, repeated);
  }

  private onArcaneHandbook_C({ handbooks }: ArcaneHandbook_C): void {
    this.#panel?.showTuJianBack(handbooks);
  }

  private onArcaneHandbookAct_C({ handbook }: ArcaneHandbookAct_C): void {
    if (handbook) this.moduleUI?.tuJianPanel?.panelView.refreshInfo(handbook);
  }

  private onArcaneGetTuJianTip_C(reply: ArcaneGetTuJianTip_C): void {
    this.moduleUI?.tuJianPanel?.panelView.tip?.showBack(reply);
  }

  private onArcaneMark_C({ marks }: ArcaneMark_C): void {
    this.#detail?.yinJiPanel?.panelView.showList(marks);
    this.#detail?.checkRed(marks);
  }

  private onArcaneMarkFusion_C({ marks, reward }: ArcaneMarkFusion_C): void {
    showRewards(reward);
    this.#detail?.yinJiPanel?.panelView.showList(marks);
  }

  private onSealChanged({ arcane }: ArcaneMarkReplace_C): void {
    if (!arcane) return;
    this.#change(arcane);
    const seals = this.#detail?.yinJiPanel;
    if (seals?.onStage) this.#detail!.onAddClick(seals.panelView._markVO.grid);
  }

  private onArcaneMarkRefresh_C({ marks }: ArcaneMarkRefresh_C): void {
    for (const mark of this.#config.msg?.marks ?? [])
      mark.num = marks.find(({ id }) => id === mark.id)?.num ?? mark.num;
  }

  private refreshDraw(): void {
    this.#panel?.tuiYanPanel?.refresh();
  }

  /** The text of the skill follows the art's growth. */
  #change(art: ArcaneVO): void {
    keepArt(art);
    this.#showNews();
    if (this.#detail?._vo?.id === art.id) this.onArcaneGetSkillDesc_S(art.id);
  }

  #showNews(): void {
    this.#panel?.showInfo();
    this.#detail?.showAgain();
  }

  get #config(): MiFaConfig {
    return MiFaConfig.getInstance();
  }

  get #panel(): MiFaPanel | undefined {
    return this.isPop ? this.moduleUI : undefined;
  }

  get #detail(): MiFaDetailPanel | undefined {
    const window = this.moduleUI?.detailPanel;
    return window?.onStage ? window.panelView : undefined;
  }
}
