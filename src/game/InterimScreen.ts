import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Box, Button, Label, Panel } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { BaseModule } from '#modules/BaseModule';
import { WindowRoutes } from '#modules/WindowRoutes';
import type { EnterScene_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { PkType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';

const COLUMNS = 3;
const CELL = { width: 220, height: 76 };
const MARGIN = 30;

/** Stands in for the scene and the main screen: the role enters the game, and each window has a plain button. */
export class InterimScreen extends BaseModule<Box> {
  protected override initListeners(): void {
    this.addSocketListener(Cmd.EnterScene_C, this.onEnterScene_C);
  }

  start(): void {
    this.sendSocketMessage({ mapId: GameData.roleVO.mapId }, Cmd.EnterScene_S);
  }

  private onEnterScene_C(message: EnterScene_C): void {
    this.#takeRole(message);
    FuncOpenManager.getInstance().initFuncOpen(message.openIds);
    GlobalFlags.createEffectEnd = true;
    GameGlobal.loadBar?.hide(true);
    this.moduleUI ??= this.#makeScreen();
    this.dispatch(ModuleCommand.Login_Enter_Scene);
  }

  #takeRole(message: EnterScene_C): void {
    const { roleVO } = GameData;
    const { stoneLv: stoneLevel, lingZhenLv, horseTid, isRecharge: hadRecharge, rmb, totalRmb } = message;
    Object.assign(roleVO, { isEnterScene: true, stoneLevel, lingZhenLv, horseTid, hadRecharge, rmb, totalRmb });
    roleVO.updateUserVO(message.userVO);
    roleVO.updatePrivilege(message);
    roleVO.updateUserLoginVO(message.userLoginVO);
    roleVO.updateBattleAttributeVO(message.attrs);
    roleVO.updateUserResourceVO(message.resources);
    roleVO.pkType ||= PkType.PK_PEACE;
    GameData.battlePet = message.fightPet;
    GameData.oldPower = roleVO.power;
    GameData.chapter = message.chapter || GameData.chapter;
  }

  #makeScreen(): Box {
    const screen = LayerManager.fix.addChild(new Box());
    Object.assign(screen, { left: 0, right: 0, top: 0, bottom: 0, backColor: '#8fa39a' });
    const { nickName, level, jobStr, power } = GameData.roleVO;
    const text = `${nickName}  ${jobStr}  ${level}级  战力${power}`;
    screen.addChild(Object.assign(new Label(), { name: 'txt_role', text, centerX: 0, y: MARGIN }));
    const panel = screen.addChild(new Panel());
    Object.assign(panel, { left: MARGIN, right: MARGIN, top: CELL.height + MARGIN, bottom: MARGIN });
    this.#addButtons(panel);
    return screen;
  }

  #addButtons(panel: Panel): void {
    const routes = WindowRoutes.getInstance();
    const windows = Object.entries(FunctionUIConst).filter(([, id]) => routes.openerOf(id));
    windows.forEach(([name, id], index) => {
      const button = panel.addChild(new Button());
      Object.assign(button, { skin: 'common/btn_1.png', label: name.replace('UI_', ''), labelSize: 16 });
      Object.assign(button, { x: (index % COLUMNS) * CELL.width, y: Math.floor(index / COLUMNS) * CELL.height });
      button.on('click', this, this.#open, [id]);
    });
  }

  #open(id: number): void {
    this.dispatch(ModuleCommand.OPEN_WINDOW_BY_ID, [id]);
  }
}
