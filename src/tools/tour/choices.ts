import { type DisplayNode, HtmlText, Label, List, ScrollBox, TabBar } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { LayerManager } from '#ui/layers/LayerManager';
import { isReached, pathOf, shownNodesOf } from '../inspect/nodes';
import { shownWindows } from '../inspect/screen';

/** A list selects the first entry by itself, or none. */
const SECOND = 1;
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
export function* chooseEntries(windows: readonly DisplayNode[]): Generator<void> {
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
export function scrollOn(windows: readonly DisplayNode[]): void {
  for (const node of shownIn(windows)) {
    if (!(node instanceof ScrollBox)) continue;
    for (const bar of [node.hScrollBar, node.vScrollBar]) bar.value = bar.value < bar.max ? bar.max : 0;
  }
  passTime();
}

function lookOf(node: DisplayNode): string | undefined {
  if (node instanceof Label || node instanceof HtmlText) return `"${node.text.replace(CLOCK, '…')}"`;
  const chosen = node instanceof TabBar || node instanceof List ? `entry ${node.selectedIndex}` : undefined;
  if (!(node instanceof ScrollBox)) return chosen;
  return `${chosen ?? 'its content'}, scrolled by ${node.hScrollBar.value + node.vScrollBar.value}`;
}

export function looksIn(windows: readonly DisplayNode[]): Looks {
  const looks = new Map<DisplayNode, string>();
  for (const node of shownIn(windows)) {
    const look = lookOf(node);
    if (look !== undefined) looks.set(node, look);
  }
  return looks;
}

/** The first control that no longer looks as it did. */
export function changeSince(before: Looks, windows: readonly DisplayNode[]): string | undefined {
  const now = looksIn(windows);
  const changed = [...before].find(([node, look]) => now.get(node) !== look);
  if (!changed) return undefined;
  const [node, look] = changed;
  return `${pathOf(node)} showed ${look}, and now ${now.get(node) ?? 'is gone'}`;
}
