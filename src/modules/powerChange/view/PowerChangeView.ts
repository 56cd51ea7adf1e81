import { GameEvent } from '#core/schedule/GameEvent';
import { GameData } from '#data/GameData';
import { eases, stage, Tween } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { PowerChangeUI } from './ui/PowerChangeUI';

const GAIN = { skin: 'powerChange/font_powerAdd.png', chars: '0123456789+' };
const LOSS = { skin: 'powerChange/font_powerReduc.png', chars: '0123456789-' };
/** Where it stands, and where while rewards, a success, a new function or a talk are shown. */
const BOTTOM = { usual: 625, aside: 130 };
const MARGIN = 42;
/** How far from the number the difference begins. */
const APART = 12;

const layers = () => [LayerManager.singlePanel, LayerManager.subPanel];
const isInTheWay = () =>
  LayerManager.singlePanel.uiList.length || LayerManager.subPanel.uiList.some(one => one instanceof SuccessPopup);

/** Slides in with the role's power and by how much it has changed, and fades. */
export class PowerChangeView extends PowerChangeUI {
  constructor() {
    super();
    this.on('enter', this, this.#slideIn).on('leave', this, this.#stop);
  }

  setLinkData(difference: number): void {
    const { imgPower: caption, bmpPower: power, addPower: change } = this;
    const isGain = difference > 0;
    power.text = Math.floor(GameData.roleVO.power);
    Object.assign(change, isGain ? GAIN : LOSS, { text: isGain ? `+${difference}` : difference });
    const row = caption.width + power.width + change.width;
    this.bg.width = Math.max(this.width, row + 1.5 * MARGIN);
    // A long row grows to both sides, since there is no room for it on one.
    this.bg.x = (this.width - this.bg.width) >> 1;
    caption.x = Math.max((this.width - row) >> 1, this.bg.x + MARGIN);
    power.x = caption.x + caption.width;
    change.x = power.x + power.width + change.width / 2 - 8;
    this.#flyDifference(isGain);
  }

  /** A gain comes from below and leaves upwards, a loss the other way. */
  #flyDifference(isGain: boolean): void {
    const { y: top, height } = this.bmpPower;
    const change = this.addPower.scale(0);
    const away = { y: isGain ? top - 2 * height : top + 3 * height, alpha: 0 };
    change.y = isGain ? top + height + APART : top - APART;
    Tween.to(change, { scaleX: 1, scaleY: 1, alpha: 1 }, 500, { delay: 200, ease: eases.Back.easeOut });
    Tween.to(change, { y: top + height / 2 }, 600, { delay: 400, beside: true });
    Tween.to(change, away, 700, { delay: 1800, beside: true });
  }

  #slideIn(): void {
    const fade = () => Tween.to(this, { alpha: 0 }, 2000, { delay: 2000, complete: () => this.removeSelf() });
    Object.assign(this, { x: 0, alpha: 1 });
    this.bottom = BOTTOM.usual;
    this.#stepAside();
    for (const layer of layers()) layer.on(GameEvent.CHILDREN_ADDED, this, this.#stepAside);
    Tween.to(this, { x: (stage.width - this.width) >> 1 }, 200, { complete: fade });
  }

  #stepAside(): void {
    if (isInTheWay()) this.bottom = BOTTOM.aside;
  }

  #stop(): void {
    for (const layer of layers()) layer.off(GameEvent.CHILDREN_ADDED, this, this.#stepAside);
    Tween.clear(this);
    Tween.clear(this.addPower);
  }
}
