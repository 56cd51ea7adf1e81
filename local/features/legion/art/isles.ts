/*
 * Paints the floating buildings of the guild scene, the sky behind them and the guild flags. The
 * function isle wraps each building: it scales the ink to the picture, lays the rock and then lets
 * the building draw itself in units whose origin is the middle of the lawn. Whatever is painted
 * later covers what came before, so the order of calls inside a building is its depth.
 */
import { disc, fill, glow, line, oval, part, roundBox, stroke } from '#local/art/brushes';
import { paintShape } from '#local/art/emblems';
import { MATERIALS } from '#local/art/materials';
import { CINNABAR, clear, GOLD, type Tone } from '#local/art/palette';
import { LIGHTS } from '#local/art/places/lights';
import { View } from '#local/art/places/View';
import type { Ink, Painter, Sketch } from '#local/art/sketch';
import { gate, lantern, pavilion, stele, trigrams } from '../../maps/art/buildings';
import { LOOKS, type Look } from '../../maps/art/looks';

const LOOK = LOOKS.spring;

/** Paints with the origin at a place, and so many times as large. */
function at(ink: Ink, [x, y, scale]: [number, number, number], paint: () => void): void {
  // Saving and restoring keeps the shift and the scale from leaking into later strokes. Calls may
  // be nested, and their scales then multiply.
  ink.save();
  ink.transform(scale, 0, 0, scale, x, y);
  paint();
  ink.restore();
}

/** A rock that floats, 260 wide, with the middle of its lawn at the origin. */
function rock(ink: Ink, lawn: Tone): void {
  part(ink, 'M-128 2L-112 38L-88 44L-70 78L-40 70L-8 112L22 80L52 88L78 46L108 40L128 2z', LOOK.rock, 2);
  line(ink, 'M-88 44L-80 22M-40 70L-46 30M22 80L14 34M78 46L70 24', clear(LOOK.rock.line, 0.45), 2);
  // The lawn goes over the upper edge of the rock, and the bushes go over the rim of the lawn.
  part(ink, oval(0, 0, 129, 34), lawn, 2);
  for (const side of [-1, 1]) {
    for (const [x, y, size] of [
      [112, -6, 13],
      [98, -14, 16],
      [104, 4, 10],
    ] as const)
      part(ink, disc(side * x, y, size), side < 0 ? LOOK.bloom : LOOK.leaf, 1.4);
  }
}

/** The building's emblem on a round sign. */
function sign(ink: Ink, sketch: Sketch, [x, y]: [number, number]): void {
  // The glow reaches 19 beyond the dark disc and fades out there, which lifts the sign off the
  // building.
  fill(ink, disc(x, y, 52), glow(ink, [x, y, 52], clear(GOLD.light, 0.9), clear(GOLD.light, 0)));
  fill(ink, disc(x, y, 33), '#16302e');
  stroke(ink, disc(x, y, 33), GOLD.base, 3);
  paintShape(ink, sketch, [x, y, 48]);
}

type Building = (view: View, sketch: Sketch) => void;

/** A building on its rock, as wide as the picture. */
function isle(build: Building, lawn = LOOK.grass): Painter {
  return (ink, sketch) => {
    const { width, height, seed } = sketch;
    // The rock is 260 wide, so 270 units leave 5 on either side. It reaches 112 below the origin,
    // and 116 keeps its tip inside the picture. At a width of 540 the scale is 2 and the origin
    // lies 232 above the bottom.
    const scale = width / 270;
    at(ink, [width / 2, height - 116 * scale, scale], () => {
      rock(ink, lawn);
      build(new View(ink, LIGHTS.day, width, height, seed), sketch);
    });
  };
}

/**
 * Copies the look, so the shared LOOK keeps its own roof.
 */
const roofed = (roof: Tone): Look => ({ ...LOOK, roof });

function lanterns({ ink, roll }: View, look = LOOK): void {
  for (const side of [-1, 1]) at(ink, [side * 92, 16, 0.5], () => lantern(ink, look, roll));
}

export const hall = isle(view => {
  view.palace(0, 14, 0.6);
  lanterns(view);
});

export const taskBoard = isle((view, sketch) => {
  const { ink, roll } = view;
  at(ink, [0, 4, 0.9], () => gate(ink, roofed(MATERIALS.indigo), roll));
  for (const side of [-1, 1]) at(ink, [side * 100, 14, 0.55], () => stele(ink, LOOK, roll));
  sign(ink, sketch, [0, -48]);
});

export const market = isle((view, sketch) => {
  const { ink } = view;
  for (const x of [-80, 80]) part(ink, roundBox(x - 5, -110, 10, 116), MATERIALS.wood, 1.8);
  part(ink, roundBox(-88, -36, 176, 46, 4), MATERIALS.wood, 2);
  for (let stripe = 0; stripe < 7; stripe++) {
    // Stripes are 22 wide at the top and 30 at the bottom, so the awning spreads from 154 to 210.
    // The first begins at -77 above and -105 below, which centres it on the origin.
    const [x, top] = [-105 + 30 * stripe, -77 + 22 * stripe];
    part(ink, `M${top} -146h22L${x + 30} -100a15 13 0 0 1 -30 0z`, stripe % 2 ? MATERIALS.paper : CINNABAR, 1.6);
  }
  for (const [index, ware] of (['jade', 'gold', 'amethyst', 'frost', 'blossom'] as const).entries()) {
    // The wares end at -35, just past the counter's upper edge at -36, so they seem to stand on
    // it.
    part(ink, oval(-60 + 30 * index, -48, 12, 13), MATERIALS[ware], 1.5);
  }
  lanterns(view);
  sign(ink, sketch, [0, -158]);
});

export const meetingPlace = isle((view, sketch) => {
  const { ink, roll } = view;
  at(ink, [0, -38, 0.76], () => pavilion(ink, roofed(MATERIALS.amber), roll));
  sign(ink, sketch, [0, -34]);
});

export const arena = isle((view, sketch) => {
  const { ink, roll } = view;
  ink.save();
  // Squashing the height makes the circle of signs lie flat on the ground. The restore must come
  // before the gate, which would be flattened too.
  ink.scale(1, 0.28);
  trigrams(ink, 84, '#ffb0f0');
  ink.restore();
  fill(ink, oval(0, -64, 74, 74), glow(ink, [0, -64, 74], '#f1dcff', clear('#8a3fd0', 0.85), clear('#54407a', 0)));
  at(ink, [0, 0, 0.95], () => gate(ink, roofed(MATERIALS.shadow), roll));
  lanterns(view, { ...LOOK, lamp: '#d9a2ff' });
  paintShape(ink, sketch, [0, -56, 84]);
}, MATERIALS.iron);

export const tower = isle(view => view.scene.pagoda(0, 12, 1.9, 4));

/** The sea of clouds over which the buildings float. */
export const skyline: Painter = (ink, { width, height, seed }) => {
  const view = new View(ink, LIGHTS.day, width, height, seed);
  view.sky(0.5);
  view.crags(0.16, 0.5, 0.05);
  view.crags(0.27, 0.58, 0.35);
  view.scene.cloudSea(width, height * 0.5, height);
  for (const x of [130, 1300]) {
    // These positions are fixed for a picture 1440 wide, and do not follow its size. Each pagoda
    // is set 2 below the top of its peak, so that it does not hover.
    view.scene.peak({ x, top: 760, foot: height, spread: 420, near: 0.8, summit: 150 });
    view.scene.pagoda(x, 762, 1.4, x < 720 ? 3 : 5);
  }
  for (const x of [330, 1100]) view.scene.cranes(x, 320, 4);
};

const FLAG = 'M24 14H90L82 42L90 70H24z';

/** A flag on its pole, in the picture's material and with its emblem. */
export const flag: Painter = (ink, sketch) =>
  at(ink, [0, 0, sketch.width / 100], () => {
    part(ink, FLAG, MATERIALS[sketch.material ?? 'cinnabar'], 2.4);
    line(ink, 'M29 19H83L76.5 42L83 65H29', clear(GOLD.light, 0.8), 1.2);
    // The pole covers the straight edge of the cloth, so it has to follow it.
    part(ink, roundBox(17, 10, 7, 86, 3), MATERIALS.wood, 1.8);
    part(ink, disc(20.5, 8, 5.5), GOLD, 1.6);
    // The material colours the cloth, so the emblem takes a light one on a copy of the sketch to
    // stand out from it.
    paintShape(ink, { ...sketch, material: 'light' }, [53, 42, 40]);
  });
