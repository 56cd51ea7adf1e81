import { log } from '#core/globals';
import type { Point } from '#core/objects/MathUtil';
import type { DisplayNode } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import type { Player } from '#world/actors/Player';
import type { MagicArgs } from '../data/MagicArgs';
import { FOREVER } from '../data/MagicEffect';
import { FlightData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { along, angleTo, eitherWay, middleOf, placeOf, pointOn, shifted, upTo } from '../places';
import { type Ticket, ticketFor } from '../ticket';
import type { Bullet } from '../unit/Bullet';
import { SwordUse } from './SwordUse';

/** The shares of a skill's cooldown that a strike and the way to the next one take. */
export const STRIKE_SHARE = 0.4;
export const TURN_SHARE = 0.6;
/** A sword in its sheath. */
const SHEATHED_SCALE = 0.6;

const USUAL_COOLDOWN = 1000;
const IDLE = { after: 800, ms: 1500, above: 90, lead: 200, width: 450, height: 250 };
const SHEATHING = { ms: 600, lead: 500, height: 1000 };
/** The first approach swings out this far. */
const SWING = { x: -200, y: -100 };

export const chestOf = (actor: Player) => middleOf(actor, 1);

/** What flying swords have in common: the approach, the strike, the figure of eight between uses, and the sheath. */
export abstract class FlyingSword extends MagicController<FlightData> {
  static override readonly classData = FlightData;

  /** The use that the sword is on its way for. */
  protected use?: SwordUse;
  /** The chest of its target. */
  protected cp: Point = { x: 0, y: 0 };

  #sword?: Ticket<Bullet>;
  #eightEnd?: Point;

  /** Each use is a play of its own. The sword's play holds none, and takes them as long as it runs. */
  override run(args: MagicArgs): void {
    if (!this.isRunning) super.run(args.copy());
    const use = SwordUse.of(args);
    if (this.isRunning && use.isRunning) this.take(use);
    else use.dispose(true);
  }

  /** Hook: a use has come. */
  protected abstract take(use: SwordUse): void;

  /** Hook: a strike is over. */
  protected abstract onEndAtk(): void;

  protected override start(): void {
    this.use = this.#sword = undefined;
    this.joinCaster();
  }

  protected override onEnd(): void {
    log('魔剑', `销毁 id:${this.id} target:${this.play.target?.mParam ?? ''}`);
    this.use?.dispose(true);
  }

  /** Absent while none is out. */
  protected get bullet(): Bullet | undefined {
    return this.#sword?.();
  }

  /** The cooldown of the skill, which sets the pace. */
  protected get moveTime(): number {
    return this.skillVO.levels[0]?.cd || USUAL_COOLDOWN;
  }

  /** How far before and behind its target a strike begins and ends. */
  protected drawReach(): number {
    return this.data.moveRad + upTo(this.data.flotRad);
  }

  /** The sword appears at the caster's chest. The play ends if somebody else takes it off the scene. */
  protected draw(layer: DisplayNode): Bullet {
    const { x, y } = chestOf(this.play.caster!);
    const sword = this.units.bullet(this.play.caster, this.data, layer).move(x, y).scale(SHEATHED_SCALE);
    sword.rotation = this.data.offAngle;
    sword.timeOut = FOREVER;
    sword.moveCompleted = () => this.dispose(true);
    sword.start();
    this.#sword = ticketFor(sword);
    return sword;
  }

  /** Makes the sword give up its curve, its turn or its wait. */
  protected interrupt(): void {
    this.scope.stop('motion');
    this.#eightEnd = undefined;
  }

  protected curve(points: readonly Point[], ms: number, complete: () => void, scale?: number): void {
    const sword = this.bullet;
    if (!sword) return;
    const goals = scale ? { scaleX: scale, scaleY: scale } : {};
    this.scope.stop('motion');
    this.scope.onEnd(this.scope.tween(sword, goals, ms, { along: points, complete }), 'motion');
  }

  /** From the sheath to the side from which the first strike comes. */
  protected onPullEnd(ms: number): void {
    const { offAngle } = this.data;
    const reach = this.drawReach();
    const start = along(this.cp, offAngle, reach);
    this.curve(
      [shifted(along(start, offAngle, reach), SWING.x, SWING.y), start],
      ms,
      () => this.onStartAtk(offAngle, reach),
      1,
    );
  }

  /** From where the sword is through a point beside the chest, across a heading. */
  protected onStartAtk(heading: number, reach: number): void {
    const { bullet: sword, use } = this;
    if (!sword) return;
    const fp = along(this.cp, heading + 90 * eitherWay(), upTo(this.data.hitRang));
    const angle = angleTo(sword, fp);
    this.use = undefined;
    this.scope.stop('motion');
    sword.scale(1).rotation = angle;
    sword.move2(placeOf(sword), along(fp, angle, reach), STRIKE_SHARE * this.moveTime, () => this.onEndAtk());
    this.effects.placeSpecials(fp, angle);
    use?.strike();
  }

  protected rest(): void {
    this.interrupt();
    this.scope.after(IDLE.after, () => this.#startEightChar(), 'motion');
  }

  protected inSheath(): void {
    const sword = this.bullet!;
    const chest = chestOf(this.play.caster!);
    const path = [along(sword, sword.rotation, SHEATHING.lead), shifted(chest, 0, -SHEATHING.height), chest];
    this.leaveCaster();
    this.curve(path, SHEATHING.ms, () => this.dispose(true), SHEATHED_SCALE);
  }

  #startEightChar(): void {
    const { bullet: sword, play } = this;
    if (!sword || !play.caster) return;
    const { width, height } = IDLE;
    const centre = shifted(pointOn(play.caster, MagicConst.POS_ADDTO_TOP, 1), 0, -IDLE.above);
    const loops = [width, -width].flatMap(side => [shifted(centre, side, -height), shifted(centre, side, height)]);
    const lead = this.#eightEnd ? [] : [along(sword, sword.rotation, IDLE.lead)];
    this.#eightEnd = centre;
    this.curve([...lead, ...loops, centre], IDLE.ms, () => this.#startEightChar());
  }
}
