/*
 * Plays the game as a restless visitor would, through pointer and key events of the headless
 * engine. Each turn draws a control that can be reached, with less weight the more often it was
 * pressed, and taps, holds, drags or types there. Presses go through one check that refuses fatal
 * targets and notes the deed. Choices come from the given Chance, and waits pass through the
 * Network.
 */
import { Button, clock, type DisplayNode, stage, TextInput } from '#engine';
import { nodeAt, point, type } from '#engine/headless/headless';
import { isReached } from '#tools/inspect/nodes';
import { controlsOf, isCloser, isFatal, pointedAt, titleOf } from '#tools/inspect/screen';
import type { Point } from '#tools/shot/findControl';
import { middleOf } from '#ui/effects/middleOf';
import type { Chance } from '../Chance';
import { MARKUP_NAME } from '../people';
import type { Network } from './Network';

const WORDS = ['', '0', '7', '-1', '99999999999', '青云', 'VIP666', MARKUP_NAME, '<font', '&"', '仙'.repeat(80)];
/** Where a window without a close button is tapped away. */
const BESIDE = { x: 4, y: 4 };
/** How much it likes to leave a window. A button that it has never pressed has 8. */
const LEAVING = 0.2;

/** Presses, holds, drags and types. It likes best what it has pressed least. */
export class Finger {
  /**
   * Counted by title and not by node, so a button is still known when its window is built anew.
   */
  readonly #presses = new Map<string, number>();

  constructor(
    private readonly chance: Chance,
    private readonly network: Network,
    private readonly note: (deed: string) => void,
  ) {}

  /**
   * A few turns hit any point of the stage, so that places without a control are tried too.
   */
  async pressSomething(): Promise<void> {
    const { chance } = this;
    if (chance.hits(0.04)) return this.#tap(this.#anywhere());
    const control = this.#choose(controlsOf());
    const place = control ? middleOf(control) : BESIDE;
    if (control instanceof TextInput) return this.#type(control, place);
    if (chance.hits(0.05)) return this.#drag(place);
    if (chance.hits(0.02)) return this.#hold(place);
    this.#tap(place);
    // One tap in four is repeated at the same place, at once or a little later, whatever lies
    // there by then.
    if (!chance.hits(0.25)) return;
    await this.network.pass(chance.pick([0, 100, 350]));
    this.#tap(place);
  }

  /** Does what somebody would who wants to get out of all windows. */
  async pressWayOut(): Promise<void> {
    if (this.chance.hits(0.15)) return this.pressSomething();
    // What the game points at comes first. Otherwise it is the last close button in the list that
    // can be reached.
    const control = pointedAt() ?? controlsOf().filter(isCloser).reverse().find(isReached);
    this.#tap(control && !this.chance.hits(0.15) ? middleOf(control) : BESIDE);
  }

  #anywhere(): Point {
    return { x: this.chance.between(0, stage.width - 1), y: this.chance.between(0, stage.height - 1) };
  }

  /** Nothing, when it would rather leave the window. */
  #choose(controls: readonly DisplayNode[]): DisplayNode | undefined {
    const weights = new Map<DisplayNode | undefined, number>(controls.map(one => [one, this.#liking(one)]));
    weights.set(undefined, LEAVING);
    // Draws again until a control can be reached. Each one that cannot is struck out, and as
    // undefined stays among the choices, the loop ends. Only the chosen control is counted as
    // pressed.
    for (;;) {
      const control = this.chance.pick([...weights.keys()], one => weights.get(one)!);
      if (!control) return undefined;
      weights.delete(control);
      if (!isReached(control)) continue;
      const title = titleOf(control);
      this.#presses.set(title, (this.#presses.get(title) ?? 0) + 1);
      return control;
    }
  }

  /**
   * The weight falls with the square of the presses: a button has 8, then 2, then about 0.9. Other
   * controls start at 0.5.
   */
  #liking(control: DisplayNode): number {
    if (isCloser(control)) return LEAVING;
    const isButton = control instanceof Button || control.name.startsWith('btn');
    return (isButton ? 8 : 0.5) / (1 + (this.#presses.get(titleOf(control)) ?? 0)) ** 2;
  }

  /** Whether it went down. */
  #down(deed: string, { x, y }: Point): boolean {
    // The target is looked up before the press, which may change what lies there.
    const hit = nodeAt(x, y);
    if (!hit || isFatal(hit)) return false;
    this.note(`${deed} ${titleOf(hit)} at ${Math.round(x)},${Math.round(y)}`);
    point('pointerdown', x, y, { timeStamp: clock.steady() });
    return true;
  }

  #up({ x, y }: Point): void {
    point('pointerup', x, y, { timeStamp: clock.steady() });
  }

  #tap(place: Point): void {
    // A refused press gets no release either.
    if (this.#down('tap', place)) this.#up(place);
  }

  async #hold(place: Point): Promise<void> {
    if (!this.#down('hold', place)) return;
    await this.network.pass(1500);
    this.#up(place);
  }

  async #drag(from: Point): Promise<void> {
    const to = this.#anywhere();
    if (!this.#down('drag', from)) return;
    // Shares of the way: from x = 100 to 200 the finger passes 130 and 160. Time passes after each
    // move, so the game can follow.
    for (const share of [0.3, 0.6, 1]) {
      point('pointermove', from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
      await this.network.pass(1);
    }
    this.#up(to);
  }

  #type(field: TextInput, place: Point): void {
    this.#tap(place);
    // Something else may have caught the tap, and then nothing is typed.
    if (!field.focused) return;
    const word = this.chance.pick(WORDS);
    this.note(`type "${word}"`);
    type(field, this.chance.hits(0.3) ? `${word}\n` : word);
  }
}
