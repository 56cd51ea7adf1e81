import { basename } from 'node:path';
import { DisplayNode, reportMistake } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { settle } from '#modules/base/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { LayerManager } from '#ui/layers/LayerManager';
import { checkSkins, checkTexts } from '../inspect/looks';
import { nodesOf } from '../inspect/nodes';
import type { Treatment } from './Exception';
import { exceptions } from './exceptions';
import { misplacement } from './placement';
import { allRunning, type Running } from './running';
import { openerOf, type Stop, treatmentOf } from './stops';
import { closeWindows, shownWindows, showTabs, windowsOf } from './windows';

/** In this time what a closed window has set in motion comes to rest. */
const AFTERMATH_MS = 3000;
const TABLE = 'src/tools/tour/exceptions.ts';

/** The scene goes on behind all windows: its classes, which bear the names of their files. */
const OF_SCENE = Object.keys(import.meta.glob('/src/world/**/*.ts')).map(path => basename(path, '.ts'));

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
    await showTabs(this.#windows, () => settle().then(() => this.#look()));
    closeWindows(this.stop, this.#windows);
    await settle(AFTERMATH_MS);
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
    this.#windows = windowsOf(this.stop, others);
    if (!this.#windows.length && !this.#treatment.noWindow) {
      reportMistake(
        `No window came up. Has its module a parentLayer? Else give params, situations or noWindow in ${TABLE}.`,
      );
    }
    this.#look();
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
