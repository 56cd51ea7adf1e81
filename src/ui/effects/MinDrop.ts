import { eases, image, layout, Tween } from '#engine';

export interface Point {
  readonly x: number;
  readonly y: number;
}

const SPREAD = 150;
const HOP = 80;
const USUAL = { burst: 850, hop: 400 };
const QUICK = { burst: 225, hop: 100 };

const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** A small icon that bursts out of something, hops, and flies off with a trail. `Orbs` throws them. */
export class MinDrop extends layout(
  { mouseEnabled: false },
  image('weiEff', { ...middle, skin: 'common/1.png', visible: false }),
  image('icon', middle),
) {
  /** Scatters from where it stands. */
  burst(isQuick: boolean, landed: () => void): void {
    const { burst, hop } = isQuick ? QUICK : USUAL;
    const x = this.x + (2 * Math.random() - 1) * SPREAD * Math.sin(2 * Math.PI * Math.random());
    const y = this.y + 25 - Math.floor(10 * Math.random());
    const fall = () => Tween.to(this.icon, { y: 0 }, hop, { ease: eases.Bounce.easeOut });
    Tween.to(this, { x, y }, burst, { ease: eases.Circ.easeOut, complete: landed });
    Tween.to(this.icon, { y: -HOP }, hop, { ease: eases.Circ.easeOut, complete: fall });
  }

  /** Flies to a place in its parent. */
  flyTo({ x, y }: Point, ms: number, arrived: () => void): void {
    this.weiEff.visible = true;
    this.weiEff.rotation = (Math.atan2(y - this.y, x - this.x) * 180) / Math.PI;
    Tween.to(this, { x, y }, ms, { complete: arrived });
  }

  protected override destroyed(): void {
    super.destroyed();
    Tween.clear(this);
    Tween.clear(this.icon);
  }
}
