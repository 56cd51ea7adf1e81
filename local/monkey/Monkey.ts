import { onTestFinished, vi } from 'vitest';
import { Connection } from '#core/net/Connection';
import { GameData } from '#data/GameData';
import { clock, type DisplayNode, reportFault, reportMistake, stage } from '#engine';
import { takeFaults } from '#engine/headless/headless';
import { LoginModule } from '#modules/connection/LoginModule';
import { SystemUtil } from '#platform/SystemUtil';
import { checkTexts } from '#tools/inspect/looks';
import { isHome, shownWindows } from '#tools/inspect/screen';
import { allStops, openerOf, type Stop, treatmentOf } from '#tools/tour/stops';
import { closeWindows, windowsOf } from '#tools/tour/windows';
import { Chance } from '../Chance';
import { DAY, HOUR, MINUTE, SECOND } from '../Clock';
import { featuresByName } from '../features';
import { prepareGame } from '../headless';
import type { Player } from '../Player';
import type { World } from '../server';
import { Finger } from './Finger';
import { checkOpenings, Growth } from './Growth';
import { checkHoldings } from './holdings';
import { Network } from './Network';
import { Till } from './Till';

/** So many presses lie between two returns to the main screen. */
const OUTING = 25;
/** The longest fight ends in the time of so many presses. */
const WAY_HOME = 400;
const DEEDS_TOLD = 25;
const PAUSES_MS = [0, 50, 100, 100, 200, 350, 350, 600, 1500];
const DELAYS_MS = [0, 0, 50, 200, 600];
/** Every so many games are a new role's. */
const NEW_ROLE_EVERY = 5;
const SITUATIONS = 8;

const situations = Object.values(featuresByName).flatMap(feature => Object.entries(feature.situations ?? {}));
/** What the server may send at any moment. */
const pushes = situations.filter(([, { role, launch, arrange, push }]) => push && !role && !launch && !arrange);

/** Some situations of a grown role in the usual edition. */
function drawSituations(chance: Chance): string[] {
  const fitting = situations.filter(([, { role, launch, push }]) => !role && !launch && !push);
  return chance.some(fitting, SITUATIONS).map(([name]) => name);
}

/** A player who presses whatever can be pressed, on a bad link and under a clock that jumps. A seed is one game. */
export class Monkey {
  static async enter(seed: number): Promise<Monkey> {
    const chance = new Chance(seed);
    const drawn = seed % NEW_ROLE_EVERY ? drawSituations(chance) : ['newRole'];
    const { world, start } = await prepareGame({ situations: drawn });
    world.game.isLively = true;
    // The clipboard is the page's.
    const clipboard = vi.spyOn(SystemUtil, 'setClipboard').mockReturnValue();
    // The page reports these too. The runner would, but without seed and presses.
    process.on('unhandledRejection', reportFault);
    onTestFinished(() => {
      clipboard.mockRestore();
      process.off('unhandledRejection', reportFault);
    });
    const monkey = new Monkey(seed, drawn, chance, world);
    start();
    await monkey.#awaitLink();
    return monkey;
  }

  /** All that it has done. */
  readonly deeds: string[] = [];
  readonly #findings = new Map<string, string>();
  readonly #network: Network;
  readonly #finger: Finger;
  readonly #growth = new Growth();
  readonly #visited = new Set<Stop>();
  readonly #start = clock.steady();
  #windows: DisplayNode[] = [];

  private constructor(
    private readonly seed: number,
    private readonly situations: readonly string[],
    private readonly chance: Chance,
    private readonly world: World,
  ) {
    const till = new Till(world.game);
    this.#network = new Network(world, till.sent.bind(till));
    this.#finger = new Finger(chance, this.#network, deed => this.#note(deed));
  }

  /** Returns what went wrong, each with what led to it. */
  async play(presses: number): Promise<string[]> {
    let isFree = true;
    for (let pressed = 0; pressed < presses && isFree; pressed += OUTING) {
      await this.#setOut();
      for (let press = 0; press < OUTING; press++) {
        if (this.chance.hits(0.04)) await this.#makeTrouble();
        await this.#finger.pressSomething();
        await this.#pass(this.chance.pick(PAUSES_MS));
      }
      isFree = await this.#goHome();
      this.#growth.countRunning();
      for (const layer of stage.children) this.#growth.countWindow(layer);
    }
    for (const stop of isFree ? this.#visited : [])
      await checkOpenings(`window ${stop}`, look => this.#peek(stop, look));
    this.#collect();
    return [...this.#findings.values()];
  }

  /** The server's side of the link, while the role is in the game. */
  get #player(): Player | undefined {
    const isIn = Connection.getInstance().connected && !LoginModule.getInstance().isAsking;
    if (!isIn || !GameData.roleVO.isEnterScene) return undefined;
    return [...this.world.game.players].find(player => player.loggedIn);
  }

  /** Most outings begin in a window, as if a link had led there: the deep ones would seldom be found. */
  async #setOut(): Promise<void> {
    this.#network.delay = this.chance.pick(DELAYS_MS);
    this.#note(`each way takes ${this.#network.delay} ms`);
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

  async #makeTrouble(): Promise<void> {
    const { chance } = this;
    const jump = chance.pick([10 * MINUTE, 3 * HOUR, DAY, DAY, 4 * DAY]);
    const ms = chance.pick([3, 9, 20]) * SECOND;
    const [news, { push }] = chance.pick(pushes);
    const player = this.#player;
    const troubles: Record<string, () => unknown> = {
      'the link is cut': () => this.#cut(false),
      'the link is cut and the session lost': () => this.#cut(true),
      [`the link is silent for ${ms} ms`]: () => (this.#network.silentUntil = clock.steady() + ms),
      [`the clock jumps by ${jump / MINUTE} minutes`]: () => player?.clock.advance(jump),
      [`the server sends ${news}`]: () => player && this.world.game.attempt(player, news, () => push!(player)),
      [`the device sleeps for ${ms} ms`]: () => this.#network.pass(ms, ms),
      [`the player waits for ${ms} ms`]: () => this.#network.pass(ms, 100),
    };
    const [name, make] = chance.pick(Object.entries(troubles));
    this.#note(name);
    await make();
  }

  #cut(losesSession: boolean): void {
    this.world.game.link.refuseReload = losesSession;
    this.#network.cut();
  }

  /** Whether the main screen could be reached. */
  async #goHome(): Promise<boolean> {
    Object.assign(this.#network, { delay: 0, silentUntil: 0 });
    this.#note('the link is good; back to the main screen');
    if (!(await this.#awaitLink())) return false;
    for (let press = 0; press < WAY_HOME; press++) {
      if (isHome()) return true;
      await this.#finger.pressWayOut();
      await this.#pass(350);
    }
    reportMistake(`No way back from ${shownWindows().map(window => window.constructor.name)}.`);
    return false;
  }

  async #awaitLink(): Promise<boolean> {
    for (let waited = 0; waited < MINUTE; waited += 200) {
      await this.#network.pass(200);
      if (this.#player) return true;
    }
    reportMistake('The role does not get into the game.');
    return false;
  }

  /** Lets time pass, and looks at what must hold. */
  async #pass(ms: number): Promise<void> {
    await this.#network.pass(ms);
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
      if (this.#findings.has(what)) continue;
      const where = fault instanceof Error && fault.name !== 'Mistake' ? fault.stack : what;
      const game = `Seed ${this.seed} (${this.situations.join(' ')}), after:`;
      this.#findings.set(what, [where, game, ...this.deeds.slice(-DEEDS_TOLD)].join('\n  '));
    }
  }
}
