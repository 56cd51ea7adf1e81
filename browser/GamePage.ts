import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import type { DisplayNode, Stage } from '#engine';
import { needBrowser } from '../scripts/browser';

interface Place {
  x: number;
  y: number;
  /** Nothing covers it. */
  isFree: boolean;
}

/** Runs in the page, or in the worker of a mini-game: where the middle of a displayed control stands, by its name or its text. */
function placeOf(wanted: string): Place | undefined {
  const { document, phoneScreen } = globalThis as { document?: Document; phoneScreen?: object };
  const canvas = (phoneScreen ?? document?.querySelector('canvas')) as Partial<Element & { stage: Stage }> | undefined;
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
  const node = canvas?.stage && find(canvas.stage);
  if (!canvas?.stage || !node) return undefined;
  const middle = node.toStage({ x: node.width / 2, y: node.height / 2 });
  const frame = canvas.getBoundingClientRect?.() ?? { x: 0, y: 0 };
  const scale = canvas.stage.scaleX;
  const hit = canvas.stage.boundary.hitTest(middle.x * scale, middle.y * scale) as { node?: DisplayNode } | null;
  const isFree = !!hit?.node && (node.contains(hit.node) || hit.node.contains(node));
  return { x: frame.x + middle.x * scale, y: frame.y + middle.y * scale, isFree };
}

/** The game in a real browser, played by the names and texts of its controls. */
export class GamePage {
  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
    /** What went wrong in the page. */
    readonly faults: string[],
  ) {}

  static async open(options: BrowserContextOptions = {}): Promise<GamePage> {
    const browser = await chromium.launch({ executablePath: needBrowser() });
    const page = await browser.newPage({ viewport: { width: 360, height: 640 }, ...options });
    const faults: string[] = [];
    page.on('pageerror', fault => faults.push(String(fault)));
    return new GamePage(browser, page, faults);
  }

  /** Waits until a control stands still where it is seen. */
  async see(control: string, timeout = 30_000): Promise<Place> {
    const end = Date.now() + timeout;
    for (let last: Place | undefined; Date.now() < end; ) {
      const place = await this.#placeOf(control);
      if (place && place.x === last?.x && place.y === last.y) return place;
      last = place;
      await this.page.waitForTimeout(100);
    }
    await this.page.screenshot({ path: 'shots/failed.png' });
    throw new Error(`"${control}" did not appear: shots/failed.png shows the page`);
  }

  async click(control: string): Promise<void> {
    const { x, y } = await this.see(control);
    await this.page.mouse.click(x, y);
  }

  /** The way of a new player from the login page to the main screen. */
  async enterAsNewPlayer(): Promise<void> {
    for (const control of ['chk', 'btnStart', 'btnStartGame']) await this.click(control);
    await this.see('boxFightBoss');
  }

  /** The way of a grown role from the main screen through a fight to its result. */
  async playFight(): Promise<void> {
    await this.#clickFor('btn_maoXian', '挑 战');
    await this.#clickFor('挑 战', 'btnSpeed');
    await this.see('img_sl', 90_000);
  }

  close(): Promise<void> {
    return this.browser.close();
  }

  /** Clicks a control, while nothing covers it, until another is there. Windows take no click before they have their data. */
  async #clickFor(control: string, next: string): Promise<void> {
    for (let turn = 0; turn < 600; turn++) {
      if (await this.#placeOf(next)) return;
      const place = turn % 10 ? undefined : await this.#placeOf(control);
      if (place?.isFree) await this.page.mouse.click(place.x, place.y);
      await this.page.waitForTimeout(100);
    }
    await this.see(next, 0);
  }

  async #placeOf(control: string): Promise<Place | undefined> {
    try {
      const [platform] = this.page.workers();
      return await (platform ? platform.evaluate(placeOf, control) : this.page.evaluate(placeOf, control));
    } catch (fault) {
      // The page is being loaded anew.
      if (String(fault).includes('context was destroyed')) return undefined;
      throw fault;
    }
  }
}
