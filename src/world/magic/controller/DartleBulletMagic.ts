import { MagicConst } from '#tables/MagicConst';
import { DartleData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { isControlled } from '../MagicScene';
import { executeArrowEffect } from '../play/projectiles';

/** How many gaps between hits may pass without an answer: at first, and after each. */
const PATIENCE = { first: 5, later: 4 };

/** Volley after volley at every target. */
export class DartleBulletMagic extends MagicController<DartleData> {
  static override readonly classType: string = 'com.scene.magic.controller.DartleBulletMagic';
  static override readonly classData = DartleData;

  #hits = 0;
  #hasPlayedDemage = false;

  override onServiceBack(): void {
    const { data, play } = this;
    for (const action of play.actions ?? [])
      if (action.exeType === MagicConst.EXE_EACH_ANSWER) this.actions.execute(action);
    this.#volley();
    this.showFurtherHit();
    const counts = !isControlled(play.caster) && this.scope.has('tick');
    if (counts && ++this.#hits >= data.demageCount) this.windDown();
    else this.#watch(PATIENCE.later);
  }

  protected override start(): void {
    super.start();
    const { caster, isMutiAttack } = this.play;
    const isMultiple = !!isMutiAttack && !!caster;
    this.#hits = this.firstHit;
    this.#hasPlayedDemage = false;
    if (isMultiple) this.joinCaster();
    if (this.data.count <= 1 && !(isMultiple && isControlled(caster))) {
      this.#volley();
      return;
    }
    this.#keepFiring();
    if (isMultiple) this.#watch(PATIENCE.first);
  }

  /** With `demageCount` every arrival shows the use that is held then, without it only the first. */
  protected override showArrowEnd(): void {
    if (this.#hasPlayedDemage && this.data.demageCount <= 0) this.executeMagic(MagicConst.ARROW_END);
    else super.showArrowEnd();
    this.#hasPlayedDemage = true;
  }

  protected override windDown(): void {
    super.windDown();
    this.scope.stop('hits');
  }

  #keepFiring(): void {
    const { delay, timeGap, count, demageCount, demageGap } = this.data;
    this.scope.pulse(
      { delay, gap: timeGap },
      volley => (count <= 0 || volley <= count ? this.#volley() : this.windDown()),
      'tick',
    );
    if (demageCount > 0) this.scope.pulse({ gap: demageGap }, () => this.#nextHit(), 'hits');
  }

  #nextHit(): void {
    const { vo, caster } = this.play;
    if (!vo || this.#hits >= this.data.demageCount) this.windDown();
    else if (isControlled(caster)) this.requestHit(++this.#hits, vo.towardPoint);
  }

  #volley(): void {
    for (const target of this.targets) executeArrowEffect(this, this.data, target, () => this.showArrowEnd());
  }

  #watch(gaps: number): void {
    this.scope.after(gaps * this.data.demageGap, () => this.windDown(), 'watchdog');
  }
}
