import { DispatchManager } from '#core/schedule/DispatchManager';
import { type DisplayNode, TabBar } from '#engine';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { shownNodesOf } from '../inspect/nodes';
import { shownWindows } from '../inspect/screen';
import type { Stop } from './stops';

/** What a stop has brought up. `others` were shown before it was opened. */
export function windowsOf(stop: Stop, others: readonly DisplayNode[]): DisplayNode[] {
  const own = typeof stop === 'number' ? WindowRoutes.getInstance().openerOf(stop)?.moduleUI : undefined;
  return shownWindows().filter(window => !others.includes(window) || (own && window.contains(own)));
}

/** Notices come up by themselves, on the top layer and on the main screen. There only the module's own window counts. */
export function hasComeUp(stop: Stop, others: readonly DisplayNode[]): boolean {
  if (typeof stop === 'number' && WindowRoutes.getInstance().openerOf(stop)?.isPop) return true;
  return windowsOf(stop, others).some(({ parent }) => parent !== LayerManager.top && parent !== LayerManager.fix);
}

/** Selects one further tab at each step. Bars that a tab brings along are gone through too. */
export function* turnTabs(windows: readonly DisplayNode[], seen = new Set<TabBar>()): Generator<void> {
  const bars = windows.flatMap(shownNodesOf).filter(node => node instanceof TabBar);
  const fresh = bars.filter(bar => !seen.has(bar));
  for (const bar of fresh) seen.add(bar);
  for (const bar of fresh.reverse()) {
    const first = bar.selectedIndex;
    for (const [index, item] of [...bar.items].entries()) {
      if (index === first || !item.visible || !bar.onStage) continue;
      bar.selectedIndex = index;
      yield;
      yield* turnTabs(windows, seen);
    }
  }
}

/** Lets `shown` deal with each further tab. */
export async function showTabs(windows: readonly DisplayNode[], shown: () => Promise<void>): Promise<void> {
  for (const _ of turnTabs(windows)) await shown();
}

/** What its id does not close goes as by a click beside it. */
export function closeWindows(stop: Stop, windows: readonly DisplayNode[]): void {
  if (typeof stop === 'number') DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, stop);
  LayerManager.tip.closeAll();
  for (const window of windows) if (window.parent !== LayerManager.fix) window.removeSelf();
}
