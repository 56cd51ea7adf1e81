import { type Browser, chromium, type Page } from 'playwright-core';
import type { DisplayNode, Stage } from '#engine';
import { needBrowser } from '../scripts/browser';

interface Point {
  x: number;
  y: number;
}

/** Runs in the page: where the middle of a displayed control stands, by its name or its text. */
function placeOf(wanted: string): Point | undefined {
  const canvas = document.querySelector('canvas') as (HTMLCanvasElement & { stage?: Stage }) | null;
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
  const frame = canvas.getBoundingClientRect();
  const scale = canvas.stage.scaleX;
  return { x: frame.x + middle.x * scale, y: frame.y + middle.y * scale };
}

/** The game in a real browser, played by the names and texts of its controls. */
export class GamePage {
  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
    /** What went wrong in the page. */
    readonly faults: string[],
  ) {}

  static async open(): Promise<GamePage> {
    const browser = await chromium.launch({ executablePath: needBrowser() });
    const page = await browser.newPage({ viewport: { width: 360, height: 640 } });
    const faults: string[] = [];
    page.on('pageerror', fault => faults.push(String(fault)));
    return new GamePage(browser, page, faults);
  }

  /** Waits until a control stands still where it is seen. */
  async see(control: string, timeout = 30_000): Promise<Point> {
    const end = Date.now() + timeout;
    for (let last: Point | undefined; Date.now() < end; ) {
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

  close(): Promise<void> {
    return this.browser.close();
  }

  async #placeOf(control: string): Promise<Point | undefined> {
    try {
      return await this.page.evaluate(placeOf, control);
    } catch (fault) {
      // The page is being loaded anew.
      if (String(fault).includes('context was destroyed')) return undefined;
      throw fault;
    }
  }
}
