import type { Motion, Motions } from './motions';
import type { Ink } from './sketch';

/** A joint of a figure. Places are in figure pixels: x to the right, y down, the foot point at (0, 0). */
export interface Joint {
  name: string;
  parent?: string;
  x: number;
  y: number;
  /** Degrees to the left by which it rests against its parent. Limbs are painted as if no joint were turned. */
  turn?: number;
}

export type Bounds = [left: number, top: number, right: number, bottom: number];

/** What hangs on a joint, painted in figure pixels and cut to its box. */
export interface Limb {
  joint: string;
  box: Bounds;
  paint: (ink: Ink) => void;
  /** Seen only while a motion fades it in. */
  hidden?: boolean;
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

function valueAt(values: readonly number[] | undefined, share: number): number | undefined {
  if (!values) return undefined;
  const place = share * (values.length - 1);
  const step = Math.floor(place);
  return values[step]! + (values[Math.ceil(place)]! - values[step]!) * (place - step);
}

/** Paints a figure at rest, or at a share of a motion. */
export function paintFigure(ink: Ink, { joints, limbs }: Figure, motion?: Motion, share = 0): void {
  const moveTo = (name: string) => {
    const { parent, x, y, turn = 0 } = joints.find(joint => joint.name === name)!;
    if (parent) moveTo(parent);
    const track = motion?.tracks[name] ?? {};
    const grow = valueAt(track.grow, share) ?? 1;
    ink.translate(x + (valueAt(track.x, share) ?? 0), y - (valueAt(track.y, share) ?? 0));
    ink.rotate((-(turn + (valueAt(track.turn, share) ?? 0)) * Math.PI) / 180);
    ink.scale(grow, grow);
    ink.translate(-x, -y);
  };
  ink.lineJoin = ink.lineCap = 'round';
  for (const { joint, box, paint, hidden } of limbs) {
    const [left, top, right, bottom] = box;
    const opacity = valueAt(motion?.tracks[joint]?.fade, share) ?? (hidden ? 0 : 1);
    if (!opacity) continue;
    ink.save();
    moveTo(joint);
    ink.globalAlpha *= opacity;
    ink.beginPath();
    ink.rect(left, top, right - left, bottom - top);
    ink.clip();
    paint(ink);
    ink.restore();
  }
}

/** The same actor, painted larger or smaller. */
export function enlarged({ figure, motions }: Actor, times: number): Actor {
  const joints = figure.joints.map(joint => ({ ...joint, x: joint.x * times, y: joint.y * times }));
  const limbs = figure.limbs.map(limb => ({
    ...limb,
    box: limb.box.map(side => Math.round(side * times)) as Bounds,
    paint(ink: Ink) {
      ink.scale(times, times);
      limb.paint(ink);
    },
  }));
  const wider = (values?: number[]) => values?.map(value => Math.round(value * times * 10) / 10);
  const widened = ({ seconds, tracks }: Motion) => ({
    seconds,
    tracks: mapValues(tracks, track => ({ ...track, x: wider(track.x), y: wider(track.y) })),
  });
  return { figure: { joints, limbs }, motions: mapValues(motions, widened) };
}

export function mapValues<From, To>(record: Record<string, From>, change: (value: From, key: string) => To) {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));
}
