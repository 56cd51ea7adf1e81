import { notice1 } from '#core/globals';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import type { HiddenWeaponBoxVO, HiddenWeaponDetails_C, HiddenWeaponPower_C, HiddenWeaponReset_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { AnQiPanel } from './view/AnQiPanel';
import { AnQiWindow } from './view/AnQiWindow';

/** The hidden weapons. It asks for all of them when its window opens, and hands the panel what the server says. */
export class AnQiModule extends BaseModule<AnQiWindow> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/anQi.json', 'proto/HiddenWeapon.proto'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_AN_QI, FunctionUIConst.UI_AN_QI);
  }

  protected override onActive(): void {
    this.moduleUI ??= new AnQiWindow(this);
  }

  protected override onOpen(): void {
    const panel = this.#panel;
    this.addSocketListener(Cmd.HiddenWeaponMain_C, panel.showInfo, panel);
    this.addSocketListener(Cmd.HiddenWeaponDrag_C, panel.onDragBack, panel);
    this.addSocketListener(Cmd.HiddenWeaponUp_C, panel.onLevelUp, panel);
    this.addSocketListener(Cmd.HiddenWeaponOpenGrid_C, panel.onOpenBox, panel);
    this.addSocketListener(Cmd.HiddenWeaponTuJian_C, panel.onTjBack, panel);
    this.addSocketListener(Cmd.HiddenWeaponDetails_C, this.onHiddenWeaponDetails_C);
    this.addSocketListener(Cmd.HiddenWeaponReset_C, this.onHiddenWeaponReset_C);
    this.addSocketListener(Cmd.HiddenWeaponOpen_C, panel.onOpenBox, panel);
    this.addSocketListener(Cmd.HiddenWeaponPower_C, this.onHiddenWeaponPower_C);

    this.addMessageListener(ModuleCommand.AN_QI_LEVEL_UP, panel.askDetails, panel);
    this.addMessageListener(ModuleCommand.AN_QI_OPEN_GRID, panel.askToOpen, panel);
    this.addMessageListener(ModuleCommand.AN_QI_DRAG_EVENT, panel.markCells, panel);
    this.addMessageListener(ModuleCommand.AN_QI_TU_JIAN_SKILL_TIPS, panel.showSkillTips, panel);
    this.keepFresh(this.onHiddenWeaponMain_S);
  }

  onHiddenWeaponMain_S(): void {
    this.askFor({}, Cmd.HiddenWeaponMain_S);
  }

  /** Opens a box that is held, else one for its price. */
  openBox({ id, num, type }: HiddenWeaponBoxVO): void {
    const config = AnQiConfig.getInstance();
    const price = Number(config.bxDic.get(id)?.csm);
    if (num <= 0 && !price) notice1('宝箱数量不足');
    else if (num <= 0 && !GameData.roleVO.diamondEnough(price)) Shortfall.offer(ClientConst.DIAMOND);
    else if (!config.checkBagState(type)) notice1('格子不足');
    else if (num > 0) this.sendOnce({ id }, Cmd.HiddenWeaponOpen_S, Cmd.HiddenWeaponOpen_C);
    else this.payOnce({ id }, Cmd.HiddenWeaponOpen_S, Cmd.HiddenWeaponOpen_C);
  }

  private onHiddenWeaponDetails_C({ voDetails }: HiddenWeaponDetails_C): void {
    if (voDetails) this.#panel.showUpPanelInfo(voDetails);
  }

  private onHiddenWeaponReset_C({ voDetails, grid }: HiddenWeaponReset_C): void {
    if (voDetails) this.#panel.showUpPanelInfo(voDetails, true, grid);
  }

  private onHiddenWeaponPower_C({ power }: HiddenWeaponPower_C): void {
    this.#panel.refreshPower(power);
  }

  get #panel(): AnQiPanel {
    return this.moduleUI!.panelView;
  }
}
