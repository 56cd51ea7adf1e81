import { clock, frames, hearMistakes, later, onFault, stage } from '#engine';
import { arrivals, pause } from '../inspect/arrivals';
import { checkSkins, checkTexts } from '../inspect/looks';
import { shownNodesOf, skinOf } from '../inspect/nodes';
import { findControl, type Point } from './findControl';

const FRAME_MS = 17;

/** What a page tells of the thing that it has put on the stage. */
export interface Shown {
  /** The names of a gallery's cases. */
  readonly cases?: readonly string[];
  /** What the developer should know of the picture. */
  readonly hint?: string;
}

/**
 * Runs a developers' page. With "driven" in the address it is `npm run shot` that lets time pass: the clock stands while
 * a file or an answer is awaited, and only the pictures are drawn. So a moment looks the same on a busy machine.
 */
export class Director {
  /** What went wrong, the mistakes included. */
  readonly faults: string[] = [];
  /** Settles when the thing that the address names has just been started. */
  readonly ready: Promise<Shown>;
  readonly #step = frames.step;
  #time = 0;

  constructor(show: () => Promise<Shown>) {
    onFault(fault => {
      console.error(fault);
      this.faults.push(String((fault as Error).name === 'Mistake' ? fault : ((fault as Error).stack ?? fault)));
    });
    hearMistakes();
    this.ready = new URLSearchParams(location.search).has('driven') ? this.#drive(show) : show();
    Object.assign(globalThis, { director: this });
  }

  /** Gives what the clock shows then. */
  async pass(ms: number): Promise<number> {
    for (let left = ms; left > 0; left -= FRAME_MS) {
      await arrivals();
      this.#frame(Math.min(left, FRAME_MS));
    }
    return clock.now();
  }

  /** Draws the stage and looks for mistakes on it. Gives the skins that are seen. */
  async draw(): Promise<string[]> {
    // Drawing a text asks for its font, and drawing it again finds that the font has come and lays it out anew.
    for (let turn = 0; turn < 2; turn++) {
      later.flush();
      await arrivals();
      later.flush();
      frames.draw();
    }
    checkSkins();
    checkTexts();
    return [...new Set(shownNodesOf(stage).map(skinOf))].filter(Boolean);
  }

  /** Where a control is in the page. The stage must have been drawn. */
  placeOf(control: string): Point {
    return stage.toPage(findControl(control));
  }

  async #drive(show: () => Promise<Shown>): Promise<Shown> {
    const start = Date.now();
    clock.now = () => start + this.#time;
    clock.steady = () => this.#time;
    frames.step = () => {};
    const showing = show();
    for (;;) {
      const shown = await Promise.race([showing, pause(4).then(() => undefined)]);
      if (shown) return shown;
      await this.pass(FRAME_MS);
    }
  }

  #frame(ms: number): void {
    const { draw } = frames;
    this.#time += ms;
    frames.draw = () => {};
    this.#step();
    frames.draw = draw;
  }
}
