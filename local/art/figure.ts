import type { Motions } from './motions';
import type { Ink } from './sketch';

/** A joint of a figure. Places are in figure pixels: x to the right, y down, the foot point at (0, 0). */
export interface Joint {
  name: string;
  parent?: string;
  x: number;
  y: number;
}

/** What hangs on a joint, painted in figure pixels inside its box: left, top, right, bottom. */
export interface Limb {
  joint: string;
  box: [left: number, top: number, right: number, bottom: number];
  paint: (ink: Ink) => void;
}

/** A figure's joints, parents first, and its limbs from back to front. */
export interface Figure {
  joints: readonly Joint[];
  limbs: readonly Limb[];
}

/** A figure and what it can do: all that a skeleton is made from. */
export interface Actor {
  figure: Figure;
  motions: Motions;
}

export function paintFigure(ink: Ink, { limbs }: Figure): void {
  ink.lineJoin = ink.lineCap = 'round';
  for (const limb of limbs) {
    ink.save();
    limb.paint(ink);
    ink.restore();
  }
}

/** The same figure, painted larger. */
export function enlarged({ joints, limbs }: Figure, times: number): Figure {
  return {
    joints: joints.map(joint => ({ ...joint, x: joint.x * times, y: joint.y * times })),
    limbs: limbs.map(({ joint, box, paint }) => ({
      joint,
      box: box.map(side => Math.round(side * times)) as Limb['box'],
      paint: ink => {
        ink.scale(times, times);
        paint(ink);
      },
    })),
  };
}
