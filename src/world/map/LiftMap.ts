import { RunScope } from '#core/schedule/RunScope';
import { TileMap1 } from './TileMap1';

/** A tiled layer that can slide down again and again, so that what stands before it seems to rise. */
export class LiftMap extends TileMap1 {
  static override readonly classType = 'com.scene.sceneElement.map.LiftMap';

  #viewY = 0;
  #lift?: { readonly run: RunScope; readonly onEnd?: () => void };

  override initRender(x: number, y: number): void {
    super.initRender(x, y);
    this.#viewY = y;
  }

  /** Rises by some storeys, each as high as the view stands below the map's top. It replaces a lift that runs. */
  startLiftUp(storeys = 1, onEnd?: () => void, msEach = 3000): void {
    this.#lift?.run.end();
    const run = new RunScope();
    const { x, y } = this;
    this.#lift = { run, onEnd };
    run.onEnd(() => this.move(x, y));
    run.after((storeys + 0.5) * msEach, () => this.forceComplete());
    const rise = (left: number) => {
      this.move(x, y);
      if (left > 0)
        run.tween<LiftMap>(this, { y: y + Math.abs(this.#viewY) }, msEach, { complete: () => rise(left - 1) });
      else this.forceComplete();
    };
    rise(storeys);
  }

  forceComplete(): void {
    const lift = this.#lift;
    this.#lift = undefined;
    lift?.run.end();
    lift?.onEnd?.();
  }

  override dispose(): void {
    this.#lift?.run.end();
    this.#lift = undefined;
    super.dispose();
  }
}
