import { Tween, timers } from '#engine';
import { UIFightScene } from '#modules/scene/UIFightScene';
import { Orbs } from '#ui/effects/Orbs';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { JianFaUI } from './ui/JianFaUI';

export interface Practice {
  /** The progress that it has brought, 0 for a breakthrough. */
  readonly exp: number;
  readonly hasRisen: boolean;
  readonly isTenfold: boolean;
}

const DUMMY = 610001;
const GROUND = 308001;
const DROPS = { skin: 'common/8.png', from: { x: 250, y: 300 }, isQuick: true, ms: 250 };
const MOST_DROPS = 5;
const FIGURE = { x: 186, y: 160 };
const GAIN = { rise: 30, riseMs: 200, shownMs: 600 };

/** What a practice looks like: the role strikes a dummy, and drops fly from it into the bar. */
export class PracticeShow {
  /** Drops are on their way. */
  isRunning = false;

  readonly #orbs: Orbs;
  readonly #restY: number;

  constructor(private readonly view: JianFaUI) {
    this.#orbs = new Orbs(view);
    this.#restY = view.lblFlyExp.y;
    view.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  /** `landed` runs when the drops have arrived, at once when there are none. */
  play({ exp, hasRisen, isTenfold }: Practice, landed: () => void): void {
    const scene = UIFightScene.getInst();
    if (hasRisen) UIEffectManager.addUIEff('res/animation/realmEffUp.json', this.view, 1, FIGURE);
    if (isTenfold) scene.attackMuti();
    else scene.attack();
    this.isRunning = exp > 0;
    const arrived = () => {
      this.isRunning = false;
      this.#showGain(exp);
      landed();
    };
    const to = this.view.toStage(this.#endOfBar);
    if (this.isRunning) this.#orbs.burst({ ...DROPS, count: Math.min(exp, MOST_DROPS), to, arrived });
    else landed();
  }

  get #endOfBar(): { x: number; y: number } {
    const { jdBox, jd } = this.view;
    return { x: jdBox.x + jd.width, y: jdBox.y + jdBox.height / 2 };
  }

  #showGain(exp: number): void {
    const { lblFlyExp } = this.view;
    UIEffectManager.addUIEff('res/animation/xiuWeiPointEff.json', this.view, 1, this.#endOfBar);
    Object.assign(lblFlyExp, { text: `+${exp}`, y: this.#restY, visible: true });
    Tween.to(lblFlyExp, { y: this.#restY - GAIN.rise }, GAIN.riseMs);
    timers.once(GAIN.shownMs, this, this.#hideGain);
  }

  #hideGain(): void {
    this.view.lblFlyExp.visible = false;
  }

  #begin(): void {
    const scene = UIFightScene.getInst();
    scene.init(602, 1, 2, 1.5);
    scene.addMonster(DUMMY);
    scene.addSceneTo(this.view.bg);
    scene.uiScene.startLoadMap(GROUND);
  }

  #end(): void {
    this.view.bg.removeChildren();
    this.isRunning = false;
    timers.clear(this);
    this.#hideGain();
  }
}
