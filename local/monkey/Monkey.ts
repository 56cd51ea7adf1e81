import { onTestFinished, vi } from 'vitest';
import { Connection } from '#core/net/Connection';
import { GameData } from '#data/GameData';
import { clock, Dispatcher, type DisplayNode, reportFault, reportMistake, stage, timers } from '#engine';
import { takeFaults } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { SystemUtil } from '#platform/SystemUtil';
import { checkTexts } from '#tools/inspect/looks';
import { obstacle, shownWindows } from '#tools/inspect/screen';
import { allStops, openerOf, type Stop, treatmentOf } from '#tools/tour/stops';
import { closeWindows, windowsOf } from '#tools/tour/windows';
import { Chance } from '../Chance';
import { MINUTE, SECOND } from '../Clock';
import { prepareGame } from '../headless';
import type { Player } from '../Player';
import type { World } from '../server';
import { Finger } from './Finger';
import { forcedGuide } from './forcedGuide';
import { checkOpenings, Growth } from './Growth';
import { checkHoldings } from './holdings';
import { Mishaps } from './Mishaps';
import { Network } from './Network';
import { situationsOf } from './situationsOf';
import { Till } from './Till';
import { checkWaysIn } from './waysIn';

/** So many presses lie between two returns to the main screen. */
const OUTING = 25;
/** The longest fight ends in the time of so many presses. */
const WAY_HOME = 400;
const DEEDS_TOLD = 25;
const PAUSES_MS = [0, 50, 100, 100, 200, 350, 350, 600, 1500];
const DELAYS_MS = [0, 0, 50, 200, 600];
const FILE_DELAYS_MS = [0, 0, 100, 800, 3000];
/** Who has been put out, or has lost his link for good, finds the way out of the alert. */
const LINK_PATIENCE_MS = 30 * SECOND;

/** Where the game has no pictures yet, the page asks whether to try again. */
function agreeWithPage(): void {
  GameGlobal.showAlert = (_, yes) => {
    timers.delay(SECOND, () => yes?.run());
    return new Dispatcher();
  };
}

/** A player who presses whatever can be pressed, on a bad link and under a clock that jumps. A seed is one game. */
export class Monkey {
  static async enter(seed: number): Promise<Monkey> {
    const chance = new Chance(seed);
    const drawn = situationsOf(seed, chance);
    const { world, start, reload } = await prepareGame({ situations: drawn, features: { forcedGuide } });
    world.game.isLively = true;
    // The clipboard is the page's.
    const clipboard = vi.spyOn(SystemUtil, 'setClipboard').mockReturnValue(true);
    // The page reports these too. The runner would, but without seed and presses.
    process.on('unhandledRejection', reportFault);
    onTestFinished(() => {
      clipboard.mockRestore();
      process.off('unhandledRejection', reportFault);
    });
    const monkey = new Monkey(seed, drawn, chance, world, reload);
    vi.stubGlobal('location', { reload: () => (monkey.#hasLeft = true) });
    onTestFinished(() => void vi.unstubAllGlobals());
    start();
    agreeWithPage();
    await monkey.#awaitLink();
    return monkey;
  }

  /** All that it has done. */
  readonly deeds: string[] = [];
  readonly #findings = new Map<string, string>();
  readonly #network: Network;
  readonly #finger: Finger;
  readonly #mishaps: Mishaps;
  readonly #growth = new Growth();
  readonly #visited = new Set<Stop>();
  readonly #start = clock.steady();
  #windows: DisplayNode[] = [];
  /** The game has asked for the page to be loaded anew. */
  #hasLeft = false;

  private constructor(
    private readonly seed: number,
    private readonly situations: readonly string[],
    private readonly chance: Chance,
    private readonly world: World,
    private readonly reload: () => void,
  ) {
    const till = new Till(world.game);
    this.#network = new Network(world, till.sent.bind(till));
    this.#finger = new Finger(chance, this.#network, deed => this.#note(deed));
    this.#mishaps = new Mishaps(chance, this.#network, world.game, deed => this.#note(deed));
  }

  /** Returns what went wrong, each with what led to it. */
  async play(presses: number): Promise<string[]> {
    let isFree = true;
    for (let pressed = 0; pressed < presses && isFree; pressed += OUTING) {
      await this.#setOut();
      for (let press = 0; press < OUTING; press++) {
        if (this.chance.hits(0.04)) await this.#mishaps.strike(this.#player);
        await this.#finger.pressSomething();
        await this.#pass(this.chance.pick(PAUSES_MS));
      }
      isFree = await this.#goHome();
      this.#growth.countRunning();
      for (const layer of stage.children) this.#growth.countWindow(layer);
    }
    if (isFree) await checkWaysIn(this.#network, deed => this.#note(deed));
    for (const stop of isFree ? this.#visited : [])
      await checkOpenings(`window ${stop}`, look => this.#peek(stop, look));
    this.#collect();
    return [...this.#findings.values()];
  }

  /** The server's side of the link, while the role is in the game. */
  get #player(): Player | undefined {
    const { connected, isLoggingIn } = Connection.getInstance();
    const isIn = connected && !isLoggingIn;
    if (!isIn || !GameData.roleVO.isEnterScene) return undefined;
    return [...this.world.game.players].find(player => player.loggedIn);
  }

  /** Most outings begin in a window, as if a link had led there: the deep ones would seldom be found. */
  async #setOut(): Promise<void> {
    this.#network.delay = this.chance.pick(DELAYS_MS);
    this.#network.fileDelay = this.chance.pick(FILE_DELAYS_MS);
    this.#note(`each way takes ${this.#network.delay} ms, and a file ${this.#network.fileDelay} ms`);
    if (!this.#player?.role.isGrown || this.chance.hits(0.15)) return;
    const all = allStops().filter(one => typeof one === 'number' && !treatmentOf(one).situations);
    const special = all.filter(one =>
      this.situations.some(name => this.world.game.situations.known.get(name)!.window === one),
    );
    const stop = this.chance.pick(special.length && this.chance.hits(0.5) ? special : all);
    this.#note(`open window ${stop}`);
    this.#visited.add(stop);
    openerOf(stop)();
    if (this.chance.hits(0.8)) await this.#pass(200 + 3 * this.#network.delay);
  }

  async #peek(stop: Stop, look: (windows: readonly DisplayNode[]) => void): Promise<void> {
    const others = shownWindows();
    this.#note(`open window ${stop} and close it`);
    openerOf(stop)();
    await this.#network.pass(400, 100);
    const windows = windowsOf(stop, others);
    look(windows);
    closeWindows(stop, windows);
    await this.#network.pass(100, 100);
  }

  /** Whether the main screen could be reached. */
  async #goHome(): Promise<boolean> {
    this.#mishaps.end();
    this.#note('the link is good; back to the main screen');
    if (!(await this.#awaitLink())) return false;
    for (let press = 0; press < WAY_HOME; press++) {
      if (!obstacle()) return true;
      await this.#finger.pressWayOut();
      await this.#pass(350);
    }
    reportMistake(`No way back to the main screen: ${obstacle()} lies before it.`);
    return false;
  }

  async #awaitLink(): Promise<boolean> {
    for (let waited = 0; waited < 2 * MINUTE; waited += 200) {
      await this.#network.pass(200);
      if (this.#hasLeft) this.#startAnew();
      if (this.#player) return true;
      if (waited > LINK_PATIENCE_MS) await this.#finger.pressWayOut();
    }
    reportMistake('The role does not get into the game.');
    return false;
  }

  #startAnew(): void {
    this.#note('the game starts anew');
    this.#hasLeft = false;
    this.#windows = [];
    this.reload();
    agreeWithPage();
    this.#network.carryFiles();
    this.#mishaps.forget();
  }

  /** Lets time pass, and looks at what must hold. */
  async #pass(ms: number): Promise<void> {
    await this.#network.pass(ms);
    if (this.#hasLeft) this.#startAnew();
    const player = this.#player;
    if (ms && player && this.#network.isQuiet) checkHoldings(player);
    if (ms) checkTexts();
    const windows = shownWindows();
    for (const gone of this.#windows) if (!windows.includes(gone)) this.#growth.countWindow(gone);
    this.#windows = windows;
    this.#collect();
  }

  #note(deed: string): void {
    this.#collect();
    this.deeds.push(`${((clock.steady() - this.#start) / SECOND).toFixed(2)} s: ${deed}`);
  }

  #collect(): void {
    for (const fault of takeFaults()) {
      const what = `${fault}`;
      if (this.#findings.has(what) || this.#network.excuses(what)) continue;
      const where = fault instanceof Error && fault.name !== 'Mistake' ? fault.stack : what;
      const game = `Seed ${this.seed} (${this.situations.join(' ')}), after:`;
      this.#findings.set(what, [where, game, ...this.deeds.slice(-DEEDS_TOLD)].join('\n  '));
    }
  }
}
