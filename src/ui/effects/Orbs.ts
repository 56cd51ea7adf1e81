import { DisplayNode } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';
import { MinDrop, type Point } from './MinDrop';
import { middleOf } from './middleOf';

export interface OrbFlight {
  readonly skin: string;
  /** 1 unless said. */
  readonly count?: number;
  /** A place in the view. */
  readonly from: Point;
  /** The middle of a control, or a place on the stage. */
  readonly to: DisplayNode | Point;
  /** For the player who has asked for speed. */
  readonly isQuick?: boolean;
  /** Of the way to the target; 700 unless said, 200 when quick. */
  readonly ms?: number;
  /** Runs once, when all have arrived. */
  readonly arrived?: () => void;
}

const placeOf = (target: DisplayNode | Point): Point => (target instanceof DisplayNode ? middleOf(target) : target);

/** Orbs that burst out in a view and fly to a control. They are only a show: when the view goes they go, unheard. */
export class Orbs {
  readonly #flying = new Set<MinDrop>();

  constructor(private readonly view: DisplayNode) {
    view.on('leave', this, this.clear);
  }

  burst({ skin, count = 1, from, to, isQuick = false, ms = isQuick ? 200 : 700, arrived }: OrbFlight): void {
    if (!this.view.onStage) return;
    let left = count;
    const arrive = (orb: MinDrop) => {
      this.#flying.delete(orb);
      orb.destroy();
      if (!--left) arrived?.();
    };
    for (let made = 0; made < count; made++) {
      const orb = this.view.addChild(new MinDrop()).move(from.x, from.y);
      this.#flying.add(orb);
      orb.icon.skin = skin;
      orb.burst(isQuick, () => this.#send(orb, to, ms, () => arrive(orb)));
    }
  }

  clear(): void {
    for (const orb of this.#flying) orb.destroy();
    this.#flying.clear();
  }

  /** On their way they lie above all windows. */
  #send(orb: MinDrop, to: OrbFlight['to'], ms: number, arrived: () => void): void {
    const layer = LayerManager.top;
    const { x, y } = layer.fromStage(this.view.toStage({ x: orb.x, y: orb.y }));
    layer.addChild(orb).move(x, y);
    orb.flyTo(layer.fromStage(placeOf(to)), ms, arrived);
  }
}
