import type { Stage } from '../display/Stage';
import { clock } from '../time/clock';
import type { Size } from './screen';

/** So long a keyboard may take to go once nobody types any more. */
const CLOSING_MS = 1000;

/**
 * Some phones take the room for their keyboard from the page. The game keeps its size meanwhile, and moves so that the
 * field is seen.
 */
export class KeyboardRoom {
  /** How much has been taken from the page's height. */
  height = 0;
  #page: Size = { width: 0, height: 0 };
  #typedAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly stage: Stage) {}

  /** Gives the size that the page has without the keyboard. */
  addTo(page: Size): Size {
    if (this.stage.focus) this.#typedAt = clock.steady();
    const isOpen = clock.steady() - this.#typedAt < CLOSING_MS;
    if (!isOpen || page.width !== this.#page.width || page.height > this.#page.height) this.#page = page;
    this.height = this.#page.height - page.height;
    return this.#page;
  }

  /** Moves the canvas up until the field stands in the middle of what is left, or the stage ends. */
  showField({ style }: HTMLCanvasElement, density: number): void {
    const { focus } = this.stage;
    if (!this.height) style.top = '';
    if (!this.height || !focus) return;
    const { y } = this.stage.toCanvas(focus.toStage({ x: focus.width / 2, y: focus.height / 2 }));
    const middle = (this.#page.height - this.height) / 2;
    const top = Math.min(0, Math.max(middle - y / density, -this.height));
    style.top = `${top}px`;
  }
}
