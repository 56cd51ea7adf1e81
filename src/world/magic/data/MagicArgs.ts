import { PointVO } from '#core/net/records/PointVO';
import type { Point } from '#core/objects/MathUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import type { Player } from '#world/actors/Player';
import type { MagicScene } from '../MagicScene';
import type { SkillActionVO } from '../SkillActionVO';
import { type Ticket, ticketFor } from '../ticket';
import { MagicDefinition } from './MagicDefinition';

const USUAL_REACH = 600;
const DEFINED = Object.keys(new MagicDefinition());

/** An actor in a chain, and those to whom the chain jumps from it. */
export interface TargetFork {
  readonly uuid: string;
  childs?: TargetFork[];
}

/** A skill use has targets and damage. What lasts is an effect on the caster that stays until it is taken away. */
export const PlayType = { use: 0, lasting: 1 } as const;

/** A definition with the state of one play. Plays work on copies, which share the definition's records. */
export class MagicArgs extends MagicDefinition {
  static readonly classType = 'com.scene.magic.data.MagicArgs';

  inPool = false;
  type: number = PlayType.use;
  /** Absent before the server has answered, and once the damage has been shown. */
  vo?: SkillActionVO;
  /** Every play has one. */
  scene!: MagicScene;
  /** In pixels: where the play starts, and where it goes. */
  position: Point = { x: 0, y: 0 };
  destination: Point = { x: 0, y: 0 };
  /** The spot at which it is aimed. */
  destPointVO = new PointVO();
  /** The least that the play lasts, in ms. Effects that last add their own time to it. */
  timeOut = 0;
  /** How far a projectile flies that has no target. */
  maxDistance = USUAL_REACH;
  /** A chain that is laid out beforehand. */
  targetsFork?: TargetFork;

  #caster: Ticket<Player> = ticketFor<Player>(undefined);
  #target: Ticket<Player> = ticketFor<Player>(undefined);

  get lasts(): boolean {
    return this.type === PlayType.lasting;
  }

  /** Absent from the moment when the actor is disposed. So is the target. */
  get caster(): Player | undefined {
    return this.#caster();
  }
  set caster(actor: Player | undefined) {
    this.#caster = ticketFor(actor);
  }

  get target(): Player | undefined {
    return this.#target();
  }
  set target(actor: Player | undefined) {
    this.#target = ticketFor(actor);
  }

  setPosition(x: number, y: number): void {
    this.position = { x, y };
  }

  setDestination(x: number, y: number): void {
    this.destination = { x, y };
  }

  setDestPointVO(x: number, y: number, direction = 0): void {
    this.destPointVO = new PointVO(x, y, direction);
  }

  /** The same definition, actors and scene, for a play of its own. */
  copy(): MagicArgs {
    const copy = ObjectPool.getObject(MagicArgs);
    for (const name of DEFINED) Reflect.set(copy, name, Reflect.get(this, name));
    const { type, scene, caster, target } = this;
    return Object.assign(copy, { type, scene, caster, target, demages: this.demages?.clone() });
  }

  dispose(): void {
    this.setPosition(0, 0);
    this.setDestination(0, 0);
    this.setDestPointVO(0, 0);
    this.caster = this.target = this.vo = this.targetsFork = undefined;
    this.timeOut = 0;
    this.maxDistance = USUAL_REACH;
    ObjectPool.disposeObject(this);
  }
}
