import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { eases, type Handler, runCallback, Tween } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { ItemGrid } from '#ui/items/ItemGrid';
import { closeOnTap } from '#ui/layers/closeOnTap';
import { CongratulateGetUI } from './ui/CongratulateGetUI';

const MOST_COLUMNS = 5;
const MOST_ROWS = 3;
/** What the popup keeps free below a list of several rows. */
const BELOW = 80;

const SIDE = ItemGrid.SIZE[1]!;
const NAME_SIZE = 20;
/** A click on an item closes the popup, like any other. */
const NO_TIP = { showTip: false };
/** The rewards leap up one after the other. */
const LEAP = { ms: 260, between: 60 };

/** A reward with its name below it. Its face is not held at the edges, so that it can grow from its middle. */
class LeapingCell extends ItemGrid {
  override showName = true;
  override onDark = true;

  constructor() {
    super();
    this.htmlName.fontSize = NAME_SIZE;
    Object.assign(this.face, { left: undefined, right: undefined, top: undefined, bottom: undefined });
    this.face.size(SIDE, SIDE).move(SIDE / 2, SIDE / 2);
  }
}

/** Shows the player what he got. A click anywhere closes it. */
export class CongratulateGet extends CongratulateGetUI {
  readonly #plainTitle = this.imgTitle.skin;
  readonly #plainHeight = this.height;
  #onClose: Handler | undefined;

  constructor() {
    super();
    Object.assign(this.listReward, { cell: LeapingCell, isDragEnable: false, isDropEnable: false });
    closeOnTap(this);
    this.on('enter', this, this.#celebrate).on('leave', this, this.#closed);
  }

  /** The popup is used again: who waits for it to close is told before it shows something else. */
  showItems(items: readonly ItemVO[], titleSkin?: string | null, onClose?: Handler): void {
    this.removeSelf();
    this.#onClose = onClose;
    this.imgTitle.skin = titleSkin || this.#plainTitle;
    for (const item of items) item.para = item.name;
    this.listReward.array = items.map(item => Object.assign(ItemConfig.getInstance().getItemGridVO(item), NO_TIP));
    this.#fitTo(items.length);
  }

  #fitTo(count: number): void {
    const list = this.listReward;
    const columns = Math.min(count, MOST_COLUMNS);
    const rows = Math.min(Math.ceil(count / MOST_COLUMNS), MOST_ROWS);
    list.repeatX = columns;
    list.size(columns * (SIDE + list.spaceX) - list.spaceX, rows * (SIDE + list.spaceY));
    list.scrollTo(0);
    this.height = count > MOST_COLUMNS ? list.y + list.height + BELOW : this.#plainHeight;
  }

  #celebrate(): void {
    this.isModal = true;
    UIEffectManager.addSuccessEff(this);
    for (const [index, { face }] of this.listReward.cells.entries()) {
      face.scale(0);
      Tween.to(face, { scaleX: 1, scaleY: 1 }, LEAP.ms, { delay: index * LEAP.between, ease: eases.Back.easeOut });
    }
  }

  #closed(): void {
    this.isModal = false;
    const onClose = this.#onClose;
    this.#onClose = undefined;
    runCallback(onClose ?? null);
  }
}
