import { MathUtil } from '#core/objects/MathUtil';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMove } from '#core/tween/TweenMove';
import type { DisplayNode } from '#engine';
import { moveTo } from '#ui/effects/moves';
import { UIEffectManager } from '#ui/effects/UIEffectManager';

const PATH = 'res/animation/equipPath.json';
const GLOW = 'res/animation/equipFrame.json';
const SUCCESS = 'res/animation/success/rzcg.json';
const FAILURE = 'res/animation/success/rzsb.json';
const FLIGHT_MS = 500;
const BANNER_MS = 1000;
const BANNER_Y = 170;

/** Shows a cast: a light flies from the material to the product, then a banner tells how it went. */
export class CastShow {
  #flight?: DisplayNode;
  isPlaying = false;

  /** `onEnd` runs when the player has seen it all. */
  constructor(
    private readonly panel: DisplayNode,
    private readonly onEnd: () => void,
  ) {}

  play(material: DisplayNode, product: DisplayNode, isMade: boolean): void {
    this.stop();
    this.isPlaying = true;
    const from = this.#middleOf(material);
    const to = this.#middleOf(product);
    const flight = UIEffectManager.addUIEff(PATH, this.panel, 1, from)!;
    flight.rotation = MathUtil.getAngleII(to.y - from.y, to.x - from.x);
    this.#flight = flight;
    moveTo(flight, FLIGHT_MS, to, () => this.#arrive(to, isMade));
  }

  /** Takes off whatever still plays. */
  stop(): void {
    this.isPlaying = false;
    if (this.#flight) TweenMove.kill(this.#flight);
    TimerManager.clearTimeout(this.#end, this);
    for (const effect of [PATH, GLOW, SUCCESS, FAILURE]) UIEffectManager.removeUIEff(effect, this.panel);
  }

  #arrive(place: { x: number; y: number }, isMade: boolean): void {
    const { panel } = this;
    UIEffectManager.removeUIEff(PATH, panel);
    if (isMade) UIEffectManager.addUIEff(GLOW, panel, 1, place);
    UIEffectManager.addUIEff(isMade ? SUCCESS : FAILURE, panel, 0, { x: panel.width / 2, y: BANNER_Y });
    TimerManager.setTimeout(this.#end, this, BANNER_MS);
  }

  #end(): void {
    this.stop();
    this.onEnd();
  }

  #middleOf({ x, y, width, height }: DisplayNode): { x: number; y: number } {
    return { x: x + width / 2, y: y + height / 2 };
  }
}
