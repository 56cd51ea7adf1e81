import { type DisplayNode, HtmlText, Label, List, ScrollBox, TabBar, TextInput } from '#engine';
import { click, passTime, type } from '#engine/headless/headless';
import { regainLink, settle } from '#modules/base/headless';
import { LayerManager } from '#ui/layers/LayerManager';
import { isReached, shownNodesOf } from '../inspect/nodes';
import { shownWindows } from '../inspect/screen';

/** A list selects the first entry by itself, or none. */
const SECOND = 1;
/** In this time the details of an entry are there. */
const CHOICE_MS = 100;
/** Times of day and countdowns, which go on by themselves. */
const CLOCK = /(\d+([:：]|天|时|分|秒|小时))+\d*/g;

/** What controls show that may depend on a choice. */
type Looks = ReadonlyMap<DisplayNode, string>;

const shownIn = (windows: readonly DisplayNode[]) => windows.filter(({ onStage }) => onStage).flatMap(shownNodesOf);

/** The second entry of a list, where a player can choose it. */
function secondOf(node: DisplayNode): DisplayNode | undefined {
  const cell = node instanceof List && node.selectEnable && node.array[SECOND] ? node.cellAt(SECOND) : undefined;
  return cell && isReached(cell) ? cell : undefined;
}

/** A click on an entry may open it instead. */
function closeAllBut(windows: readonly DisplayNode[]): void {
  const fresh = shownWindows().filter(window => !windows.includes(window) && window.parent !== LayerManager.fix);
  for (const window of fresh) window.removeSelf();
  LayerManager.tip.closeAll();
}

/** Chooses the second entry of one list at each step, also of those that come up with a choice. */
function* chooseEntries(windows: readonly DisplayNode[]): Generator<void> {
  const seen = new Set<DisplayNode>();
  const others = shownWindows();
  for (;;) {
    const list = shownIn(windows).find(node => !seen.has(node) && secondOf(node));
    if (!list) return;
    seen.add(list);
    click(secondOf(list)!);
    yield;
    closeAllBut(others);
  }
}

/** To the end of all that scrolls, where no window goes by itself. */
function scrollOn(windows: readonly DisplayNode[]): void {
  for (const node of shownIn(windows)) {
    if (!(node instanceof ScrollBox)) continue;
    for (const bar of [node.hScrollBar, node.vScrollBar]) bar.value = bar.value < bar.max ? bar.max : 0;
  }
  passTime();
}

function typeIn(windows: readonly DisplayNode[]): void {
  for (const node of shownIn(windows)) {
    if (node instanceof TextInput && node.editable && isReached(node)) type(node, '1');
  }
}

function lookOf(node: DisplayNode): string | undefined {
  if (node instanceof Label || node instanceof HtmlText || node instanceof TextInput)
    return `"${node.text.replace(CLOCK, '…')}"`;
  const chosen = node instanceof TabBar || node instanceof List ? `entry ${node.selectedIndex}` : undefined;
  if (!(node instanceof ScrollBox)) return chosen;
  return `${chosen ?? 'its content'}, scrolled by ${node.hScrollBar.value + node.vScrollBar.value}`;
}

function looksIn(windows: readonly DisplayNode[]): Looks {
  const looks = new Map<DisplayNode, string>();
  for (const node of shownIn(windows)) {
    const look = lookOf(node);
    if (look !== undefined) looks.set(node, look);
  }
  return looks;
}

/** What a control has shown, and what it shows now. */
export interface Change {
  readonly node: DisplayNode;
  readonly was: string;
  readonly is: string;
}

/** The first control that no longer looks as it did when a lost link is back. */
export async function changeByLink(windows: readonly DisplayNode[]): Promise<Change | undefined> {
  const before = looksIn(windows);
  await regainLink();
  const now = looksIn(windows);
  const changes = [...before].map(([node, was]) => ({ node, was, is: now.get(node) ?? 'gone' }));
  return changes.find(({ was, is }) => is !== was);
}

/** Chooses, types and scrolls wherever that can be done in windows, and tells what a lost link takes back. */
export async function lostChoice(windows: readonly DisplayNode[]): Promise<Change | undefined> {
  for (const _ of chooseEntries(windows)) await settle(CHOICE_MS);
  typeIn(windows);
  scrollOn(windows);
  const change = await changeByLink(windows);
  scrollOn(windows);
  return change;
}
