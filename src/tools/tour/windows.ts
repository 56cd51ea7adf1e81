import { DispatchManager } from '#core/schedule/DispatchManager';
import { type DisplayNode, TabBar } from '#engine';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { MaskWindowLayer } from '#ui/layers/MaskWindowLayer';
import { shownNodesOf } from '../inspect/nodes';
import type { Stop } from './stops';

export function shownWindows(): DisplayNode[] {
  const layers = [...LayerManager.layers, LayerManager.plot, LayerManager.tip];
  const all = layers.flatMap(layer => (layer instanceof MaskWindowLayer ? layer.uiList : layer.children));
  return all.filter(node => node.visible && node !== LayerManager.maskLayer);
}

/** What a stop has brought up. `others` were shown before it was opened. */
export function windowsOf(stop: Stop, others: readonly DisplayNode[]): DisplayNode[] {
  const own = typeof stop === 'number' ? WindowRoutes.getInstance().openerOf(stop)?.moduleUI : undefined;
  return shownWindows().filter(window => !others.includes(window) || (own && window.contains(own)));
}

/** Selects one tab after the other, and lets `shown` deal with each. Bars that a tab brings along are gone through too. */
export async function showTabs(
  windows: readonly DisplayNode[],
  shown: () => Promise<void>,
  seen = new Set<TabBar>(),
): Promise<void> {
  const bars = windows.flatMap(shownNodesOf).filter(node => node instanceof TabBar);
  const fresh = bars.filter(bar => !seen.has(bar));
  for (const bar of fresh) seen.add(bar);
  for (const bar of fresh.reverse()) {
    const first = bar.selectedIndex;
    for (const [index, item] of [...bar.items].entries()) {
      if (index === first || !item.visible || !bar.onStage) continue;
      bar.selectedIndex = index;
      await shown();
      await showTabs(windows, shown, seen);
    }
  }
}

/** What its id does not close goes as by a click beside it. */
export function closeWindows(stop: Stop, windows: readonly DisplayNode[]): void {
  if (typeof stop === 'number') DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, stop);
  LayerManager.tip.closeAll();
  for (const window of windows) if (window.parent !== LayerManager.fix) window.removeSelf();
}
