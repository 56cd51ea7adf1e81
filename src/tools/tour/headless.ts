import { basename } from 'node:path';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { DisplayNode, reportMistake, TabBar } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { settle } from '#modules/base/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { MaskWindowLayer } from '#ui/layers/MaskWindowLayer';
import { checkSkins, checkTexts } from '../inspect/looks';
import { nodesOf, shownNodesOf } from '../inspect/nodes';
import type { Treatment } from './Exception';
import { exceptions } from './exceptions';
import { misplacement } from './placement';
import { allRunning, type Running } from './running';
import { openerOf, type Stop, treatmentOf } from './stops';

/** In this time what a closed window has set in motion comes to rest. */
const AFTERMATH_MS = 3000;
const TABLE = 'src/tools/tour/exceptions.ts';

/** The scene goes on behind all windows: its classes, which bear the names of their files. */
const OF_SCENE = Object.keys(import.meta.glob('/src/world/**/*.ts')).map(path => basename(path, '.ts'));

function shownWindows(): DisplayNode[] {
  const layers = [...LayerManager.layers, LayerManager.plot, LayerManager.tip];
  const all = layers.flatMap(layer => (layer instanceof MaskWindowLayer ? layer.uiList : layer.children));
  return all.filter(node => node.visible && node !== LayerManager.maskLayer);
}

/** The names of the timers and listeners that come and go in a game in which the player does nothing. */
export async function idleNames(ms: number): Promise<Set<string>> {
  const names = new Set<string>();
  for (let passed = 0; passed < ms; passed += 100) {
    await settle(100);
    for (const { name } of allRunning()) names.add(name);
  }
  return names;
}

/** Opens one window of the running game, shows its tabs and closes it. What is wrong is reported as mistakes. */
export class Visit {
  /** All that the window has held. */
  readonly #nodes = new Set<DisplayNode>();
  readonly #treatment: Treatment;
  #windows: DisplayNode[] = [];

  /** `idle` are the names of what runs without any window. */
  constructor(
    private readonly stop: Stop,
    private readonly idle: ReadonlySet<string> = new Set(),
    treatment = treatmentOf(stop),
  ) {
    this.#treatment = treatment;
  }

  async run(): Promise<void> {
    const open = openerOf(this.stop, this.#treatment.params);
    const modules = new Set<object>(WindowRoutes.getInstance().canUseModules);
    const before = new Set(allRunning().map(({ key }) => key));
    await this.#open(open);
    await this.#showTabs();
    await this.#close();
    // A module that the opening has made listens for the whole run.
    const isNewModule = (caller: object) => caller instanceof BaseModule && !modules.has(caller);
    const left = this.#leftOver(allRunning().filter(({ key, caller }) => !before.has(key) && !isNewModule(caller)));
    if (!left.length) return;
    // The hunt and the chat behind the window begin things at any moment. Those end; a leak does not.
    await settle(AFTERMATH_MS);
    const lasting = new Set(allRunning().map(({ key }) => key));
    for (const { name, kind } of left.filter(({ key }) => lasting.has(key))) {
      reportMistake(
        `${name} (${kind}) outlasts the window: end it on leaving the stage, or name it in goesOn in ${TABLE}.`,
      );
    }
  }

  async #open(open: () => void): Promise<void> {
    const others = shownWindows();
    open();
    await settle();
    const own = typeof this.stop === 'number' ? WindowRoutes.getInstance().openerOf(this.stop)?.moduleUI : undefined;
    const shown = shownWindows().filter(window => !others.includes(window) || (own && window.contains(own)));
    this.#windows = shown;
    if (!shown.length && !this.#treatment.noWindow) {
      reportMistake(
        `No window came up. Has its module a parentLayer? Else give params, situations or noWindow in ${TABLE}.`,
      );
    }
    this.#look();
  }

  /** Bars that a tab brings along are gone through too. */
  async #showTabs(seen = new Set<TabBar>()): Promise<void> {
    const bars = this.#windows.flatMap(shownNodesOf).filter(node => node instanceof TabBar);
    const fresh = bars.filter(bar => !seen.has(bar));
    for (const bar of fresh) seen.add(bar);
    for (const bar of fresh.reverse()) {
      const first = bar.selectedIndex;
      for (const [index, item] of [...bar.items].entries()) {
        if (index === first || !item.visible || !bar.onStage) continue;
        bar.selectedIndex = index;
        await settle();
        this.#look();
        await this.#showTabs(seen);
      }
    }
  }

  #look(): void {
    checkSkins();
    checkTexts();
    for (const window of this.#windows.filter(({ onStage }) => onStage)) {
      for (const node of nodesOf(window)) this.#nodes.add(node);
      const wrong = this.#treatment.placed || window.parent === LayerManager.tip ? undefined : misplacement(window);
      if (wrong) reportMistake(`${window.constructor.name} ${wrong}. If that is meant, say placed in ${TABLE}.`);
    }
  }

  /** What its id does not close goes as by a click beside it. */
  async #close(): Promise<void> {
    if (typeof this.stop === 'number') DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, this.stop);
    LayerManager.tip.closeAll();
    for (const window of this.#windows) if (window.parent !== LayerManager.fix) window.removeSelf();
    await settle(AFTERMATH_MS);
  }

  #leftOver(running: readonly Running[]): Running[] {
    const meant = [
      ...OF_SCENE,
      ...exceptions.flatMap(one => ('always' in one ? one.always : [])),
      ...(this.#treatment.goesOn ?? []),
    ];
    return running.filter(({ caller, name }) => {
      const isOfWindow =
        caller instanceof DisplayNode ? this.#nodes.has(caller) && !caller.onStage : !this.idle.has(name);
      return isOfWindow && !meant.some(one => name === one || name.startsWith(`${one}.`));
    });
  }
}
