/*
 * Drives the running main screen into states that it otherwise enters only on request. Each entry
 * of `cases` is a separate trigger that works on the main view, the shared role data or dispatched
 * commands, and this box draws nothing of its own.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { Box } from '#engine';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { mainButtons } from '#modules/mainUI/view/mainButtons';
import { NpcTalkPanel } from '#modules/mainUI/view/NpcTalkPanel';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';

/** What the main screen shows only when other features ask for it. */
export class MainScreenGallery extends Box {
  static readonly inGame = true;

  readonly cases = {
    marks: () => this.#showMarks(),
    gains: () => this.#showGains(),
    levelUp: () => this.#levelUp(),
    talk: () => NpcTalkPanel.getInstance().showNpcText('1,2'),
  };

  /**
   * Looked up at each use, so this object can be created before the view exists. A case itself
   * needs the view to be there, as `!` checks nothing at run time.
   */
  get #view() {
    return MainUIModule.getInstance().moduleUI!;
  }

  #showMarks(): void {
    const view = this.#view;
    // Buttons without a red mark are passed over.
    for (const { red } of mainButtons(view)) if (red) RedPointUtil.addRedIcon(red);
    FuncIconModule.getInstance().openFunc({
      list: [{ id: FunctionConst.FUNCTION_SPECIAL_OFFER_GIFT, iconTime: 7200 }],
    });
    DispatchManager.dispatchEventN(ModuleCommand.BAO_JIA_AUTO_ACTIVE, true);
    DispatchManager.dispatchEventN(ModuleCommand.GET_BETTER_BAO_JIA_EQUIP);
    DispatchManager.dispatchEventN(ModuleCommand.DONG_TIAN_POP_EVENT, 1);
    GameData.roleVO.title = '1';
    // Scrolls the strip of functions to the position of `btnWuji`.
    view.panelFun.hScrollBar.value = view.btnWuji.x;
  }

  #showGains(): void {
    const view = this.#view;
    // The second pass runs the same three flights with an amount of zero.
    for (const amount of [1280, 0]) {
      view.flyGold(amount);
      view.flyExp(amount);
      view.flyQxExp(amount);
    }
    view.updateEquip(3);
    view.fightBossEff.playFight();
    view.fightBossEff.onFlyLingPai(-140, -460, { x: 10, y: 13, onEnd: () => {} });
  }

  #levelUp(): void {
    // Changes the shared role data and does not set it back, so each run adds another level. The
    // level goes up first, before the view is told to update.
    GameData.roleVO.level++;
    this.#view.updateRoleStage();
    this.#view.showExpRect();
  }
}
