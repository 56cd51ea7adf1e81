import { AttrConfig } from '#data/roles/AttrConfig';
import { DisplayNode, stage, Tween, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { AttributeFlyItem } from './AttributeFlyItem';

export interface AttributeChange {
  readonly key: string;
  /** Below 0 for a loss. */
  readonly value: string | number;
}

const PITCH = 40;
const MOVE_MS = 200;
const PAUSE_MS = 500;
const AWAY = 100;

function amountOf(key: string, value: string | number): string {
  const amount = Math.abs(Number(value));
  return AttrConfig.isPerAttr(key) ? `${amount / 100}%` : `${amount}`;
}

/** A column of changed attributes. Its rows slide up one after the other, stand a moment and leave in the same way. */
export class AttributeFlyLayer extends DisplayNode {
  /** From the top down. */
  readonly rows: AttributeFlyItem[] = [];
  /** How many of them are in use. */
  #count = 0;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.on('enter', this, this.#place).on('leave', this, this.#stop);
  }

  /** The last change ends on top. The upper end of a range shares the row of the lower one. */
  setLinkData(changes: readonly AttributeChange[]): void {
    const shown = changes.filter(({ key }) => !AttrConfig.isMaxAttr(key)).reverse();
    this.#stop();
    this.#count = shown.length;
    shown.forEach(({ key, value }, index) => {
      const row = (this.rows[index] ??= this.addChild(new AttributeFlyItem()));
      const limit = changes.find(other => other.key === AttrConfig.getLimitKey(key));
      row.setLinkData(key, amountOf(key, value), limit ? amountOf(key, limit.value) : '', Number(value) > 0);
      row.y = (shown.length - 1) * PITCH;
    });
    for (const row of this.rows) row.visible = false;
    this.#reveal(0);
  }

  #reveal(index: number): void {
    if (index >= this.#count) {
      timers.once(PAUSE_MS, this, this.#depart, [0]);
      return;
    }
    const row = this.rows[index]!;
    row.visible = true;
    Tween.to(row, { y: index * PITCH }, MOVE_MS, { complete: () => this.#reveal(index + 1) });
  }

  #depart(index: number): void {
    if (index >= this.#count) {
      this.removeSelf();
      return;
    }
    const row = this.rows[index]!;
    const complete = () => {
      row.visible = false;
      this.#depart(index + 1);
    };
    Tween.to(row, { y: row.y - AWAY }, MOVE_MS, { complete });
  }

  #place(): void {
    this.move(GameParams.conch ? Math.ceil(stage.width / 4) - 125 : 230, 300);
  }

  #stop(): void {
    timers.clear(this);
    for (const row of this.rows) Tween.clear(row);
  }
}
