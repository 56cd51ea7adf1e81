/*
 * Turns a figure and its motions into a skeleton's JSON, its atlas and its PNG page. An actor may
 * be picked from an address alone; its limbs are then painted on a canvas each, packed onto a page
 * and tied to bones, slots and animations. Figures measure y downwards from a common origin, the
 * files upwards from the parent bone, so positions are converted on the way out, while the values
 * of tracks keep their signs.
 */
import { createCanvas } from '@napi-rs/canvas';
import { byLot, seedOf } from './brushes';
import { type Body, bodyActor, mountActor } from './cast';
import { type Actor, enlarged, type Figure, type Joint, type Limb, mapValues, paintFigure } from './figure';
import { lightFigure, shadowFigure } from './floats';
import { LEVEL_UP_MOTIONS, levelUpFigure } from './levelUp';
import { MATERIALS, type Material } from './materials';
import { FLOAT_MOTIONS, type Motion, type Track } from './motions';
import { inked, type Place, pack } from './packing';
import { toneOf } from './palette';
import { prop } from './props';
import { TREASURES } from './treasures';

/** A skeleton's three files; the page bears the skeleton's name. */
export interface Skeleton {
  /** JSON text of the 4.0 format. */
  skeleton: string;
  atlas: string;
  page: Buffer;
}

/** Figures that players choose from are shown large. */
const CLOSE_UP = 2;

/** What an address shows when no feature has named it: a body, a mount, a shadow, a treasure or a light. */
export function actorOf(address: string, body?: Body): Actor {
  const path = address.replace(/\.\w+$/, '');
  const id = path.split('/').pop()!;
  const seed = seedOf(id);
  const tone = toneOf(seed % 360, 0.45, 0.6);
  // The shadow and the mounts lie under /hum/ as well, so they must be asked for before the
  // bodies.
  if (path.includes('/hum/shadow/')) return { figure: shadowFigure, motions: FLOAT_MOTIONS };
  if (path.includes('/hum/horse/')) return mountActor(id);
  if (path.includes('/hum/')) return bodyActor(id, body);
  if (path.includes('/createRole1/')) return enlarged(bodyActor(id, body), CLOSE_UP);
  if (id === 'fx_levelup') return { figure: levelUpFigure, motions: LEVEL_UP_MOTIONS };
  if (!path.includes('/faBao/')) return { figure: lightFigure(tone), motions: FLOAT_MOTIONS };
  return prop(byLot(Object.keys(TREASURES), seed), byLot(Object.keys(MATERIALS) as Material[], seed >>> 8));
}

interface Slot {
  name: string;
  bone: string;
}

interface Key {
  time: number;
  value: number;
  curve?: number[];
}

/** Even keys between which the joint eases in and out. */
function keys(seconds: number, values: readonly number[], steady = false): Key[] {
  // Needs at least two values. Four values over 6 seconds lie at 0, 2, 4 and 6.
  const step = seconds / (values.length - 1);
  return values.map((value, i) => {
    const next = values[i + 1];
    const time = Math.round(i * step * 1e4) / 1e4;
    // The control points sit level with the two keys, so the motion starts and stops gently: from
    // 1 at 0 to 1.1 at 0.7 seconds, the curve is 0.28, 1, 0.42, 1.1. The last key has no successor
    // and so no curve.
    return next === undefined || steady
      ? { time, value }
      : { time, value, curve: [time + step * 0.4, value, time + step * 0.6, next] };
  });
}

function timelines(seconds: number, { turn, x, y, grow, steady }: Track): Record<string, Key[]> {
  const lines = { rotate: turn, translatex: x, translatey: y, scalex: grow, scaley: grow };
  const moving = Object.entries(lines).filter((entry): entry is [string, number[]] => entry[1] !== undefined);
  return Object.fromEntries(moving.map(([name, values]) => [name, keys(seconds, values, steady)]));
}

/** The root's track keeps the length of motions that a figure has no joints for. */
function animation({ seconds, tracks }: Motion, joints: readonly Joint[], slots: readonly Slot[]): object {
  const all = { root: { turn: [0, 0] }, ...tracks };
  const bones = Object.entries(all).filter(([name]) => joints.some(joint => joint.name === name));
  // A fade belongs to a joint's track but is written for each slot that hangs on the joint.
  const fades = slots.flatMap(({ name, bone }) => {
    const { fade, steady } = tracks[bone] ?? {};
    return fade ? [[name, { alpha: keys(seconds, fade, steady) }]] : [];
  });
  return {
    bones: Object.fromEntries(bones.map(([name, track]) => [name, timelines(seconds, track)])),
    slots: Object.fromEntries(fades),
  };
}

/** The skeleton's y axis points up, the figure's down. */
function boneOf({ name, parent, x, y, turn: rotation }: Joint, joints: readonly Joint[]): object {
  // A parent at (0, -100) and a joint at (10, -160) give x 10 and y 60.
  const above = joints.find(joint => joint.name === parent);
  return above ? { name, parent, x: x - above.x, y: above.y - y, rotation } : { name, x, y: -y };
}

function paintLimb({ box: [left, top, right, bottom], paint }: Limb) {
  const canvas = createCanvas(right - left, bottom - top);
  const ink = canvas.getContext('2d');
  ink.lineJoin = ink.lineCap = 'round';
  // Lets the limb paint in the figure's coordinates; what lies outside its box is cut off.
  ink.translate(-left, -top);
  paint(ink);
  return canvas;
}

function region({ name, x, y, width, height, left, top, fullWidth, fullHeight }: Place): string {
  // The atlas counts this offset from below: 60 inked rows that start 10 below the top of 100
  // leave 30.
  return `${name}\nbounds:${x},${y},${width},${height}\noffsets:${left},${fullHeight - top - height},${fullWidth},${fullHeight}`;
}

/** How far a figure reaches at rest, measured on a small painting of it. */
function extent(figure: Figure) {
  // Covers 1000 units to each side of the origin in steps of 5; what reaches farther is not
  // measured.
  const [size, coarse] = [400, 5];
  const canvas = createCanvas(size, size);
  const ink = canvas.getContext('2d');
  ink.transform(1 / coarse, 0, 0, 1 / coarse, size / 2, size / 2);
  paintFigure(ink, figure);
  const { left, top, width, height } = inked({ name: '', canvas, whole: false });
  const [x, y] = [left - size / 2, size / 2 - top - height];
  return mapValues({ x, y, width, height }, value => value * coarse);
}

/** The files of an actor; `name` is the bare name that they share. */
export function skeletonOf(name: string, { figure, motions }: Actor): Skeleton {
  const { joints, limbs } = figure;
  // The number keeps names apart when several limbs share a joint. Slot, attachment and atlas
  // region must bear the same name to find each other.
  const slots = limbs.map(({ joint, hidden }, i) => ({
    name: `${joint}_${i}`,
    bone: joint,
    attachment: `${joint}_${i}`,
    color: hidden ? 'ffffff00' : undefined,
  }));
  const { pages, places } = pack(
    limbs.map((limb, i) => ({ name: slots[i]!.name, canvas: paintLimb(limb), whole: false })),
  );
  // The size is that of the whole box, not of its inked part; the atlas offsets make up the
  // difference. The position is the box's centre seen from the joint: a box of -10, -60, 30, 0 on
  // a joint at (0, -50) gives x 10 and y -20.
  const attachments = limbs.map(({ joint, box: [left, top, right, bottom] }, i) => {
    const pivot = joints.find(({ name }) => name === joint)!;
    const place = {
      x: (left + right) / 2 - pivot.x,
      y: pivot.y - (top + bottom) / 2,
      width: right - left,
      height: bottom - top,
    };
    return [slots[i]!.name, { [slots[i]!.name]: place }];
  });
  // Only the first page is written, so the limbs of a figure have to fit on one.
  const page = pages[0]!;
  return {
    skeleton: JSON.stringify({
      skeleton: { spine: '4.0.31', ...extent(figure) },
      bones: joints.map(joint => boneOf(joint, joints)),
      slots,
      skins: [{ name: 'default', attachments: Object.fromEntries(attachments) }],
      animations: Object.fromEntries(
        Object.entries(motions).map(([name, motion]) => [name, animation(motion, joints, slots)]),
      ),
    }),
    atlas: `${name}.png\nsize:${page.width},${page.height}\nfilter:Linear,Linear\n${places.map(region).join('\n')}\n`,
    page: page.toBuffer('image/png'),
  };
}
