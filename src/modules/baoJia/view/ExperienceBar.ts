/*
 * Draws the progress towards the next level, with effects over it and a number that flies up from
 * it. `show` fills the bar from what the level needs in the configuration. `gain` just sets the
 * text of the number and `flyExp` starts it, so `gain` has to be set first. Leaving the stage ends
 * a flight halfway.
 */
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { label, layout, timers } from '#engine';
import { goalBar } from '#ui/controls/parts';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { BaoJiaConfig } from '../BaoJiaConfig';
import { flightMs, isQuick } from '../forgeSettings';

const SHINE = 'res/animation/xiuWeiProcessEff.json';
const SPARK = 'res/animation/xiuWeiPointEff.json';
const SHINE_PLACE = { x: 240, y: 12, scale: 0.86 };
const GAIN = { y: -26, rise: 30, ms: 1200, quickMs: 400 };

/** The experience of the armours, and the number that rises from it when some is gained. */
export class ExperienceBar extends layout(
  { width: 480, height: 24, mouseEnabled: false },
  goalBar('bar', { width: 480, height: 24 }),
  label('lblFlyExp', {
    text: '+1',
    x: 330,
    fontSize: 28,
    color: '#b6ff8a',
    stroke: 3,
    strokeColor: '#14351c',
    visible: false,
  }),
) {
  constructor() {
    super();
    this.on('leave', this, this.#hideGain);
  }

  /** It shines when it is full, and once at the start of a level. */
  show({ level, exp }: { level: number; exp: number }, withGain = false): void {
    const { baoJiaLevelUp, maxLv } = BaoJiaConfig.getInstance();
    // A level that the table does not know leaves the bar and its effects as they were.
    const needed = baoJiaLevelUp.get(level)?.stoneUpExp;
    if (needed === undefined) return;
    const isHighest = level === maxLv;
    if (isHighest) this.bar.show(1, 1, '');
    else this.bar.show(exp, needed, `${exp}/${needed}`);

    // If level 3 needs 100, then 100 shines with count 0, 0 shines with count 1, and 40 stops the
    // shine unless something was gained.
    const shines = !isHighest && (exp >= needed || (!exp && level > 1));
    if (shines) UIEffectManager.addUIEff(SHINE, this, exp ? 0 : 1, { ...SHINE_PLACE, gap: 90 });
    else if (withGain) UIEffectManager.addUIEff(SHINE, this, 1, { ...SHINE_PLACE, gap: 50 });
    else UIEffectManager.stopUIEff(SHINE, this);
    if (withGain) UIEffectManager.addUIEff(SPARK, this, 1, { x: this.width / 2 + 1, y: 15 });
  }

  /** The number that flies next. */
  set gain(amount: number) {
    this.lblFlyExp.text = `+${amount}`;
  }

  flyExp(): void {
    // Ends a flight that still runs; otherwise its timer would hide the new number too early.
    this.#hideGain();
    Object.assign(this.lblFlyExp, { visible: true, y: GAIN.y });
    // Rises from -26 to -56, since y grows downwards.
    tweenTo(this.lblFlyExp, flightMs(), { y: GAIN.y - GAIN.rise });
    timers.once(isQuick() ? GAIN.quickMs : GAIN.ms, this, this.#hideGain);
  }

  #hideGain(): void {
    TweenMin.kill(this.lblFlyExp);
    timers.clear(this, this.#hideGain);
    this.lblFlyExp.visible = false;
  }
}
