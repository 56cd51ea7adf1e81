import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { openById } from '#data/openById';
import { startGameData } from '#data/startGameData';
import { type DisplayNode, stage } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { arrivals } from '#tools/inspect/arrivals';
import { nodesOf } from '#tools/inspect/nodes';
import { FlyItemLayer } from '#ui/effects/FlyItemLayer';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { CommonModule } from '../common/CommonModule';
import type { CongratulateGet } from '../common/view/CongratulateGet';
import { ConnectionModule } from '../connection/ConnectionModule';
import { WindowRoutes } from './WindowRoutes';

const POPUP_MS = 1000;
const ANSWER_MS = 100;
const FRAME_MS = 17;
/** In this time a window has come up and been filled. */
const REST_MS = 500;

/**
 * Starts the core, the player's data, the layers and the window router afresh: for `beforeEach` of features. What the
 * server refuses is told as in the game.
 */
export function startModules(): void {
  startCore();
  startGameData();
  LayerManager.reset();
  LayerManager.createLayers({ flyItem: new FlyItemLayer() });
  Alert.parentLayer = undefined;
  CommonModule.getInstance();
  ConnectionModule.getInstance();
}

/** Opens a window by its id, as the main screen does. */
export function openWindow(id: number): void {
  if (!WindowRoutes.getInstance().openerOf(id)) throw new Error(`No module opens the window ${id}`);
  openById(id);
}

/** Lets some ms pass, in which every file and every answer of the local world arrives at once. */
export async function settle(ms = REST_MS): Promise<void> {
  for (let passed = 0; passed < ms; passed += FRAME_MS) {
    await arrivals();
    passTime(FRAME_MS);
  }
  await arrivals();
}

/** Clicks a control, and lets the answer come. */
export async function press(control: DisplayNode, ms = REST_MS): Promise<void> {
  click(control);
  await settle(ms);
}

/** Clicks controls one after the other, each once the server has answered the last. */
export async function pressEach(...controls: readonly DisplayNode[]): Promise<void> {
  for (const control of controls) await press(control, ANSWER_MS);
}

/** The link to the server has been lost and is back: whatever is shown asks for its contents again. */
export async function regainLink(): Promise<void> {
  DispatchManager.dispatchEvent(ModuleCommand.Quick_Login_Enter);
  DispatchManager.dispatchEvent(ModuleCommand.CONTENTS_OLD);
  await settle(ANSWER_MS);
}

/** The small window that lies on top. */
export const topWindow = <Window = DisplayNode>() => LayerManager.subPanel.uiList.at(-1) as Window;

/** The alerts that are shown, on whatever layer. */
export const alerts = (within: DisplayNode = stage) => nodesOf(within).filter(node => node instanceof Alert);

/** What a control reads, without its markup. */
export const plain = ({ text }: { text: string }) => HtmlUtil.filterHtml(text);

/** The items whose source window is asked for, from now on. */
export function hearSources(): number[] {
  const sources: number[] = [];
  const note = (id: number, params?: unknown) =>
    id === FunctionUIConst.UI_PROPS_GET_WAY && sources.push((params as number[])[0]!);
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, note, sources);
  return sources;
}

/** The popup with what the player got, while it is shown. */
export function rewardPopup(): CongratulateGet | undefined {
  return LayerManager.singlePanel.uiList[0] as CongratulateGet | undefined;
}

/** Waits for that popup and closes it. Returns what it showed, as "template x count". */
export async function takeRewards(): Promise<string[]> {
  await until(rewardPopup, 'the rewards');
  passTime(POPUP_MS);
  const popup = rewardPopup()!;
  const items = popup.listReward.cells.map(({ dataSource }) => `${dataSource!.tempId} x${dataSource!.num}`);
  click(popup);
  return items;
}
