import { basename } from 'node:path';
import { Connection } from '#core/net/Connection';
import { DisplayNode, reportMistake } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { regainLink, settle } from '#modules/base/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { LayerManager } from '#ui/layers/LayerManager';
import { checkSkins, checkTexts } from '../inspect/looks';
import { nodesOf, pathOf } from '../inspect/nodes';
import { shownWindows } from '../inspect/screen';
import { lostChoice } from './choices';
import type { Treatment } from './Exception';
import { exceptions } from './exceptions';
import { misplacement } from './placement';
import { allRunning, type Running } from './running';
import { openerOf, type Stop, treatmentOf } from './stops';
import { closeWindows, showTabs, windowsOf } from './windows';

/** In this time what a closed window has set in motion comes to rest. */
const AFTERMATH_MS = 3000;
const ENGINE = 'src/engine/README.md';
const TABLE = 'src/tools/tour/exceptions.ts';

const ALWAYS = exceptions.flatMap(one => ('always' in one ? one.always : []));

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

/**
 * The names of what the server is asked for meanwhile. The link's sign of life asks for nothing. With `deeds`, those are
 * noted there too that would cost the player a whole login if the link were lost now.
 */
export async function requestsDuring(play: () => Promise<void>, deeds?: Set<string>): Promise<Set<string>> {
  const names = new Set<string>();
  globalThis.cmdLog = (_, name) => {
    if (!name.endsWith('_S') || name === 'Idle_S') return;
    names.add(name);
    if (Connection.getInstance().isRoleInDoubt) deeds?.add(name);
  };
  await play();
  globalThis.cmdLog = undefined;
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
    const deeds = new Set<string>();
    const asked = await requestsDuring(() => this.#open(open), deeds);
    this.#checkDeeds(deeds);
    await this.#loseLink(asked);
    await this.#keepChoices();
    await showTabs(this.#windows, async () => {
      await settle();
      this.#look();
      await this.#keepChoices();
    });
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

  /** Whoever only looks has done nothing. */
  #checkDeeds(deeds: ReadonlySet<string>): void {
    const unmeant = [...deeds].filter(name => !ALWAYS.includes(name));
    if (unmeant.length) reportMistake(`${unmeant} counts as a deed of the player: send questions by askFor.`);
  }

  /** What was asked for at the opening may have been lost with the link, and the window would stay blank. */
  async #loseLink(asked: ReadonlySet<string>): Promise<void> {
    const again = await requestsDuring(regainLink);
    const meant = [...ALWAYS, ...(this.#treatment.asksOnce ?? [])];
    const lost = [...asked].filter(name => !again.has(name) && !meant.includes(name));
    if (lost.length) reportMistake(`${lost} may be lost with the link: ask by keepFresh, or see asksOnce in ${TABLE}.`);
  }

  /** Contents that come again change nothing that the player has chosen. */
  async #keepChoices(): Promise<void> {
    const change = await lostChoice(this.#windows);
    if (!change) return;
    const { node, was, is } = change;
    reportMistake(
      `${pathOf(node)} showed ${was}, and now ${is}: a choice is lost with the link. See "Contents that come again" in ${ENGINE}.`,
    );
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
    const meant = [...OF_SCENE, ...ALWAYS, ...(this.#treatment.goesOn ?? [])];
    return running.filter(({ caller, name }) => {
      const isOfWindow =
        caller instanceof DisplayNode ? this.#nodes.has(caller) && !caller.onStage : !this.idle.has(name);
      return isOfWindow && !meant.some(one => name === one || name.startsWith(`${one}.`));
    });
  }
}
