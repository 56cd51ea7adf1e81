import { single } from '#core/Singleton';
import { GameEvent } from '#core/schedule/GameEvent';
import { Dispatcher, type DisplayNode, type PointerInfo, pointer, timers } from '#engine';

const { PRESS_LONG, TOUCH_LEFT, TOUCH_RIGHT, TOUCH_UP, TOUCH_DOWN } = GameEvent;
const SWIPES: readonly string[] = [TOUCH_LEFT, TOUCH_RIGHT, TOUCH_UP, TOUCH_DOWN];

const TICK_MS = 100;
const FIRST_TICK = 5;
const TICKS_BETWEEN = 2;
const SWIPE = 50;

/** "out" also comes when the pointer goes from one child of a control to another. */
function isOver(control: DisplayNode): boolean {
  const { x, y } = control.fromStage(pointer);
  return x >= 0 && y >= 0 && x < control.width && y < control.height;
}

/**
 * Gives every control the events of `GameEvent` for long presses, which repeat while the control is held, and for
 * swipes, which carry where they began. Whoever listens to one of them has it; with the first listener that is taken
 * back the gesture ends for that control.
 */
export class GestureManager {
  static getInstance(): GestureManager {
    return single(GestureManager);
  }

  #held: DisplayNode | undefined;
  #ticks = 0;
  /** A listener may take the control's tooltip away, lest it opens when the player lets go. It gets it back. */
  #tooltip: unknown;
  /** The controls on which a swipe may have begun. */
  #swiped: DisplayNode[] = [];
  #start = { x: 0, y: 0 };

  constructor() {
    Dispatcher.listenHook = (control, type) => {
      if (type === PRESS_LONG) control.on('press', this, this.#hold);
      else if (SWIPES.includes(type)) control.on('press', this, this.#beginSwipe);
    };
    Dispatcher.forgetHook = (control, type) => {
      if (type === PRESS_LONG) this.#forgetHold(control);
      else if (SWIPES.includes(type)) control.off('press', this, this.#beginSwipe);
    };
  }

  #forgetHold(control: Dispatcher): void {
    control.off('press', this, this.#hold);
    if (control === this.#held) this.#letGo();
  }

  #hold({ current }: PointerInfo): void {
    this.#letGo();
    this.#held = current;
    this.#ticks = 0;
    this.#tooltip = current.tooltip;
    current.on('out', this, this.#leaveHeld);
    pointer.on('release', this, this.#letGo);
    timers.loop(TICK_MS, this, this.#tick);
  }

  #tick(): void {
    const ticks = ++this.#ticks - FIRST_TICK;
    if (!this.#held?.displayed) this.#letGo();
    else if (ticks >= 0 && ticks % TICKS_BETWEEN === 0) this.#held.raise(PRESS_LONG);
  }

  #leaveHeld({ current }: PointerInfo): void {
    if (!isOver(current)) this.#letGo();
  }

  #letGo(): void {
    const held = this.#held;
    if (!held) return;
    this.#held = undefined;
    timers.clear(this, this.#tick);
    pointer.off('release', this, this.#letGo);
    held.off('out', this, this.#leaveHeld);
    if (this.#tooltip) held.tooltip = this.#tooltip;
  }

  #beginSwipe({ current }: PointerInfo): void {
    if (!this.#swiped.includes(current)) this.#swiped.push(current);
    this.#start = { x: pointer.x, y: pointer.y };
    current.on('out', this, this.#leaveSwiped);
    pointer.on('move', this, this.#move).on('release', this, this.#endSwipes);
  }

  /** A slanting swipe counts as a level one. */
  #move(): void {
    const { x, y } = this.#start;
    this.#swipe(pointer.x - x, TOUCH_LEFT, TOUCH_RIGHT, x);
    this.#swipe(pointer.y - y, TOUCH_UP, TOUCH_DOWN, y);
  }

  #swipe(distance: number, back: string, forth: string, start: number): void {
    if (Math.abs(distance) <= SWIPE) return;
    for (const control of this.#takeSwiped().reverse()) control.raise(distance < 0 ? back : forth, start);
  }

  #takeSwiped(): DisplayNode[] {
    const swiped = this.#swiped;
    this.#swiped = [];
    for (const control of swiped) control.off('out', this, this.#leaveSwiped);
    return swiped;
  }

  #leaveSwiped({ current }: PointerInfo): void {
    if (isOver(current)) return;
    current.off('out', this, this.#leaveSwiped);
    this.#swiped = this.#swiped.filter(control => control !== current);
  }

  #endSwipes(): void {
    pointer.off('move', this, this.#move).off('release', this, this.#endSwipes);
    this.#takeSwiped();
  }
}
