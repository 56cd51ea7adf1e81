import { type Callback, runCallback } from '../controls/Callback';
import { View } from '../controls/View';
import type { DisplayNode } from '../display/DisplayNode';
import type { PointerInfo } from '../display/Pointer';
import { NodeDrag } from './NodeDrag';

const CLOSING = new Set(['close', 'ok', 'yes', 'no', 'cancel', 'sure']);

/**
 * A window. It stands in the middle of its layer until it is given a place, is moved by its child named "drag", and
 * closes when something in it is clicked that is named "close", "ok", "yes", "no", "cancel" or "sure".
 */
export class Dialog extends View {
  /** A modal dialog keeps the player from what lies below it. */
  isModal = false;
  /** Runs with the name of the button in place of the removal. */
  closeHandler: Callback<[name: string]> = null;

  /** Where it stood before the player moved it. It opens there again. */
  #home: Pick<Dialog, 'x' | 'y' | 'centerX' | 'centerY'> | null = null;

  constructor() {
    super();
    this.centerX = this.centerY = 0;
  }

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    this.centerX = undefined;
    super.x = value;
  }
  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    this.centerY = undefined;
    super.y = value;
  }

  close(name = 'close'): void {
    if (this.closeHandler) runCallback(this.closeHandler, name);
    else this.removeSelf();
  }

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    if (event.type === 'press' && this.childNamed('drag')?.contains(event.target)) this.#startDrag();
    if (event.type !== 'click' || !this.parent) return;
    const name = this.#namesUpTo(event.target).find(one => CLOSING.has(one));
    if (name) this.answered(name);
  }

  /** Hook: the player has clicked one of the names that close it. */
  protected answered(name: string): void {
    this.close(name);
  }

  protected override joined(): void {
    if (this.#home) Object.assign(this, this.#home);
    this.#home = null;
    super.joined();
  }

  #startDrag(): void {
    const { x, y, centerX, centerY } = this;
    this.#home ??= { x, y, centerX, centerY };
    new NodeDrag(this);
  }

  /** Names of what was hit and of what holds it. */
  #namesUpTo(target: DisplayNode): string[] {
    const names: string[] = [];
    for (let node: DisplayNode | null = target; node && node !== this; node = node.parent) names.push(node.name);
    return names;
  }
}
