import type { Page } from 'playwright-core';
import type { World } from '#local/server';
import type { Director, Shown } from '#tools/shot/Director';
import type { PictureTour } from '#tools/shot/PictureTour';
import type { Step } from './plan';

/** In the page. */
declare const director: Director;
declare const tour: PictureTour;

/** The game's time in which a window has come up and been filled. */
const REST_MS = 1000;
/** How often the world's clock catches up with the page's. */
const STRIDE_MS = 15 * 17;
const LONGEST_MS = 120_000;

/** One page of the browser with a local world of its own: it is opened, played and pictured. */
export class Sitting {
  /** What fails the run. */
  readonly faults = new Set<string>();
  /** What is only worth knowing. */
  readonly hints = new Set<string>();
  /** All that its gallery offers. */
  cases: readonly string[] = [];
  /** The situations for which its tour must be gone again. */
  lacking: readonly string[] = [];
  #deadline?: NodeJS.Timeout;
  /** The game's time since the start or the last click. */
  #time = 0;

  /** The world goes by `worldTime`. `keep` takes a picture, with the words that tell it from the others. */
  constructor(
    private readonly tab: Page,
    private readonly world: World,
    private readonly worldTime: { now: number },
    private readonly keep: (picture: Buffer, words: readonly string[]) => Promise<void>,
  ) {
    world.game.onFault = text => this.faults.add(text);
    tab.on('pageerror', fault => this.faults.add(fault.stack ?? fault.message));
  }

  /** Without steps, nothing is pictured. */
  async run(page: string, steps?: readonly Step[] | 'tour'): Promise<void> {
    this.#deadline = setTimeout(() => this.tab.close({ reason: 'The page did not come to an end' }), LONGEST_MS);
    try {
      await this.#open(page);
      if (steps === 'tour') await this.#tour();
      else if (steps) await this.#play(steps);
    } catch (fault) {
      this.faults.add((fault as Error).message.replace(/^page\.\w+: /, ''));
    } finally {
      clearTimeout(this.#deadline);
    }
    for (const fault of await this.tab.evaluate(() => director.faults).catch(() => [])) this.faults.add(fault);
  }

  async #open(page: string): Promise<void> {
    const broken = new Promise<never>((_, reject) => this.tab.once('pageerror', () => reject(new Error('No picture'))));
    const { cases = [], hint } = await Promise.race([this.#shown(page), broken]);
    this.cases = cases;
    if (hint) this.hints.add(hint);
  }

  async #shown(page: string): Promise<Shown> {
    await this.tab.goto(`${this.world.address}/${page}`);
    const ready = async () => {
      await this.tab.waitForFunction(() => 'director' in globalThis);
      return this.tab.evaluate(() => director.ready);
    };
    // A gallery that needs the game goes on to that page.
    return ready().catch(fault => (String(fault).includes('context was destroyed') ? ready() : Promise.reject(fault)));
  }

  async #play(steps: readonly Step[]): Promise<void> {
    const clicked: string[] = [];
    for (const step of steps) {
      if (step === 'snap') await this.#picture(REST_MS, clicked);
      else if ('moment' in step) await this.#picture(step.moment, [...clicked, `${step.moment}`]);
      else if ('wait' in step) await this.#reach(this.#time + step.wait);
      else {
        await this.#click(step.click);
        clicked.push(step.click);
      }
    }
    const last = steps.at(-1);
    if (last !== 'snap' && !(last && 'moment' in last)) await this.#picture(REST_MS, clicked);
  }

  async #tour(): Promise<void> {
    this.lacking = await this.tab.evaluate(() => tour.lacking);
    for (;;) {
      this.#deadline?.refresh();
      const name = await this.tab.evaluate(() => tour.step());
      if (name === undefined) return;
      if (name) await this.#picture(this.#time, [name]);
      else await this.#reach(this.#time + REST_MS);
    }
  }

  async #reach(time: number): Promise<void> {
    for (let left = time - this.#time; left > 0; left -= STRIDE_MS) {
      this.worldTime.now = await this.tab.evaluate(ms => director.pass(ms), Math.min(left, STRIDE_MS));
      this.world.game.tick();
    }
    this.#time = Math.max(time, this.#time);
  }

  async #click(control: string): Promise<void> {
    await this.#reach(REST_MS);
    await this.tab.evaluate(() => director.draw());
    const { x, y } = await this.tab.evaluate(name => director.placeOf(name), control);
    await this.tab.mouse.click(x, y);
    this.#time = 0;
  }

  async #picture(time: number, words: readonly string[]): Promise<void> {
    await this.#reach(time);
    for (const skin of await this.tab.evaluate(() => director.draw())) {
      const doubt = await this.world.content.doubtAbout(skin);
      if (doubt) this.hints.add(doubt);
    }
    await this.keep(await this.tab.screenshot(), words);
  }
}
