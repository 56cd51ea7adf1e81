import { setTimeout } from 'node:timers/promises';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import type { DisplayNode, Stage } from '#engine';
import type { World } from '../local/server';
import { needBrowser } from '../scripts/browser';

/** Only what has gone wrong is waited for so long, however slow the machine. */
export const PATIENCE_MS = 180_000;
/** The time limit of a test in the browser. */
export const LONGEST_MS = 1_200_000;
/** As long as a player needs to see what has come up. The game keeps earlier clicks from it. */
const SEEN_MS = 600;

interface Place {
  x: number;
  y: number;
  /** Nothing covers it. */
  isFree: boolean;
}

/** Runs in the page, or in the worker of a mini-game: where the middle of a displayed control stands, by its name or its text. */
function placeOf(wanted: string): Place | undefined {
  const { document, phoneScreen } = globalThis as { document?: Document; phoneScreen?: object };
  const { stage } = (phoneScreen ?? document?.querySelector('canvas') ?? {}) as { stage?: Stage };
  const texts = (node: DisplayNode) => [
    node.name,
    (node as { label?: string }).label,
    (node as { text?: string }).text,
  ];
  const find = (node: DisplayNode): DisplayNode | undefined => {
    if (!node.visible) return undefined;
    for (const child of [...node.children].reverse()) {
      const found = find(child);
      if (found) return found;
    }
    return texts(node).includes(wanted) ? node : undefined;
  };
  const node = stage && find(stage);
  if (!node) return undefined;
  const middle = node.toStage({ x: node.width / 2, y: node.height / 2 });
  const hit = stage.nodeAt(middle);
  // A caption lets the click through to what it stands on.
  const control = 'text' in node ? node.parent! : node;
  const isFree = !!hit && (control.contains(hit) || hit.contains(node));
  return { ...stage.toPage(middle), isFree };
}

const twoFrames = () => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)));

/** The game in a real browser, played by the names and texts of its controls. It waits for conditions, and clicks no faster than a player. */
export class GamePage {
  /** Errors of the page and of the game, files that were lost, and faults of the local world. */
  readonly faults: string[] = [];

  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
  ) {}

  static async open(world: World, options: BrowserContextOptions = {}, args: string[] = []): Promise<GamePage> {
    const browser = await chromium.launch({ executablePath: needBrowser(), args });
    const page = await browser.newPage({ viewport: { width: 360, height: 640 }, ...options });
    page.setDefaultTimeout(PATIENCE_MS);
    const game = new GamePage(browser, page);
    game.#hearFaults(world);
    return game;
  }

  /** Waits until a control stands still where it is seen. */
  see(control: string): Promise<Place> {
    return this.#rested(control, () => true);
  }

  /** Waits, besides, until nothing covers it and a player would have seen it. */
  async click(control: string): Promise<void> {
    const { x, y } = await this.#seen(control);
    await this.page.mouse.click(x, y);
  }

  /** The same with a finger. */
  async tap(control: string): Promise<void> {
    const { x, y } = await this.#seen(control);
    await this.page.touchscreen.tap(x, y);
  }

  /** Clicks a control again and again until another is there. Windows take none before they have been seen. */
  async clickFor(control: string, next: string): Promise<void> {
    let turn = 0;
    await this.#until(`"${control}" did not lead to "${next}"`, async () => {
      const place = await this.#placeOf(control);
      const arrived = await this.#placeOf(next);
      if (!arrived && place?.isFree && turn++ % 15 === 0) await this.page.mouse.click(place.x, place.y);
      return arrived;
    });
  }

  /** The way of a new player from the login page to the main screen. */
  async enterAsNewPlayer(): Promise<void> {
    for (const control of ['chk', 'btnStart', 'btnStartGame']) await this.click(control);
    await this.see('boxFightBoss');
  }

  /** The way of a grown role from the main screen through a fight to its result. */
  async playFight(): Promise<void> {
    await this.clickFor('btn_maoXian', '挑 战');
    await this.clickFor('挑 战', 'btnSpeed');
    await this.see('img_sl');
  }

  close(): Promise<void> {
    return this.browser.close();
  }

  #hearFaults(world: World): void {
    const note = (fault: string) => void this.faults.push(fault);
    world.game.onFault = note;
    this.page.on('pageerror', fault => note(fault.stack ?? fault.message));
    // The game goes on after an error, and writes it to the console.
    this.page.on('console', message => message.type() === 'error' && note(message.text()));
    this.page.on('response', reply => reply.status() >= 400 && note(`${reply.status()} for ${reply.url()}`));
  }

  async #seen(control: string): Promise<Place> {
    const isFree = (place: Place) => place.isFree;
    await this.#rested(control, isFree);
    await setTimeout(SEEN_MS);
    // It may have moved. And a page that has not drawn since still takes it for new.
    return this.#rested(control, isFree);
  }

  #rested(control: string, fits: (place: Place) => boolean): Promise<Place> {
    let last: Place | undefined;
    return this.#until(`"${control}" did not appear, or stayed covered`, async () => {
      const before = last;
      last = await this.#placeOf(control);
      return last && last.x === before?.x && last.y === before.y && fits(last) ? last : undefined;
    });
  }

  /** The game draws between two looks. */
  async #until<T>(complaint: string, look: () => Promise<T | undefined>): Promise<T> {
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end; ) {
      const found = await look();
      if (found) return found;
      await this.#inGame(twoFrames, '');
    }
    const path = `shots/failed-${Date.now()}.png`;
    await this.page.screenshot({ path });
    throw new Error([`${complaint}: ${path} shows the page`, ...this.faults].join('\n'));
  }

  #placeOf(control: string): Promise<Place | undefined> {
    return this.#inGame(placeOf, control);
  }

  async #inGame<T>(run: (text: string) => T | Promise<T>, text: string): Promise<T | undefined> {
    try {
      const [platform] = this.page.workers();
      return await (platform ? platform.evaluate(run, text) : this.page.evaluate(run, text));
    } catch (fault) {
      // The page is being loaded anew, and its worker with it.
      if (/context was destroyed|promise was garbage collected/.test(String(fault))) return undefined;
      throw fault;
    }
  }
}
