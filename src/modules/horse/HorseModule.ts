import { GameData } from '#data/GameData';
import { HorseConfig } from '#data/growth/HorseConfig';
import { timers } from '#engine';
import { ReportManager } from '#modules/report/ReportManager';
import type { ClothSoulGet_C, HorseMain_C, HorseRide_C, UpgradeUp_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { HorseView } from './view/HorseView';
import { HorseWindow } from './view/HorseWindow';

const { FUNCTION_HORSE } = FunctionConst;
/** Among the looks of the wardrobe. */
const LOOK_TYPE = 3;
const MountState = { OWNED: 1, RIDDEN: 2 };
const TELL_RIDE_MS = 1000;

/** The mount. `HorseConfig.msg` holds what the server has said of it. */
export class HorseModule extends BaseModule<HorseWindow> {
  /** The main screen shows the mount too, so an answer counts that comes when the window has closed. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.HorseRide_C, this.onHorseRide_C);
    this.addSocketListener(Cmd.HorseActive_C, this.onHorseRide_C);
    this.addSocketListener(Cmd.UpgradeUp_C, this.onUpgradeUp_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Horse.proto', 'res/ui/horse.json'];
    this.addOpenWindowIds(FUNCTION_HORSE, FunctionUIConst.UI_HORSE, FunctionUIConst.UI_HORSE_CHANGE);
  }

  protected override onActive(): void {
    this.moduleUI ??= new HorseWindow(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HorseMain_C, this.onHorseMain_C);
    this.addSocketListener(Cmd.ClothSoulGet_C, this.onLooksChange);
    this.addSocketListener(Cmd.ClothSoulAction_C, this.onLooksChange);
    this.keepFresh(this.onHorseMain_S);
  }

  onHorseMain_S(): void {
    this.askFor({}, Cmd.HorseMain_S);
  }

  onHorseRide_S(tid: number): void {
    this.sendSocketMessage({ tid }, Cmd.HorseRide_S);
  }

  onHorseActive_S(tid: number): void {
    this.sendOnce({ tid }, Cmd.HorseActive_S, Cmd.HorseActive_C);
  }

  onUpgradeUp_S(id: number, autoBuy: boolean): boolean {
    return this.sendOnce({ functionId: FUNCTION_HORSE, id, autoBuy }, Cmd.UpgradeUp_S, Cmd.UpgradeUp_C);
  }

  onClothSoulGet_S(tempId: number): void {
    this.sendOnce({ tempId, type: LOOK_TYPE }, Cmd.ClothSoulGet_S, Cmd.ClothSoulGet_C);
  }

  onClothSoulAction_S(tempId: number, action: number): void {
    this.sendSocketMessage({ type: LOOK_TYPE, tempId, action }, Cmd.ClothSoulAction_S);
  }

  onClothSoulUpLev_S(tempId: number): void {
    this.sendOnce({ tempId, type: LOOK_TYPE }, Cmd.ClothSoulUpLev_S, Cmd.ClothSoulUpLev_C);
  }

  private onHorseMain_C(state: HorseMain_C): void {
    HorseConfig.getInstance().keep(state);
    this.#view.showInfo();
  }

  private onHorseRide_C({ tid, disId }: HorseRide_C): void {
    const mounts = this.#state?.hlist ?? [];
    const [ridden, left] = [tid, disId].map(id => mounts.find(mount => mount.tid === id));
    if (left) left.state = MountState.OWNED;
    if (ridden) {
      ridden.state = MountState.RIDDEN;
      GameData.roleVO.horseTid = tid;
      timers.once(TELL_RIDE_MS, this, this.#tellMainScreen);
    }
    if (this.isPop) this.#view.showInfo();
  }

  /** What the reply leaves out stays as it was. */
  private onUpgradeUp_C({ functionId, vo }: UpgradeUp_C): void {
    const state = this.#state;
    if (functionId !== FUNCTION_HORSE || !state?.itemVO || !vo) return;
    const growth = state.itemVO;
    const before = { stage: growth.stage, level: growth.level };
    growth.stage = vo.stage || growth.stage;
    growth.level = vo.level || growth.level;
    growth.exp = vo.exp || growth.exp;
    growth.expLimit = vo.expLimit || growth.expLimit;
    HorseConfig.getInstance().keep(state);
    if (this.isPop) this.#view.onUpBack(before, growth);
    this.#tellMainScreen();
    if (!globalThis.analytics) return;
    const mount = { mount_id: GameData.roleVO.horseTid, mount_stage: growth.stage, mount_level: growth.level };
    ReportManager.event('mount_developing', mount);
  }

  private onLooksChange({ type, vo }: Pick<ClothSoulGet_C, 'type' | 'vo'>): void {
    const state = this.#state;
    if (type !== LOOK_TYPE || !state) return;
    state.list = state.list.map(known => vo.find(({ tempId }) => tempId === known.tempId) ?? known);
    this.#view.onLooksBack();
  }

  #tellMainScreen(): void {
    this.dispatch(ModuleCommand.SHOW_HORSE_ENTER, [this.#state?.itemVO]);
  }

  get #state(): HorseMain_C | undefined {
    return HorseConfig.getInstance().msg;
  }

  get #view(): HorseView {
    return this.moduleUI!.panelView;
  }
}
