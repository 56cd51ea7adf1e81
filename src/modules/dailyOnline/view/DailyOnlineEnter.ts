import { openById } from '#data/openById';
import { Handler, timers } from '#engine';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { MovieBone } from '#ui/animation/MovieBone';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { DailyOnlineEnterUI } from './ui/DailyOnlineEnterUI';

/** Before it flies in, the longest that this may take, and between two sways. */
const PAUSE_MS = 3000;
const SWAY_MS = 1200;
const SWAY_DEGREES = 8;
const EFFECT_BELOW = 130;

/** The reward's icon on the main screen. It flies in, and then sways now and then. */
export class DailyOnlineEnter extends DailyOnlineEnterUI {
  readonly #flight = this.addChild(new MovieBone()).move(0, EFFECT_BELOW);

  constructor() {
    super();
    this.#flight.mouseEnabled = false;
    this.on('click', this, () => openById(FunctionUIConst.UI_DAILY_ONLINE));
    this.on('leave', this, this.#end);
  }

  show(): void {
    if (this.onStage) return;
    LayerManager.addOverMainScreen(this).box.visible = false;
    timers.once(PAUSE_MS, this, this.#flyIn);
  }

  #flyIn(): void {
    this.#flight.source = 'res/animation/fx_meirizaixianjiangli.skel';
    this.#flight.playEndCallBack = new Handler(this, this.#land);
    this.#flight.play(1);
    timers.once(PAUSE_MS, this, this.#land);
  }

  #land(): void {
    this.#end();
    this.box.visible = true;
    this.#sway();
    timers.loop(PAUSE_MS, this, this.#sway);
  }

  #sway(): void {
    UIEffectManager.getInstance().startRotationLeftRight(this.box, SWAY_DEGREES);
    timers.once(SWAY_MS, this, this.#rest);
  }

  #rest(): void {
    UIEffectManager.getInstance().stopRotationLeftRight(this.box);
  }

  #end(): void {
    timers.clear(this);
    this.#rest();
    this.#flight.source = '';
  }
}
