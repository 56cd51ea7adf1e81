import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { openById } from '#data/openById';
import type {
  KillDemonTowerAuto_C,
  KillDemonTowerCancl_C,
  KillDemonTowerClean_C,
  KillDemonTowerMain_C,
  KillDemonTowerSelectAttr_C,
  XmExtAttrVO,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import type { FightResultVO } from '../fight/FightResultVO';
import { outcomeOf, reportCopy } from '../report/reportCopy';
import { XiangMoTaFrame } from './view/XiangMoTaFrame';
import type { XiangMoTaPanel } from './view/XiangMoTaPanel';

const FUNCTION = FunctionConst.FUNCTION_XIANG_MO_TA;

/** The demon tower: stage after stage, with bonuses that the player picks on the way. */
export class XiangMoTaModule extends BaseModule<XiangMoTaFrame> {
  /** The window was opened for the sake of a bonus. */
  #isToChoose = false;

  protected override initListeners(): void {
    // The result of a fight reads the state too, and its player may have closed the window.
    this.addSocketListener(Cmd.KillDemonTowerMain_C, this.onKillDemonTowerMain_C);
    this.addSocketListener(Cmd.KillDemonTowerClean_C, this.onKillDemonTowerClean_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/KillDemonTower.proto', 'res/ui/xiangMoTa.json'];
    this.addOpenWindowIds(FUNCTION, FunctionUIConst.UI_XIANG_MO_TA);
  }

  protected override onActive(): void {
    this.moduleUI ??= new XiangMoTaFrame(this);
  }

  protected override onOpen(): void {
    const view = this.#view;
    this.addSocketListener(Cmd.KillDemonTowerAttr_C, view.showChooseInfo, view);
    this.addSocketListener(Cmd.KillDemonTowerSelectAttr_C, this.onKillDemonTowerSelectAttr_C);
    this.addSocketListener(Cmd.KillDemonTowerCancl_C, this.onKillDemonTowerCancl_C);
    this.addSocketListener(Cmd.KillDemonTowerRanking_C, view.showRank, view);
    this.addSocketListener(Cmd.KillDemonTowerAutoSet_C, view.setBtn, view);
    this.addSocketListener(Cmd.KillDemonTowerAuto_C, this.onKillDemonTowerAuto_C);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.#report);
    this.addMessageListener(ModuleCommand.REFRESH_SET_SHOW, view.refreshPreferences, view);
    this.keepFresh(this.onKillDemonTowerMain_S);
    if (this.#isToChoose) this.onKillDemonTowerAttr_S();
    this.#isToChoose = false;
  }

  /** Sweeps, asks for the bonus that is due, or fights: whichever comes first. */
  goOn(): void {
    const { msg, obj } = XiangMoTaData.getInstance();
    if (!msg) return;
    if (msg.canClean === 1) this.onKillDemonTowerClean_S();
    else if (msg.addCount > 0) this.onKillDemonTowerAttr_S();
    else this.dispatch(ModuleCommand.START_FIGHT, [FUNCTION, msg.id, obj.condition]);
  }

  /** Shows what a fight has brought to choose from, also to a player who has left the tower meanwhile. */
  chooseBonus(): void {
    if (this.isPop) return void this.onKillDemonTowerAttr_S();
    this.#isToChoose = true;
    openById(FunctionUIConst.UI_XIANG_MO_TA);
  }

  onKillDemonTowerMain_S(): void {
    this.askFor({}, Cmd.KillDemonTowerMain_S);
  }

  onKillDemonTowerAttr_S(): void {
    this.askFor({}, Cmd.KillDemonTowerAttr_S);
  }

  onKillDemonTowerSelectAttr_S(chosen: XmExtAttrVO, replaced?: XmExtAttrVO): void {
    const change = replaced && { changeKey: replaced.key, changeKeyQuality: `${replaced.quality}` };
    const request = { skillKey: chosen.key, skillKeyQuality: `${chosen.quality}`, ...change };
    this.payOnce(request, Cmd.KillDemonTowerSelectAttr_S, Cmd.KillDemonTowerSelectAttr_C);
  }

  onKillDemonTowerCancl_S(): void {
    this.payOnce({}, Cmd.KillDemonTowerCancl_S, Cmd.KillDemonTowerCancl_C);
  }

  onKillDemonTowerClean_S(): void {
    this.sendOnce({}, Cmd.KillDemonTowerClean_S, Cmd.KillDemonTowerClean_C);
  }

  onKillDemonTowerRanking_S(): void {
    this.askFor({}, Cmd.KillDemonTowerRanking_S, this.#view.ranking);
  }

  private onKillDemonTowerMain_C(state: KillDemonTowerMain_C): void {
    const tower = XiangMoTaData.getInstance();
    tower.msg = state;
    tower.setData();
    if (!this.isPop) return;
    this.#view.showInfo(state);
    this.#view.countToReset(state);
    if (this.#view.isChoosing) this.#renewOffer(state);
    reportCopy('xiangmota', 'display', state.id);
  }

  private onKillDemonTowerSelectAttr_C({ attr, attr2, addCount }: KillDemonTowerSelectAttr_C): void {
    this.#change({ attr, addCount });
    if (addCount > 0) this.#view.showChooseInfo({ attr, refreshAttr: attr2 });
    else this.#view.closeChoice();
  }

  private onKillDemonTowerCancl_C({ addCount }: KillDemonTowerCancl_C): void {
    this.#change({ addCount });
    if (addCount > 0) this.onKillDemonTowerAttr_S();
    else this.#view.closeChoice();
  }

  private onKillDemonTowerAuto_C({ attr }: KillDemonTowerAuto_C): void {
    this.#change({ attr });
  }

  private onKillDemonTowerClean_C({ id, rewards }: KillDemonTowerClean_C): void {
    this.#change({ id, canClean: 0 });
    showRewards(rewards);
  }

  /** A choice may have been confirmed while the link was lost. */
  #renewOffer({ addCount }: KillDemonTowerMain_C): void {
    if (addCount > 0) this.onKillDemonTowerAttr_S();
    else this.#view.closeChoice();
  }

  get #view(): XiangMoTaPanel {
    return this.moduleUI!.panelView;
  }

  #change(fields: Partial<KillDemonTowerMain_C>): void {
    const { msg } = XiangMoTaData.getInstance();
    if (msg) this.#view.showInfo(Object.assign(msg, fields));
  }

  #report(result: FightResultVO): void {
    const { msg } = XiangMoTaData.getInstance();
    if (msg && result.functionId === FUNCTION) reportCopy('xiangmota', outcomeOf(result), msg.id);
  }
}
