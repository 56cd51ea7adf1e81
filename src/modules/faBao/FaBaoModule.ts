import { Connection } from '#core/net/Connection';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { later, timers } from '#engine';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import type {
  FabaoAttribute_C,
  FabaoCall_C,
  FabaoEdit_C,
  FabaoFight_C,
  FabaoFirst_C,
  FabaoGongMing_C,
  FabaoLevelUp_C,
  FabaoMain_C,
  FabaoVO,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { reportCarried, reportLevelUp, reportSummon } from './faBaoReports';
import { makeTempData } from './faBaoRules';
import type { FaBaoMainView } from './view/FaBaoMainView';
import { FaBaoWindow } from './view/FaBaoWindow';

const { UI_FABAO, UI_FABAO_GONG_MING, UI_FABAO_CALL } = FunctionUIConst;
const WINDOWS: readonly number[] = [UI_FABAO, UI_FABAO_GONG_MING, UI_FABAO_CALL];

/** What opens over the main view. */
const OpenType = { NONE: 0, RESONANCE: 1, SUMMON: 2 };
const MAIN_SCREEN_MS = { first: 1, again: 50 };

/** The list with a record in place of its like, or behind the others. */
function withRecord<Item>(list: readonly Item[], record: Item, key: keyof Item): Item[] {
  const isLike = (one: Item) => one[key] === record[key];
  return list.some(isLike) ? list.map(one => (isLike(one) ? record : one)) : [...list, record];
}

/** The magic treasures. While their window is open it keeps `FaBaoConfig.msg` in step with the server. */
export class FaBaoModule extends BaseModule<FaBaoWindow> {
  openType = OpenType.NONE;
  #firstTreasure: FabaoVO | null = null;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.FabaoFirst_C, this.onFabaoFirst_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Ad.proto', 'res/ui/faBao.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_FABAO, ...WINDOWS);
  }

  protected override onActive(): void {
    this.moduleUI ??= new FaBaoWindow(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.FabaoMain_C, this.onFabaoMain_C);
    this.addSocketListener(Cmd.FabaoFight_C, this.onFabaoFight_C);
    this.addSocketListener(Cmd.FabaoEdit_C, this.onFabaoEdit_C);
    this.addSocketListener(Cmd.FabaoLevelUp_C, this.onFabaoLevelUp_C);
    this.addSocketListener(Cmd.FabaoGongMing_C, this.onFabaoGongMing_C);
    this.addSocketListener(Cmd.FabaoAttribute_C, this.onFabaoAttribute_C);
    this.addSocketListener(Cmd.FabaoCall_C, this.onFabaoCall_C);
    this.keepFresh(this.onFabaoMain_S);
  }

  protected override changeListeners(on: boolean): void {
    if (on) later.add(this, this.#openAsked);
    else this.openType = OpenType.NONE;
  }

  override openWindow(id: number): void {
    if (!WINDOWS.includes(id) || !FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_FABAO)) return;
    if (id === UI_FABAO_GONG_MING) this.openType = OpenType.RESONANCE;
    if (id === UI_FABAO_CALL) this.openType = OpenType.SUMMON;
    this.show();
  }

  get isSummoning(): boolean {
    return Connection.getInstance().isWaitingOn(Cmd.FabaoCall_S);
  }

  onFabaoMain_S(): void {
    this.askFor({}, Cmd.FabaoMain_S);
  }

  onFabaoFight_S(zid: number): void {
    this.sendSocketMessage({ zid }, Cmd.FabaoFight_S);
  }

  onFabaoEdit_S(ids: number[]): void {
    this.sendSocketMessage({ id: ids }, Cmd.FabaoEdit_S);
  }

  onFabaoLevelUp_S(id: number): boolean {
    return this.sendOnce({ id }, Cmd.FabaoLevelUp_S, Cmd.FabaoLevelUp_C);
  }

  onFabaoGongMing_S(gid: number): void {
    this.sendOnce({ gid }, Cmd.FabaoGongMing_S, Cmd.FabaoGongMing_C);
  }

  /** The server buys the tokens that are missing, so a second request could cost diamonds. */
  onFabaoCall_S(type: number): void {
    this.sendOnce({ type }, Cmd.FabaoCall_S, Cmd.FabaoCall_C);
  }

  private onFabaoMain_C(state: FabaoMain_C): void {
    state.zuhe = makeTempData(state.zuhe);
    FaBaoConfig.getInstance().msg = state;
    this.#view.showInfo();
    this.#openAsked();
  }

  private onFabaoFight_C({ zid }: FabaoFight_C): void {
    if (!this.#state) return;
    for (const combination of this.#state.zuhe) combination.status = +(combination.zid === zid % 100);
    this.#view.showInfo();
  }

  private onFabaoEdit_C({ id }: FabaoEdit_C): void {
    const active = FaBaoConfig.getInstance().getZuHeVO();
    if (!active) return;
    active.ids = id.length ? [...id] : [0, 0, 0];
    this.#view.showInfo();
    reportCarried(id);
  }

  private onFabaoLevelUp_C({ vo }: FabaoLevelUp_C): void {
    if (!this.#state || !vo) return;
    const isNew = !FaBaoConfig.getInstance().onGetFabaoVo(vo.id);
    this.#state.list = withRecord(this.#state.list, vo, 'id');
    this.#view.showActiveBack(vo, isNew);
    reportLevelUp();
  }

  private onFabaoGongMing_C({ gvo }: FabaoGongMing_C): void {
    if (!this.#state || !gvo) return;
    this.#state.gm = withRecord(this.#state.gm, gvo, 'gid');
    this.#view.showInfo();
  }

  private onFabaoAttribute_C({ attrs }: FabaoAttribute_C): void {
    if (!this.#state) return;
    this.#state.attrs = attrs;
    this.#view.refreshAttribute();
  }

  private onFabaoCall_C(reply: FabaoCall_C): void {
    const state = this.#state;
    if (!state) return;
    state.call = reply.call;
    for (const vo of reply.vos) if (!state.list.some(({ id }) => id === vo.id)) state.list = [...state.list, vo];
    this.#view.onCallBack(reply);
    reportSummon(reply);
  }

  private onFabaoFirst_C({ vo }: FabaoFirst_C): void {
    this.#firstTreasure = vo ?? null;
    timers.once(MAIN_SCREEN_MS.first, this, this.#announceFirst);
  }

  #announceFirst(): void {
    if (!MainUIModule.getInstance().moduleUI) {
      timers.once(MAIN_SCREEN_MS.again, this, this.#announceFirst);
      return;
    }
    const { faBaoDic, firstFaBaoPzVO } = FaBaoConfig.getInstance();
    const vo = this.#firstTreasure;
    this.dispatch(ModuleCommand.SHOW_FABAO_ENTER, [vo ? faBaoDic.get(vo.id) : firstFaBaoPzVO, vo]);
  }

  /** What was asked for beside the main view waits until there is a state to show. */
  #openAsked(): void {
    if (!this.isPop || !this.#state) return;
    if (this.openType === OpenType.RESONANCE) this.#view.openResonance();
    if (this.openType === OpenType.SUMMON) this.#view.openSummon();
    this.openType = OpenType.NONE;
  }

  get #state(): FabaoMain_C | undefined {
    return FaBaoConfig.getInstance().msg;
  }

  get #view(): FaBaoMainView {
    return this.moduleUI!.panelView;
  }
}
