import { ObjectPool } from '#core/objects/ObjectPool';
import { StringUtil } from '#core/text/StringUtil';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { MovieCmd } from '#ui/animation/MovieCmd';
import { LayerManager } from '#ui/layers/LayerManager';

/** A flake or a drop. The nearer it is, the faster it falls: 3 for a large one, 2 and 1 for small ones. */
export type Particle = (MovieBitmap | MovieCmd) & { downSpeed: number };

/** Of 100 particles 2 are large, and 8 more are in front of everything. */
const LARGE_FROM = 0.98;
const FRONT_FROM = 0.9;

/** What weathers extend: it makes and takes back their particles. To play and move them is the weather's affair. */
export class WeatherLayer extends DrawPoolLayer {
  readonly nodes: Particle[] = [];
  /** How many particles a weather keeps. */
  total = 60;
  moveSpeed = 1;
  rateGapTime = 100;
  /** The scale of the large ones. */
  maxScale = 2.5;

  start(): void {
    const { weather } = LayerManager;
    if (this.parent !== weather) weather?.addChild(this);
  }

  /** Hook: end what `start` has begun. */
  stop(): void {}

  dispose(): void {
    this.stop();
    this.removeSelf();
  }

  /** A particle in one of `count` variants, whose number takes the place of "{0}" in the url. */
  newNode(url: string, count: number, front = true, withMatrix = false): Particle {
    const nearness = front ? Math.random() : 0;
    const isLarge = nearness > LARGE_FROM;
    const variant = isLarge ? count : 1 + Math.floor(Math.random() * count);
    const sheet = url.includes('.json') ? variant : -1;
    const particle = isLarge ? this.#large() : this.#small(nearness > FRONT_FROM, sheet, withMatrix);
    this.nodes.push(particle);
    particle.rateGapTime = this.rateGapTime;
    particle.loadAtlas('');
    particle.loadAtlas(StringUtil.replace(url, variant));
    return particle;
  }

  clearOne(particle: Particle): void {
    const index = this.nodes.indexOf(particle);
    if (index < 0) return;
    this.nodes.splice(index, 1);
    if (particle instanceof MovieCmd) {
      (particle.graphicsOwner as DrawPoolLayer).recoverCmd(particle.param as string, particle.cmd);
    } else {
      particle.removeSelf();
      particle.scaleX = particle.scaleY = 1;
    }
    // A full pool would leave it playing.
    particle.stop();
    ObjectPool.disposeObject(particle);
  }

  override clearAll(): void {
    for (const particle of [...this.nodes]) this.clearOne(particle);
    LayerManager.weather1.clearAll();
    super.clearAll();
  }

  #large(): Particle {
    const movie = LayerManager.weather1.addChild(ObjectPool.getObject(MovieBitmap));
    return Object.assign(movie, { scaleX: this.maxScale, scaleY: this.maxScale, downSpeed: 3 });
  }

  /** Those of one atlas are drawn together, in the node with the number `sheet`; single pictures have -1. */
  #small(inFront: boolean, sheet: number, withMatrix: boolean): Particle {
    const graphicsOwner = inFront ? LayerManager.weather1 : this;
    const param = sheet < 0 ? 'weather' : `weather${sheet}`;
    const cmd = graphicsOwner.getCmd(param, sheet, null, withMatrix);
    return Object.assign(ObjectPool.getObject(MovieCmd), { cmd, graphicsOwner, param, downSpeed: inFront ? 2 : 1 });
  }
}
