import { Dialog, image, label, layoutOf, type PointerInfo, timers } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { Arrivals } from '#ui/layers/Arrivals';
import { bringUp } from '#ui/layers/bringUp';

/**
 * The base for layouts that celebrate something: ground, title and effect. Their content is light on dark and begins
 * at y 120. A click on any blank place closes it.
 */
export class SuccessPopup extends layoutOf(Dialog)(
  { width: 720, height: 487 },
  image('bg', {
    skin: 'res/bg/img_fight_victoryBg.png',
    sizeGrid: '287,0,97,0',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    mouseEnabled: false,
  }),
  image('title', { skin: 'res/bg/img_gxhd.png', x: 360, y: 52, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }),
  label('lblClose', {
    text: '点击空白区域关闭',
    font: 'KaiTi',
    fontSize: 25,
    color: '#fbf9fa',
    centerX: 0,
    bottom: -32,
  }),
) {
  hasEffect = true;
  /** In ms; with 0 it waits for the player. */
  closesAfter = 0;

  constructor() {
    super();
    this.on('enter', this, this.#celebrate).on('leave', this, this.#rest);
  }

  get titleSkin(): string {
    return this.title.skin;
  }
  set titleSkin(url: string) {
    this.title.skin = url;
  }

  /** Brings it up, unless it is there. */
  popUp(): void {
    bringUp(this);
  }

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    const isBlank = event.target === this || event.target === this.lblClose;
    if (event.type === 'click' && isBlank && !Arrivals.isNew(this)) this.close();
  }

  #celebrate(): void {
    if (this.hasEffect) UIEffectManager.addSuccessEff(this);
    if (this.closesAfter) timers.once(this.closesAfter, this, this.close);
  }

  #rest(): void {
    timers.clear(this, this.close);
  }
}
