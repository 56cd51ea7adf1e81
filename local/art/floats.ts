/*
 * Supplies the things that float or lie around a figure: a ground shadow, a turning light and
 * lifeless mounts. Shadow and light are plain joints and limbs, while a mount goes through a Rig,
 * which adds its motions. The paint callbacks draw only when a limb is painted, and may move or
 * scale the ink freely because paintFigure saves and restores it round each limb.
 */
import { Path2D } from '@napi-rs/canvas';
import { cel, disc, fill, glow, line, part, stroke } from './brushes';
import type { Actor, Figure, Limb } from './figure';
import { AMBER, CINNABAR, CLOUD, clear, GOLD, JADE, SILVER, type Tone, WOOD } from './palette';
import { type Play, Rig, wave } from './Rig';
import type { Ink } from './sketch';

function rays(ink: Ink, reach: number, tone: Tone): void {
  fill(
    ink,
    disc(0, 0, reach),
    glow(ink, [0, 0, reach], clear(tone.light, 0.75), clear(tone.base, 0.22), clear(tone.base, 0)),
  );
  // Each pair is a share of the reach and a starting angle. An arc spans 1.5 radians, about 86
  // degrees, and its twin starts half a turn on, so gaps of some 94 degrees remain. Without gaps,
  // nobody would see the light turn.
  for (const [part, from] of [
    [0.9, 0],
    [0.74, 1.4],
    [0.6, 3],
  ] as const) {
    for (const turn of [0, Math.PI]) {
      // Each arc needs its own path, as arc() on a shared one would draw a straight line from the
      // end of the last.
      const arc = new Path2D();
      arc.arc(0, 0, reach * part, from + turn, from + turn + 1.5);
      stroke(ink, arc, clear(tone.light, 0.8), 3);
    }
  }
}

/** The soft shadow under a figure's feet. */
export const shadowFigure: Figure = {
  joints: [{ name: 'root', x: 0, y: 0 }],
  limbs: [
    {
      joint: 'root',
      box: [-90, -30, 90, 30],
      paint: ink => {
        // Squashes disc and glow together: the radius of 88 becomes about 28 in height, which
        // stays inside the box's 30.
        ink.scale(1, 0.32);
        fill(ink, disc(0, 0, 88), glow(ink, [0, 0, 88], 'rgba(8,16,20,0.6)', 'rgba(8,16,20,0.42)', 'rgba(8,16,20,0)'));
      },
    },
  ],
};

/** A treasure before a turning light, or the light alone. */
export function lightFigure(tone: Tone, reach = 100, thing?: Limb): Figure {
  // The rays stop 2 pixels short of their box, so its clip doesn't shave them. The thing comes
  // second and so lies in front. Its joint has to be root, light or body, since paintFigure looks
  // joints up by name and fails on an unknown one.
  return {
    joints: [
      { name: 'root', x: 0, y: 0 },
      { name: 'light', parent: 'root', x: 0, y: 0 },
      { name: 'body', parent: 'root', x: 0, y: 0 },
    ],
    limbs: [
      { joint: 'light', box: [-reach, -reach, reach, reach], paint: ink => rays(ink, reach - 2, tone) },
      ...(thing ? [thing] : []),
    ],
  };
}

/** How far a rider is lifted. Seated, he then touches a back of some 205 pixels. */
export const MOUNT_HEIGHT = 96;

function cloud(ink: Ink): void {
  const tone = { ...CLOUD, base: '#fdf0d0', dark: '#eab676', line: '#8a5a2c' };
  cel(ink, 'M-90 50C-130 60-160 44-176 20C-150 34-126 28-100 16z', tone, 3);
  cel(
    ink,
    'M-96 62C-130 56-124 14-90 18C-92-12-48-20-34 2C-20-16 22-14 32 6C52-14 96-6 92 24C128 18 136 60 104 64C60 90-50 90-96 62z',
    tone,
    3.2,
  );
  line(
    ink,
    'M-74 52c-16-8-4-30 10-20c8 10-6 18-10 10M-8 62c-18-12 0-36 18-22c10 12-8 22-14 12M62 54c-16-8-4-30 12-20c8 10-6 18-12 10',
    tone.dark,
    3.4,
  );
}

/** What is ridden without being alive, each with its seat at the origin. */
const VESSELS = {
  cloud,
  gourd(ink: Ink) {
    part(ink, 'M128 26h24v26h-24z', WOOD, 3);
    cel(
      ink,
      'M-140 40C-140-30-40-30 10 14C24 20 34-4 72-4C110-4 134 16 134 40S110 84 72 84C34 84 24 60 10 66C-40 112-140 112-140 40z',
      AMBER,
      3.4,
    );
    // Painted after the body, this band runs from y 12 to 68 and so covers the waist, which lies
    // between 14 and 66.
    cel(ink, 'M6 12h16v56l14 44l-18-10l-16 14l4-48z', CINNABAR);
    line(ink, 'M-116 22C-108 0-88-6-70-4', clear('#ffffff', 0.7), 7);
  },
  sword(ink: Ink) {
    ink.translate(0, 22);
    cloud(ink);
    // Moves add up: 22 down for the cloud, then 16 back, leaves the blade 6 below the seat and in
    // front of the cloud.
    ink.translate(0, -16);
    part(ink, 'M-100-14H110L168 2L110 18H-100z', SILVER, 3);
    line(ink, 'M-92 2H132', JADE.base, 4);
    part(ink, 'M-164-5h54v14h-54z', WOOD, 2.6);
    part(ink, 'M-116-28l20 8v44l-20 8l6-30z', GOLD, 2.8);
  },
};

export type Vessel = keyof typeof VESSELS;

export function vesselActor(vessel: Vessel): Actor {
  const rig = new Rig();
  rig.joint('body', 'root', 0, -160);
  // One box serves all the vessels and cuts off what sticks out, so a new or larger one must fit
  // it.
  rig.limb('body', [-182, -40, 174, 130], VESSELS[vessel]);
  const hovering = (seconds: number, turn: number): Play => ({
    seconds,
    at: share => ({ body: { y: wave(share) * 3, turn } }),
  });
  const stand = hovering(1.8, 0);
  // Running bobs three times as fast as standing and tilts by 4 degrees. The other motions reuse
  // the calm hover, so a vessel doesn't react to blows or death.
  return rig.actor({ stand, run: hovering(0.6, -4), attack: stand, hit: stand, die: stand });
}
