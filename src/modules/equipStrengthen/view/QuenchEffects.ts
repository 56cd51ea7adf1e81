import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import type { DisplayNode } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';

interface Point {
  readonly x: number;
  readonly y: number;
}

const FLIGHT = { ms: 500, fromCell: 90, beforeFire: 40 };

const middleOf = ({ x, y, width, height }: DisplayNode): Point => ({ x: x + width / 2, y: y + height / 2 });

const along = ({ x, y }: Point, angle: number, distance: number): Point => ({
  x: x + Math.cos(angle) * distance,
  y: y + Math.sin(angle) * distance,
});

/** The sparks between the slots and the fire. Their sprites are used again. */
export class QuenchEffects {
  readonly #spare = new Set<MovieBitmap>();
  readonly #flying = new Set<MovieBitmap>();

  constructor(
    private readonly view: DisplayNode,
    private readonly fire: Point,
  ) {
    view.on('leave', this, this.#land);
  }

  /** A spark flies from the cell and bursts in the fire. */
  quench(cell: DisplayNode): void {
    const from = middleOf(cell);
    const angle = Math.atan2(this.fire.y - from.y, this.fire.x - from.x);
    const spark = this.#play('equipPath', along(from, angle, FLIGHT.fromCell));
    spark.rotation = (angle * 180) / Math.PI;
    this.#flying.add(spark);
    const done = () => {
      this.#putBack(spark);
      this.#burst('equipBao', this.fire);
    };
    tweenTo(spark, FLIGHT.ms, along(this.fire, angle, -FLIGHT.beforeFire), { done });
  }

  advance(cells: readonly DisplayNode[]): void {
    for (const cell of cells) this.#burst('equipTrigger', middleOf(cell));
    this.#burst('equipTogether', this.fire);
  }

  #burst(name: string, place: Point): void {
    const sprite = this.#play(name, place);
    sprite.completeCallBack = () => this.#putBack(sprite);
  }

  #play(name: string, { x, y }: Point): MovieBitmap {
    const [sprite = this.view.addChild(new MovieBitmap())] = this.#spare;
    this.#spare.delete(sprite);
    Object.assign(sprite, { x, y, rotation: 0, visible: true, alignCenter: true, mouseEnabled: false });
    sprite.completeCallBack = null;
    sprite.source = `res/animation/${name}.json`;
    sprite.play(1);
    return sprite;
  }

  #putBack(sprite: MovieBitmap): void {
    TweenMin.kill(sprite);
    sprite.stop();
    sprite.visible = false;
    this.#flying.delete(sprite);
    this.#spare.add(sprite);
  }

  #land(): void {
    for (const spark of this.#flying) this.#putBack(spark);
  }
}
