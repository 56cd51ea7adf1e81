import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { type DisplayNode, raisePointer, reportMistake } from '#engine';
import { nodeAt } from '#engine/headless/headless';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { FuncIcon } from '#modules/funcIcon/view/FuncIcon';
import { GuideManager } from '#modules/guide/GuideManager';
import { bringIntoView } from '#modules/guide/view/places';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { mainButtons } from '#modules/mainUI/view/mainButtons';
import { WindowManager } from '#modules/window/WindowManager';
import { FunctionConst } from '#tables/FunctionConst';
import { nodesOf } from '#tools/inspect/nodes';
import { shownWindows, titleOf } from '#tools/inspect/screen';
import { middleOf } from '#ui/effects/middleOf';
import { LayerManager } from '#ui/layers/LayerManager';
import type { Network } from './Network';

/** The slowest window has come up. */
const OPENING_MS = 1500;
/** What is told of for a moment, above everything, has gone. */
const NOTICE_MS = 3000;
const FRAME_MS = 100;

/** The button of a closed function only says what opens it. */
function isClosed(window: number): boolean {
  const functions = FuncOpenManager.getInstance();
  const functionId = Math.floor(window / 100);
  return !!functions.getDataById(functionId) && !functions.checkFuncOpen(functionId);
}

/** Without a guild the icon of the guild war only says that one is needed. */
function opensWindow(node: DisplayNode): boolean {
  if (!(node instanceof FuncIcon) || !node.record?.windID) return false;
  return node.functionId !== FunctionConst.FUNCTION_LEGION_FIGHT || !!GameData.roleVO.corpsId;
}

/** The buttons and icons of the main screen that open a window now. */
function waysIn(): DisplayNode[] {
  const buttons = mainButtons(MainUIModule.getInstance().moduleUI!)
    .filter(({ opens, hub }) => hub || (opens && !isClosed(opens)))
    .map(({ control }) => control);
  const icons = nodesOf(FuncIconModule.getInstance().funcIconView!.topIcons).filter(opensWindow);
  return [...buttons, ...icons].filter(control => control.visible && !control.gray);
}

function closeWindows(): void {
  WindowManager.getInstance().removeOtherWindow();
  LayerManager.tip.closeAll();
}

/** Presses them one after the other, and reports those that open nothing. */
export async function checkWaysIn(network: Network, note: (deed: string) => void): Promise<void> {
  // It might let only one of them be pressed.
  GuideManager.getInstance().end();
  await network.pass(NOTICE_MS, FRAME_MS);
  for (const control of waysIn()) {
    // The hunt goes on, and may bring up a window of its own.
    closeWindows();
    const others = shownWindows();
    FuncIconModule.getInstance().funcIconView!.showView(true);
    bringIntoView(control);
    note(`press ${titleOf(control)}`);
    const { x, y } = middleOf(control);
    const hit = nodeAt(x, y);
    if (!hit || !control.contains(hit)) reportMistake(`${titleOf(control)} lies under ${titleOf(hit ?? control)}.`);
    raisePointer('click', control);
    await network.pass(OPENING_MS, FRAME_MS);
    const opened = shownWindows().filter(window => !others.includes(window));
    if (!opened.length) reportMistake(`${titleOf(control)} of the main screen opens nothing.`);
  }
  closeWindows();
}
