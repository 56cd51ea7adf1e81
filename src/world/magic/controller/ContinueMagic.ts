import type { Point } from '#core/objects/MathUtil';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import type { DisplayNode } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import type { Player } from '#world/actors/Player';
import { PlayType } from '../data/MagicArgs';
import { FOREVER } from '../data/MagicEffect';
import { ContinueData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { isControlled } from '../MagicScene';
import { MagicUtil } from '../MagicUtil';
import { byCells, isOnMap, pixelOf, shifted, spotOf, standOf, upTo } from '../places';

/** An effect that is kept up on an actor, or on a pattern of cells, while the caster channels the skill. */
export class ContinueMagic extends MagicController<ContinueData> {
  static override readonly classType: string = 'com.scene.magic.controller.ContinueMagic';
  static override readonly classData = ContinueData;

  /** The pulse, from 1. */
  #count = 0;

  override onServiceBack(): void {
    if (this.play.vo?.attackNum) this.#takeFurtherHit();
    else super.onServiceBack();
  }

  protected override start(): void {
    const { caster, demageStartType, damageDelay, type } = this.play;
    const isFurtherHit = !!this.play.vo && !!caster?.hasMagic(this);
    super.start();
    if (isFurtherHit) {
      this.#takeFurtherHit();
      return;
    }
    const { delay, demageGap } = this.data;
    this.#count = 1;
    this.joinCaster();
    if (!this.isHidden) this.scope.after(delay, () => this.#executeSpecialMagic());
    if (type !== PlayType.use) return;
    if (isControlled(caster) && !this.#isServerSkill)
      this.scope.pulse({ delay: delay + 1, gap: demageGap }, () => this.#pulse(), 'tick');
    if (demageStartType === MagicConst.JUST) this.showDamageAfter(damageDelay);
  }

  get #isServerSkill(): boolean {
    return SkillIdConst.ServerSkill.has(this.play.skillId);
  }

  /** On whom the effect is kept, if on anybody. */
  get #bearer(): Player | undefined {
    return [this.play.caster, this.play.target][this.data.addToType];
  }

  #takeFurtherHit(): void {
    const { vo, caster } = this.play;
    const isLast = vo!.attackNum + 1 >= this.data.count && !(isControlled(caster) && this.#isServerSkill);
    this.damage.showTargetsDemage();
    if (isLast) this.#conclude();
  }

  #pulse(): void {
    if (this.#count >= this.data.count) {
      this.#conclude();
      return;
    }
    if (this.play.isMutiAttack) {
      const bearer = this.#bearer;
      this.buildTargetVOs();
      this.requestHit(this.#count, bearer ? spotOf(bearer) : this.play.destPointVO);
    } else this.#showPulse();
    this.#count++;
  }

  /** The pose of a channel may loop, so nobody waits for its end. */
  #conclude(): void {
    this.scope.stop('tick');
    this.attack.end();
    this.finish(true);
  }

  #showPulse(): void {
    const poses = this.actions.magicAct?.actIds;
    if (!poses) return;
    this.actions.playActEffect(poses.get(this.#count));
    this.showTargetSounds(this.play.arrowEndsounds?.slice(0, 1));
  }

  #executeSpecialMagic(): void {
    const { data } = this;
    const bearer = this.#bearer;
    const layer = MagicUtil.getLayer(this.play.scene, data.addToType, data.layerType, bearer);
    if (this.#count >= data.count) this.#showPulse();
    if (bearer) this.units.show(data, layer, { x: data.offsetX, y: bearer.rideChangeH + data.offsetY }, FOREVER);
    else for (const cell of this.#pattern) this.#cover(cell, layer);
  }

  /** The middles of the cells that are on the map. */
  get #pattern(): Point[] {
    const { points, addToType } = this.data;
    const { caster, scene, destPointVO } = this.play;
    const map = scene.sceneBG;
    const origin =
      addToType === MagicConst.ADDTO_SRC_GROUND && caster ? standOf(map, caster) : pixelOf(map, destPointVO);
    const cells = Array.from({ length: points.length >> 1 }, (_, index) =>
      byCells(origin, points[2 * index]!, points[2 * index + 1]!),
    );
    return cells.filter(cell => isOnMap(map, cell));
  }

  #cover(cell: Point, layer: DisplayNode): void {
    const { data } = this;
    const offset = (fixed: number) => (data.randomOffset ? data.randomOffset - upTo(data.randomOffset) : fixed);
    const at = shifted(cell, offset(data.offsetX), offset(data.offsetY));
    const delay = upTo(data.randomDelay);
    this.units.show(data, layer, at, FOREVER, delay);
    this.effects.placeSpecials(at, 0, delay);
  }
}
