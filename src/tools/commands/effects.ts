/*
 * Carries out single debugging actions on the running game, from a reload with one more launch
 * parameter to tinted fighters and a test flight of items. The functions do not call each other.
 * They look up the shared managers when they run, and leave out a view, role or map that is
 * absent. The only state kept here is whether the platform's console is on.
 */
import { notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { ColorFilter, onFault } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TempletManager } from '#ui/animation/TempletManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { BitmapSceneMap } from '#world/map/BitmapSceneMap';

declare global {
  /** The panel of a remote debugger, on pages that carry one. */
  var remoteDebugPanel: HTMLElement | undefined;
}

const TEST_ITEMS = '41021,20,0|43211,20,0|45320,1,0|411006,2,0|411035,1,0|41102,999,0|41003,1,0';
const MATRIX_LENGTH = 20;
const ROUND_ROLE = 80;
const SHADE_MS = 1000;

let isPlatformConsoleShown = false;

export function goTo(parameter: string): void {
  // The fragment is cut off first, as text behind a # would not belong to the query. With ?a=1#top
  // and b=2 the page loads ?a=1&b=2.
  location.href = `${location.href.split('#')[0]}${location.search ? '&' : '?'}${parameter}`;
}

export function clearSkeletons(): void {
  TempletManager.instance.clearAll();
  const view = MainUIModule.getInstance().moduleUI;
  view?.updateHorseLv();
  view?.updatePet(GameData.battlePet);
}

export function toggleMainScreen(digits: string): void {
  const views = { 1: MainUIModule.getInstance().moduleUI, 2: FuncIconModule.getInstance().funcIconView };
  // '11' flips the first view just once, since each view is looked up in the text and not each
  // digit among the views.
  for (const [digit, view] of Object.entries(views)) if (view && digits.includes(digit)) view.visible = !view.visible;
}

export function tintFighters(numbers: string): void {
  const matrix = numbers.split(',').map(Number);
  if (matrix.length !== MATRIX_LENGTH) {
    notice1('参数数量要为20个');
    return;
  }
  const filters = [new ColorFilter(matrix)];
  for (const thing of BitmapSceneMap.instance?.elementLayer.allLiveThingDict.values() ?? []) thing.filters = filters;
}

export function flyItems(): void {
  LayerManager.flyItem.showItemToBag(TEST_ITEMS);
  const role = GameData.leadRole;
  if (!role) return;
  // Leaves ROUND_ROLE free on every side. A half width of 30 gives 110, so the rectangle is 220
  // wide; a body 150 high gives 310, from 230 above screenY to 80 below it.
  const [half, height] = [role.bodyHalfWidth + ROUND_ROLE, role.bodyHeight + 2 * ROUND_ROLE];
  LayerManager.showMaskRect(
    { x: role.screenX - half, y: role.screenY + ROUND_ROLE - height, width: 2 * half, height },
    SHADE_MS,
  );
}

/** The scene draws the role anew. */
export function changeRole(field: string, value: string): void {
  // Written before the event goes out, so that listeners, who are handed the same object, find the
  // new value.
  GameData.roleVO.setAttribute(field, value);
  DispatchManager.dispatchEventN(ModuleCommand.change_role_logo, GameData.roleVO);
}

export function openFunctions(ids: readonly number[]): void {
  FuncIconModule.getInstance().openFunc({ list: ids.map(id => ({ id, iconTime: 0 })) });
}

export function togglePlatformConsole(): void {
  isPlatformConsoleShown = !isPlatformConsoleShown;
  GameGlobal.swan?.setEnableDebug?.({ enableDebug: isPlatformConsoleShown });
}

export function showFaults(): void {
  globalThis.remoteDebugPanel?.style.setProperty('display', 'block');
  onFault(fault => {
    console.error(fault);
    Alert.show(HtmlUtil.escape(`${fault}`), { twoButtons: false });
  });
}
