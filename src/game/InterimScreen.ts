/*
 * Shows a plain screen with the role's name, its money and a grid of buttons. Entering the scene
 * builds the screen once and sets the role going, and each finished change of scene sets it going
 * again. Resource answers are written into roleVO first, then the money line is redrawn and the
 * rest of the game is told. The buttons open nothing themselves: they dispatch the message that
 * opens a window, and this class hears the window message too, to tell the player when no one
 * answers to the id.
 */
import { notice1 } from '#core/globals';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameData } from '#data/GameData';
import { Box, Button, Label, Panel } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { BaseModule } from '#modules/base/BaseModule';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import type { ResourceRefresh_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ResourceType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { look } from '#ui/controls/look';
import { LayerManager } from '#ui/layers/LayerManager';

const LIGHT = { color: '#fbf9fa', stroke: 2, strokeColor: '#16252b' };

/**
 * The fields of roleVO that a resource answer may write. PURSES picks one by the resource type.
 */
type Purse = 'goldCoin' | 'unBindGold' | 'diamond' | 'diamondFill' | 'honor' | 'contribution';

/**
 * The undefined in the type makes readers of this table check for resource types that are not
 * listed.
 */
const PURSES: Readonly<Record<number, Purse | undefined>> = {
  [ResourceType.GOLD]: 'goldCoin',
  [ResourceType.GOLD_UNBIND]: 'unBindGold',
  [ResourceType.DIAMOND]: 'diamond',
  [ResourceType.DIAMOND_FILL]: 'diamondFill',
  [ResourceType.HONOR]: 'honor',
  [ResourceType.CONTRIBUTION]: 'contribution',
};

const COLUMNS = 3;
const ROWS = 3;
const GAP = 16;
/**
 * A cell is a button with the gap after it, 186 by 76, so places are plain multiples of it.
 */
const CELL = { width: 170 + GAP, height: 60 + GAP };
const MARGIN = 30;
/** What the main scene leaves free. */
const FOOT = 300;

const SHOP = { page: 1, title: 'res/icon/activity/title/shop.png' };
/** What the buttons are called, and what the windows are asked for. Others bear the name of their id. */
const KNOWN: Readonly<Record<number, { readonly label: string; readonly params?: unknown }>> = {
  [FunctionUIConst.UI_BACKAPACK]: { label: '背包' },
  [FunctionUIConst.UI_CASTING]: { label: '熔铸' },
  [FunctionUIConst.UI_EMAIL]: { label: '系统邮件' },
  [FunctionUIConst.UI_EMAIL_DAILY]: { label: '日常邮件' },
  [FunctionUIConst.UI_PROPS_GET_WAY]: { label: '道具来源', params: [230103, 1] },
};

/** Stands in for the main screen and the idle loop: the role sets out, and each window has a plain button. */
export class InterimScreen extends BaseModule<Box> {
  /**
   * Made with the module and not with the screen, so a resource answer that comes before the
   * screen can already set its text.
   */
  readonly #money = new Label();

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.showScreen);
    this.addMessageListener(ModuleCommand.CHANGE_SCENE_COMPLETE, this.setOut);
    this.addSocketListener(Cmd.ResourceRefresh_C, this.onResourceRefresh_C);
    this.addMessageListener(ModuleCommand.OPEN_WINDOW_BY_ID, this.tellMissing);
  }

  private showScreen(): void {
    GameGlobal.loadBar?.hide(true);
    // The event may come again, and the screen made the first time is then kept.
    this.moduleUI ??= this.#makeScreen();
    this.setOut();
  }

  /** The role walks from hang point to hang point. */
  private setOut(): void {
    // The lead role and the scene may be ready in either order. A call that comes too early does
    // nothing, and the next event tries again.
    if (GameData.leadRole && GameData.roleVO.isEnterScene) GameData.leadRole.isFight = true;
  }

  private onResourceRefresh_C({ rvo }: ResourceRefresh_C): void {
    for (const { type, needNum } of rvo) {
      const purse = PURSES[type];
      if (purse) GameData.roleVO[purse] = Number(needNum);
    }
    // Once after all rows, so listeners see the whole answer and not a part of it.
    this.#showMoney();
    this.dispatch(ModuleCommand.UPDATE_RESOURCE);
  }

  /** Some windows lead to others that are still to come. */
  private tellMissing(id: number): void {
    // The buttons are chosen by the same question, so this speaks up for ids that come from
    // elsewhere.
    if (!WindowRoutes.getInstance().openerOf(id)) notice1('该功能尚未开放');
  }

  #makeScreen(): Box {
    const screen = LayerManager.fix.addChild(new Box());
    Object.assign(screen, { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true });
    screen.addChild(Object.assign(new Box(), { left: 0, right: 0, bottom: 0, height: FOOT, backColor: '#16252b' }));
    const { nickName, level, jobStr, power } = GameData.roleVO;
    const text = `${nickName}  ${jobStr}  ${level}级  战力${power}`;
    screen.addChild(Object.assign(new Label(), { ...LIGHT, name: 'txt_role', text, centerX: 0, y: MARGIN }));
    screen.addChild(Object.assign(this.#money, { ...LIGHT, centerX: 0, y: MARGIN + 40 }));
    this.#showMoney();
    const panel = screen.addChild(new Panel());
    // The panel is 558 by 228 and ends 258 above the lower edge, within the 300 of FOOT. The last
    // column carries a gap of 16 with nothing after it, so a shift of 8 brings the visible buttons
    // to the middle.
    Object.assign(panel, { width: COLUMNS * CELL.width, height: ROWS * CELL.height, centerX: GAP / 2, bottom: MARGIN });
    this.#addButtons(panel);
    return screen;
  }

  #showMoney(): void {
    const { coins, diamonds } = GameData.roleVO;
    this.#money.text = `铜钱 ${ConvertUtil.tranGold(coins)}   仙玉 ${ConvertUtil.tranStone(diamonds)}`;
  }

  #addButtons(panel: Panel): void {
    const routes = WindowRoutes.getInstance();
    const windows = Object.entries(FunctionUIConst).filter(([, id]) => routes.openerOf(id));
    for (const [name, id] of windows) {
      // Without an entry in KNOWN, the label is the name less its prefix: UI_ABC becomes ABC, and
      // params stays undefined.
      const { label = name.replace('UI_', ''), params } = KNOWN[id] ?? {};
      this.#addButton(panel, label, () => this.dispatch(ModuleCommand.OPEN_WINDOW_BY_ID, [id, params]));
    }
    // The shop has a message of its own and so is added apart, after the others.
    this.#addButton(panel, '商店', () => this.dispatch(ModuleCommand.OPEN_EXCHANGE_SHOP, [SHOP.page, SHOP.title]));
  }

  #addButton(panel: Panel, label: string, open: () => void): void {
    // The count before adding is the button's index, so the panel must hold nothing but buttons.
    // Index 4 falls in column 1 of row 1, at x 186 and y 76.
    const index = panel.numChildren;
    const place = { x: (index % COLUMNS) * CELL.width, y: Math.floor(index / COLUMNS) * CELL.height };
    const button = Object.assign(new Button(), { ...look.mainButton, ...place, label, labelSize: 26 });
    button.clickHandler = open;
    panel.addChild(button);
  }
}
