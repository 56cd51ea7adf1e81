import { notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { AdventureConfig } from '#data/progress/AdventureConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { CopyMain_C, CopyReward_C, TurnbaseMultiFight_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { ReportManager } from '../report/ReportManager';
import { landOf } from '../scene/landOf';
import { MaoXianFrame } from './view/MaoXianFrame';

const fid = FunctionConst.FUNCTION_MAO_XIAN;

/** The main line of stages. The chapter that the player has reached is the map of the main scene. */
export class MaoXianModule extends BaseModule<MaoXianFrame> {
  protected override initListeners(): void {
    this.addSocketListener(Cmd.CopyMain_C, this.onCopyMain_C);
    this.addSocketListener(Cmd.CopyReward_C, this.onCopyReward_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Copy.proto', 'res/ui/maoXian.json'];
    this.addOpenWindowIds(fid, FunctionUIConst.UI_MAO_XIAN);
  }

  override openWindow(id: number): void {
    if (id === FunctionUIConst.UI_MAO_XIAN && FuncOpenManager.getInstance().checkFuncOpen(fid)) this.show();
  }

  protected override onActive(): void {
    this.moduleUI ??= new MaoXianFrame(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.TurnbaseMultiFight_C, this.onTurnbaseMultiFight_C);
    this.addMessageListener(ModuleCommand.PRIVILEGE_LEVEL_CHANGE, this.#refresh);
    this.keepFresh(this.onCopyMain_S);
  }

  onCopyMain_S(): void {
    this.askFor({ fid }, Cmd.CopyMain_S);
  }

  onCopyReward_S(gid: number): void {
    this.sendOnceEach({ fid, gid }, Cmd.CopyReward_S, Cmd.CopyReward_C);
  }

  fight(): void {
    const { msg } = AdventureConfig.getInstance();
    const next = msg?.vos[0];
    if (!next) return;
    if (msg.gkId && msg.gkId === next.nextGkId) notice1('已达最高关卡');
    else this.dispatch(ModuleCommand.START_FIGHT, [fid, next.nextGkId, next.maxRound]);
  }

  private onCopyMain_C(state: CopyMain_C): void {
    if (state.fid !== fid) return;
    AdventureConfig.getInstance().msg = state;
    GameData.roleVO.gkId = state.gkId;
    this.#refresh();
    if (state.vos[0]) this.#enterChapter(state.vos[0].chapter);
    ReportManager.event('cdjh_mainline_display', { mainline_current_floor: GameData.chapter });
  }

  private onCopyReward_C(reply: CopyReward_C): void {
    if (reply.fid !== fid) return;
    const { msg } = AdventureConfig.getInstance();
    if (msg) msg.getIds = [...new Set([...msg.getIds, reply.gid])];
    this.#refresh();
    showRewards(reply.rewards);
  }

  private onTurnbaseMultiFight_C({ rewards, isWin }: TurnbaseMultiFight_C): void {
    if (rewards?.functionId === fid) {
      // The prefixes differ, but the statistics know the events by these names.
      if (isWin) ReportManager.event('cdjh_mainline_success', { mainline_success_floor: GameData.chapter });
      else ReportManager.event('cjdh_mainline_failure', { mainline_failure_floor: GameData.chapter });
    }
    this.onCopyMain_S();
  }

  #enterChapter(chapter: number): void {
    if (chapter === GameData.chapter) return;
    GameData.chapter = chapter;
    const land = landOf(chapter);
    if (land) this.dispatch(ModuleCommand.START_CHANGE_MAP, Number(land.mapId));
  }

  #refresh(): void {
    this.moduleUI?.panelView.refresh();
  }
}
