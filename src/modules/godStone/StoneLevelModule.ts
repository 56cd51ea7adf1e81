import { goodNews, notice1 } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { ReportManager } from '#modules/report/ReportManager';
import { ADType, type StoneEnd_C, type StoneMain_C, type StoneSpeedUp_C, type StoneUp_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { GodStoneLevelPanel } from './view/GodStoneLevelPanel';

/** The `type` of a speed-up that is as large as a video's. */
const AS_VIDEO = 1;

/** Raises the stone, whose level decides what digging brings. That takes coins and time, and the time can be shortened. */
export class StoneLevelModule extends BaseModule<TabFrame2<GodStoneLevelPanel>> {
  /**
   * The level that was last announced. A new entrance has told the role's level already, but not that it is new. A role
   * on another server may be below it.
   */
  #announced = 0;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.StoneMain_C, this.onStoneMain_C);
    this.addSocketListener(Cmd.StoneUp_C, this.onStoneUp_C);
    this.addSocketListener(Cmd.StoneSpeedUp_C, this.onStoneSpeedUp_C);
    this.addSocketListener(Cmd.StoneEnd_C, this.onStoneEnd_C);
    this.addSocketListener(Cmd.GuildAssistStart_C, this.onGuildAssistStart_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/godStone.json', 'proto/GuildAssist.proto'];
    this.parentLayer = LayerManager.subPanel;
    this.addOpenWindowIds(FunctionUIConst.UI_STONE_LEVEL);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame2({
      titleSkin: 'godStone/img_title.png',
      windowId: FunctionUIConst.UI_STONE_LEVEL,
      panelView: new GodStoneLevelPanel(this),
    });
  }

  protected override onOpen(): void {
    this.keepFresh(this.#askState);
  }

  upgrade(level: number): void {
    const missing = (GodStoneConfig.getInstance().getStoneMode(level)?.stoneUpExp ?? 0) - GameData.roleVO.coins;
    if (missing <= 0) {
      this.sendOnce({}, Cmd.StoneUp_S, Cmd.StoneUp_C);
      return;
    }
    notice1('铜钱不足');
    openById(FunctionUIConst.UI_PROPS_GET_WAY, [ClientConst.COIN, missing]);
  }

  /** The countdown has run out. The server raises the stone, and may do so only once. */
  askEnd(): void {
    this.sendSocketMessage({}, Cmd.StoneEnd_S);
  }

  useItems(num: number): void {
    this.sendOnce({ num }, Cmd.StoneSpeedUp_S, Cmd.StoneSpeedUp_C);
  }

  buySpeedUp(): void {
    this.sendOnce({ type: AS_VIDEO }, Cmd.StoneSpeedUp_S, Cmd.StoneSpeedUp_C);
  }

  /** The server pushes the shorter time when the video has been watched. */
  watchVideo(): void {
    this.dispatch(ModuleCommand.PLAY_AD, ADType.STONE_SPEED_UP);
  }

  askGuild(): void {
    if (GameData.roleVO.corpsId) this.sendOnce({}, Cmd.GuildAssistStart_S, Cmd.GuildAssistStart_C);
    else notice1('未加入帮派，请求失败');
  }

  /** While it is shown. */
  get #panel(): GodStoneLevelPanel | undefined {
    return this.isPop ? this.moduleUI?.panelView : undefined;
  }

  private onStoneMain_C({ level, remainTime, adTime, hasAssist }: StoneMain_C): void {
    this.#panel?.refreshLevel(level);
    this.#panel?.showAssist(hasAssist !== 1);
    this.#panel?.showUpgrade(remainTime);
    this.#panel?.showVideoPause(adTime);
  }

  private onStoneUp_C({ remainTime }: StoneUp_C): void {
    if (remainTime <= 0) this.#askState();
    else this.#panel?.showUpgrade(remainTime);
    this.#panel?.showAssist(true);
  }

  private onStoneSpeedUp_C({ level, remainTime, adTime, type, num }: StoneSpeedUp_C): void {
    this.#panel?.refreshLevel(level, true);
    this.#panel?.showUpgrade(remainTime);
    this.#panel?.showVideoPause(adTime);
    this.#panel?.winAdSpeedUp?.removeSelf();
    if (remainTime > 0) {
      const { adReduceTime = 0, propReduceTime = 0 } = GodStoneConfig.getInstance().stoneBase ?? {};
      goodNews(`升级时间缩短${TimeUtil.getTime23(type === AS_VIDEO ? adReduceTime : propReduceTime * num)}`);
      return;
    }
    goodNews(`藏兵阁成功升级到${level}级`);
    this.onStoneEnd_C({ level });
  }

  /** An end may be told twice: unasked, and as the answer to the window's own countdown. */
  private onStoneEnd_C({ level }: StoneEnd_C): void {
    this.#askState();
    if (level === this.#announced && level === GameData.roleVO.stoneLevel) return;
    this.#announced = level;
    GameData.roleVO.stoneLevel = level;
    this.dispatch(ModuleCommand.STONE_LEVEL_CHANGE);
    ReportManager.event('cangbingge_levelup', { cangbingge_upgrade_level: level });
  }

  private onGuildAssistStart_C(): void {
    this.#panel?.showAssist(false);
  }

  #askState(): void {
    this.askFor({}, Cmd.StoneMain_S);
  }
}
