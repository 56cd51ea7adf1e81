import { HBox, timers } from '#engine';
import type { SmallMessageVO } from '#proto';
import { SmallMessageIcon } from './SmallMessageIcon';

const SHAKE_EVERY_MS = 2000;

/** A row with an icon for each kind of small message. They jump now and then to be noticed. */
export class SmallMessageBar extends HBox {
  /** By kind. */
  readonly icons = new Map<number, SmallMessageIcon>();

  constructor() {
    super();
    Object.assign(this, { x: 250, bottom: 615, height: 40, space: 8, align: 'middle', mouseThrough: true });
    this.on('leave', this, this.#clear);
  }

  /** A kind that has its icon keeps it. */
  addIcon(message: SmallMessageVO): void {
    if (!this.icons.has(message.type)) this.icons.set(message.type, this.addChild(new SmallMessageIcon()));
    this.updateIcon(message);
    if (!timers.has(this, this.#shake)) this.#shake();
  }

  updateIcon(message: SmallMessageVO): void {
    const icon = this.icons.get(message.type);
    if (icon) icon.dataSource = message;
  }

  removeIcon(kind: number): void {
    this.icons.get(kind)?.dispose();
    this.icons.delete(kind);
    if (!this.icons.size) timers.clear(this);
  }

  #shake(): void {
    for (const icon of this.icons.values()) icon.shake();
    timers.once(SHAKE_EVERY_MS, this, this.#shake);
  }

  #clear(): void {
    for (const kind of [...this.icons.keys()]) this.removeIcon(kind);
  }
}
