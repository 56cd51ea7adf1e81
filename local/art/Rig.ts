import { type Actor, type Bounds, type Joint, type Limb, mapValues } from './figure';
import { ALIASES, type Motion, named, type Track } from './motions';
import type { Ink } from './sketch';

/** How a joint stands at a moment. Its `turn` counts against the ground; without one it goes with its parent. */
export interface Stand {
  turn?: number;
  x?: number;
  y?: number;
  grow?: number;
  fade?: number;
}

export type Moment = Record<string, Stand>;

/** A motion, as the moment at each share of its time. */
export interface Play {
  seconds: number;
  at: (share: number) => Moment;
}

/** Pieces of a strand, and how far each lies over the one before. */
const LINKS = 3;
const OVERLAP = 5;
const STEPS = 16;

const degrees = (radians: number) => (radians * 180) / Math.PI;

/** From -1 to 1 and back, once for each whole of `phase`. */
export const wave = (phase: number) => Math.sin(phase * 2 * Math.PI);

/** The pose at a share of the time, eased between poses that each stand at a share. */
export function between<Pose extends Record<keyof Pose, number>>(keys: readonly [number, Pose][], share: number): Pose {
  const next = keys.findIndex(([at]) => at > share);
  if (next <= 0) return keys.at(next)![1];
  const [[start, from], [end, to]] = [keys[next - 1]!, keys[next]!];
  const part = (share - start) / (end - start);
  const eased = part * part * (3 - 2 * part);
  return mapValues<number, number>(from, (value, key) => value + (to[key as keyof Pose] - value) * eased) as Pose;
}

/** The turns of two hanging bones of one length that reach a point, so far ahead and below; `knee` 1 bends forward. */
export function reach(length: number, ahead: number, below: number, knee = 1): [upper: number, lower: number] {
  const straight = degrees(Math.atan2(ahead, below));
  const bend = knee * degrees(Math.acos(Math.min(1, Math.hypot(ahead, below) / (2 * length))));
  return [straight + bend, straight - bend];
}

/** How a strand stands, from the turn of each link. */
export function flowing(name: string, turnOf: (link: number) => number): Moment {
  return Object.fromEntries(Array.from({ length: LINKS }, (_, link) => [name + link, { turn: turnOf(link) }]));
}

/** Puts a figure together. Joints are placed from their parents, limbs painted round their joints. */
export class Rig {
  readonly #joints = new Map<string, Joint>([['root', { name: 'root', x: 0, y: 0 }]]);
  readonly #limbs: Limb[] = [];

  joint(name: string, parent: string, x = 0, y = 0): void {
    const above = this.#joints.get(parent)!;
    this.#joints.set(name, { name, parent, x: Math.round(above.x + x), y: Math.round(above.y + y) });
  }

  /** Each limb lies in front of those before it. */
  limb(joint: string, box: Bounds, paint: (ink: Ink) => void, hidden = false): void {
    const { x, y } = this.#joints.get(joint)!;
    this.#limbs.push({
      joint,
      hidden,
      box: box.map((side, i) => Math.round(side) + (i % 2 ? y : x)) as Bounds,
      paint(ink) {
        ink.translate(x, y);
        paint(ink);
      },
    });
  }

  /** Hair, silk or a tail: painted hanging from a point, and cut into links that bend. */
  strand(name: string, [parent, x, y]: [string, number, number], box: Bounds, paint: (ink: Ink) => void): void {
    const [left, top, right, bottom] = box;
    const long = Math.ceil(bottom / LINKS);
    for (let link = 0; link < LINKS; link++) {
      if (link) this.joint(name + link, name + (link - 1), 0, long);
      else this.joint(name + link, parent, x, y);
      this.limb(name + link, [left, link ? -OVERLAP : top, right, long + OVERLAP], ink => {
        ink.translate(0, -link * long);
        paint(ink);
      });
    }
  }

  /** The figure rests as its "stand" begins. */
  actor(plays: Record<string, Play>): Actor {
    const rest = plays.stand!.at(0);
    const joints = [...this.#joints.values()].map(joint => ({ ...joint, turn: this.#bend(joint, rest) }));
    const motions = mapValues(plays, play => this.#motion(play, joints));
    return { figure: { joints, limbs: this.#limbs }, motions: named(motions, ALIASES) };
  }

  #motion({ seconds, at }: Play, joints: readonly Required<Pick<Joint, 'name' | 'turn'>>[]): Motion {
    const moments = Array.from({ length: STEPS + 1 }, (_, step) => at(step / STEPS));
    const sampled = (value: (moment: Moment) => number) => {
      const values = moments.map(moment => Math.round(value(moment) * 100) / 100);
      return new Set(values).size > 1 ? values : values.slice(0, 2);
    };
    const trackOf = (name: string, rest: number): Track => ({
      ...mapValues(moments[0]![name] as Record<string, number>, (_, key) => sampled(one => one[name]![key as 'x']!)),
      turn: sampled(moment => this.#bend(this.#joints.get(name)!, moment) - rest),
      steady: true,
    });
    const moving = joints.filter(({ name }) => name in moments[0]!);
    return { seconds, tracks: Object.fromEntries(moving.map(({ name, turn }) => [name, trackOf(name, turn)])) };
  }

  #turn(name: string | undefined, moment: Moment): number {
    return name ? (moment[name]?.turn ?? this.#turn(this.#joints.get(name)!.parent, moment)) : 0;
  }

  #bend({ name, parent }: Joint, moment: Moment): number {
    return this.#turn(name, moment) - this.#turn(parent, moment);
  }
}
