import { MapManager } from '#data/map/MapManager';
import type { TaoistCoupleChallenge_C, TaoistCoupleGift_C, TaoistCoupleMain_C, TaoistCoupleUnlock_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { type ChallengeRow, DaoLvConfig } from './DaoLvConfig';
import { DaoLvPanel } from './view/DaoLvPanel';

/** Her talents give the workers of the home land stamina. */
const STAMINA_COMPANION = 5;

/** The companions: unlocking, gifts and challenges. It keeps `DaoLvConfig.msg` in step with the server. */
export class TaoistCoupleModule extends BaseModule<DaoLvPanel> {
  /** Above 0: the page of the stamina companion opens as soon as the list has come. */
  key = 0;

  override show(key = 0): void {
    this.key = key;
    super.show();
  }

  /** The server tells the ladder after a fight, whichever windows that has closed. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.TaoistCoupleChallenge_C, this.onTaoistCoupleChallenge_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/daoLv.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new DaoLvPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.TaoistCoupleMain_C, this.onTaoistCoupleMain_C);
    this.addSocketListener(Cmd.TaoistCoupleGift_C, this.onTaoistCoupleGift_C);
    this.addSocketListener(Cmd.TaoistCoupleUnlock_C, this.onTaoistCoupleUnlock_C);
    this.keepFresh(this.onTaoistCoupleMain_S);
  }

  protected override onClose(): void {
    this.key = 0;
  }

  onTaoistCoupleMain_S(): void {
    this.askFor({}, Cmd.TaoistCoupleMain_S);
  }

  /** Tells whether it was sent. */
  onTaoistCoupleGift_S(id: number, goodsId: number, num: number): boolean {
    return this.sendOnce({ id, goodsId, num }, Cmd.TaoistCoupleGift_S, Cmd.TaoistCoupleGift_C);
  }

  onTaoistCoupleChallenge_S(id: number): void {
    this.askFor({ id }, Cmd.TaoistCoupleChallenge_S);
  }

  onTaoistCoupleUnlock_S(id: number): void {
    this.sendOnce({ id }, Cmd.TaoistCoupleUnlock_S, Cmd.TaoistCoupleUnlock_C);
  }

  fight({ id, mapId, condition }: ChallengeRow): void {
    const maps = MapManager.getInstance();
    const map = maps.getMapMode(mapId);
    if (!map || !maps.isCanEnter(map, true)) return;
    this.dispatch(ModuleCommand.START_FIGHT, [FunctionConst.FUNCTION_DAO_LV, id, condition]);
  }

  private onTaoistCoupleMain_C(companions: TaoistCoupleMain_C): void {
    const config = DaoLvConfig.getInstance();
    config.msg = companions;
    this.moduleUI!.showInfo();
    const asked = this.key > 0 && config.getCompanion(STAMINA_COMPANION);
    if (!asked) return;
    this.key = 0;
    this.moduleUI!.openCompanion(asked);
  }

  private onTaoistCoupleGift_C({ taoistCouple }: TaoistCoupleGift_C): void {
    this.moduleUI!.onGiftBack(taoistCouple);
  }

  private onTaoistCoupleUnlock_C({ taoistCouple, attrs }: TaoistCoupleUnlock_C): void {
    const config = DaoLvConfig.getInstance();
    if (!config.msg || !taoistCouple) return;
    config.keep(taoistCouple);
    config.msg.attrs = attrs;
    this.moduleUI!.showInfo();
  }

  private onTaoistCoupleChallenge_C(ladder: TaoistCoupleChallenge_C): void {
    const list = this.moduleUI;
    if (!list?.page) return;
    list.page.showFightInfo(ladder);
    list._list.refresh();
  }
}
