/*
 * Paints a head in layers from back to front, together with the falling hair and the wince that
 * are hung on joints of their own. `paintHead` lays down knots, back hair, face, features, ear,
 * fringe and headgear, and later layers hide the edges of earlier ones. Both eyes come from one
 * routine that moves and mirrors the ink before calling a painter, which open eyes, skull sockets
 * and shut eyes share. Clips and moves are wrapped in save and restore so that they don't leak
 * into the next layer.
 */
import { Path2D } from '@napi-rs/canvas';
import { cel, disc, fill, glow, line, oval, part, wash } from '../brushes';
import { MATERIALS } from '../materials';
import { CINNABAR, clear, GOLD, INK, JADE, mix } from '../palette';
import type { Ink } from '../sketch';
import { HAIR, type Person, skinOf } from './Person';

// Heads are turned three quarters to the right, and painted round the top of the neck.

const FACE = 'M-31-52C-31-90 41-90 41-52C41-43 38-38 39-29C38-15 29-2 17 2C2 2-24-8-30-28z';
/**
 * The near-black shared by lashes, pupils, skull sockets, teeth lines and shut eyes.
 */
const LASH = '#1d1420';

/** Where each eye lies, and how it is foreshortened. */
function eyes(ink: Ink, { woman }: Person, paint: (narrow: number) => void): void {
  // The far eye is mirrored and squeezed to two thirds by -0.66, so a painter draws just the near
  // eye, round its own centre.
  for (const [x, narrow] of [
    [1, 1],
    [29.5, -0.66],
  ] as const) {
    // Without the restore, the second eye would be placed relative to the first.
    ink.save();
    ink.translate(x, -32);
    ink.scale(narrow, woman ? 1.04 : 0.8);
    paint(narrow);
    ink.restore();
  }
}

function openEye(ink: Ink, person: Person, ahead: number): void {
  // A skin material outranks sex: flame first, then amethyst for a woman and water for a man.
  const iris = MATERIALS[person.skin ? 'flame' : person.woman ? 'amethyst' : 'water'];
  const white = new Path2D('M-11-5C-5-9 5-9 10-1C9 5 6 8 0 8C-6 8-10 3-11-5z');
  fill(ink, white, '#fffdfa');
  ink.save();
  // The iris reaches 8.6 down but the white only 8, so the clip trims it to the eye. It has to end
  // before the upper lash, which extends beyond the white.
  ink.clip(white);
  fill(ink, oval(ahead, 0, 6.4, 8.6), wash(ink, [0, -7, 0, 9], LASH, iris.dark, iris.base));
  fill(ink, oval(ahead, -0.5, 2.8, 4.2), LASH);
  fill(ink, disc(ahead - 2.4, -3, 2.2), '#ffffff');
  ink.restore();
  fill(ink, new Path2D(`M${person.woman ? '-16-8' : '-13-7'}C-6-12 6-12 11.5 0C5-7-4-8-11-2.5z`), LASH);
  line(ink, 'M-7 6.5Q-2 9 3 8.2', clear(LASH, 0.5), 1);
}

function features(ink: Ink, person: Person): void {
  const { woman } = person;
  const skin = skinOf(person);
  const blush = clear('#f2766b', woman ? 0.5 : 0.2);
  // The glow fades to nothing at the same radius as the disc, so the blush shows no rim.
  fill(ink, disc(-4, -19, 11), glow(ink, [-4, -19, 11], blush, clear('#f2766b', 0)));
  eyes(ink, person, narrow => {
    // The sign undoes the mirroring: 2 in the near eye and -2 in the far one, where -2 times -0.66
    // gives 1.32, so both irises sit to the right.
    openEye(ink, person, Math.sign(narrow) * 2);
    const brow = woman ? 'M-11-16Q0-20 10-14Q0-17.6-11-16z' : 'M-14-22L-3-21L12-11L11-8.5L-3-16z';
    fill(ink, new Path2D(brow), HAIR[person.hair].line);
  });
  line(ink, 'M21-23l2 3.5l-2 1', mix(skin.dark, skin.line, 0.3), 1.4);
  if (woman) fill(ink, new Path2D('M12-11q3-1.5 5-.4q2-1.2 4.5-.2q-4 6-9.5.6z'), '#cf4a52');
  else line(ink, 'M11-10.5q6 1 11-1', skin.line, 1.6);
  if (person.skin) part(ink, 'M10-11l2 7l3-6.5zM19-11l2 6l2-7z', MATERIALS.bone, 0.8);
}

/**
 * Takes the place of `features`, so a skull has no brows, blush or lips. The sockets ignore
 * `narrow`, since their glow is centred.
 */
function skull(ink: Ink, person: Person): void {
  eyes(ink, person, () => {
    fill(ink, new Path2D('M-12-11L11-3C12 14-14 16-12-11z'), LASH);
    fill(ink, disc(0, 2, 8), glow(ink, [0, 2, 8], '#ffffff', '#4de8d0', clear('#4de8d0', 0)));
  });
  fill(ink, new Path2D('M19-26l4 9h-8z'), LASH);
  line(ink, 'M0-11Q16-6 31-12M5-13v8M12-12v9M19-12v9M26-13v7', LASH, 1.6);
}

const FRINGES = {
  parted:
    'M-34-24C-50-62-30-98 6-97C40-97 56-70 43-30C42-46 36-60 22-70C20-58 12-48 2-42C5-50 5-56 4-60C-2-50-10-44-19-41C-22-30-21-18-17-6C-26-14-28-24-28-36z',
  swept:
    'M-34-24C-50-62-30-98 6-97C38-97 56-74 46-40C42-48 40-52 36-56C34-48 28-42 19-37C22-46 21-54 18-60C12-50 2-45-8-43C-5-48-4-52-4-56C-10-48-15-45-20-43C-22-32-22-24-20-14C-26-20-28-28-28-36z',
  drawn:
    'M-34-24C-48-62-30-96 6-95C38-95 52-72 42-42C40-56 34-66 24-69L18-63L10-69C-4-68-14-58-19-46C-21-34-21-22-18-8C-26-16-28-26-28-36z',
  spiked:
    'M-34-22L-52-30L-43-42L-64-54L-46-62L-60-84L-36-82L-38-108L-14-95L-2-118L12-97L34-108L34-90L56-86L46-72L56-52L42-56L42-40L30-58L20-44L14-60L-2-46L-4-58L-19-42L-21-20L-28-36z',
};

function fringeOf({ hairdo, woman }: Person): string {
  if (hairdo === 'wild') return FRINGES.spiked;
  if (hairdo === 'topknot') return FRINGES.drawn;
  // What arrives here is loose, ponytail or buns. Loose hair and a woman's ponytail are parted;
  // buns and a man's ponytail are swept.
  return hairdo === 'loose' || (woman && hairdo === 'ponytail') ? FRINGES.parted : FRINGES.swept;
}

/** Knots and buns, behind the head. */
function knots(ink: Ink, { hairdo, woman, hair, trim }: Person): void {
  const tone = HAIR[hair];
  if (hairdo === 'buns') {
    for (const [x, y] of [
      [34, -92],
      [-30, -90],
    ] as const) {
      // The trim disc is larger and sits 5 lower than the hair, so it shows mainly as a band
      // beneath the bun: 7 deep at the bottom.
      cel(ink, disc(x, y + 3, 20), MATERIALS[trim]);
      cel(ink, disc(x, y - 2, 18), tone);
    }
  } else if (hairdo === 'ponytail') {
    cel(ink, 'M-12-92C-14-124-52-128-62-96L-44-78z', tone);
    part(ink, 'M-32-88l-5-16l17-10l11 18z', GOLD, 2.2);
  } else if (hairdo !== 'wild') {
    // Topknot and loose hair both end up here, while wild hair gets no knot at all.
    cel(ink, woman ? 'M-26-86C-52-116-22-134-8-112C0-140 34-124 18-90z' : 'M-20-90C-28-126 16-128 12-92z', tone);
    // The same line twice, wide and dark and then narrow and light, leaves a 1.5 outline on either
    // side of the pin.
    line(ink, 'M-40-98L28-108', GOLD.line, 5.5);
    line(ink, 'M-40-98L28-108', GOLD.light, 2.5);
    part(ink, 'M-20-90l-2-16l10 4l7-13l8 11l10-6v17z', GOLD, 2.2);
    part(ink, disc(-4, -100, 3.6), JADE, 1.2);
  }
}

/**
 * Being a full Record, it won't compile if a headgear name in `Person` has no painter here.
 */
const HEADGEAR: Record<NonNullable<Person['headgear']>, (ink: Ink, person: Person) => void> = {
  antlers(ink) {
    part(ink, 'M28-84C30-98 36-104 34-124c8 8 8 16 7 22l11-8c-1 12-12 16-15 30z', MATERIALS.frost, 2.2);
    part(ink, 'M-12-78C-18-94-32-100-38-126c10 6 14 14 18 20l4-16c6 12 2 22 14 40z', MATERIALS.frost, 2.2);
  },
  plumes(ink) {
    part(ink, 'M-38-62C-14-72 20-74 45-68l1 8C20-66-12-63-37-53z', GOLD, 2.2);
    part(ink, 'M20-90l7 12l10-4l-4 16l-13 6l-14-7l-3-15l10 4z', GOLD, 2.2);
    part(ink, disc(20, -71, 4.5), CINNABAR, 1.4);
  },
  hat(ink) {
    cel(ink, 'M-78-56C-46-76-20-98 0-118C22-102 52-86 82-72C44-54-36-46-78-56z', MATERIALS.bronze);
    line(ink, 'M0-116L-44-54M0-116L-4-55M0-116L42-61', clear(INK.line, 0.35), 1.6);
  },
  helmet(ink, { cloth }) {
    // The crest goes under the shell, and the gold band over the shell's rim.
    cel(ink, 'M0-104C-4-134-38-136-58-106C-40-116-26-112-12-98z', CINNABAR);
    cel(ink, 'M-46-10C-54-62-36-102 4-102C38-102 52-78 46-50L20-58L-18-48L-22-14z', MATERIALS[cloth]);
    part(ink, 'M-44-58C-20-68 0-66 12-70L20-90L28-70L48-62L46-50L20-55L-42-46z', GOLD, 2.2);
  },
  ears(ink, { hair }) {
    cel(ink, 'M18-92C24-108 34-120 46-126C52-108 48-92 42-78z', HAIR[hair]);
    cel(ink, 'M-36-74C-44-94-42-114-34-130C-18-120-8-106-4-92z', HAIR[hair]);
    fill(ink, new Path2D('M-30-84C-34-96-34-108-31-117C-22-110-17-102-14-92z'), '#f3a0ac');
  },
  horns(ink) {
    part(ink, 'M28-80C42-88 48-100 44-122C62-104 58-82 42-68z', MATERIALS.bone, 2.4);
    part(ink, 'M-4-80C-24-88-32-104-26-128C-52-106-44-76-18-66z', MATERIALS.bone, 2.4);
  },
  flower(ink) {
    line(ink, 'M-34-62v26M-40-64v18', GOLD.base, 2);
    part(ink, disc(-34, -34, 3.2), JADE, 1);
    // 1.257 radians is a fifth of a turn. Petal centres lie about 9.4 apart with a radius of 6.5,
    // so neighbours overlap, and the gold disc covers the middle.
    for (let petal = 0; petal < 5; petal++)
      part(
        ink,
        disc(-30 + 8 * Math.cos(petal * 1.257), -70 + 8 * Math.sin(petal * 1.257), 6.5),
        MATERIALS.blossom,
        1.4,
      );
    part(ink, disc(-30, -70, 4), GOLD, 1);
  },
};

export function paintHead(ink: Ink, person: Person): void {
  const hair = HAIR[person.hair];
  const skin = skinOf(person);
  const fringe = new Path2D(fringeOf(person));
  // Hat and helmet leave no room for knots, so these are skipped.
  if (person.headgear !== 'hat' && person.headgear !== 'helmet') knots(ink, person);
  // The copy darkens the hair behind the face without touching the shared tone in HAIR.
  cel(ink, 'M-38-60C-46-34-38-12-22-4L30-10C44-20 48-44 42-64z', { ...hair, base: hair.dark });
  fill(ink, new Path2D(FACE), mix(skin.light, skin.base, 0.6));
  // The fringe's shadow: its own outline moved 6 down, filled with dark skin and clipped to the
  // face. The real fringe later covers all but the strip that sticks out below it.
  ink.save();
  ink.clip(new Path2D(FACE));
  ink.translate(-1, 6);
  fill(ink, fringe, clear(skin.dark, 0.7));
  ink.restore();
  line(ink, FACE, skin.line, 2.2);
  (person.face === 'skull' ? skull : features)(ink, person);
  // After the features, so that the mask hides nose and mouth but leaves the eyes.
  if (person.face === 'mask') cel(ink, 'M-30-28C-6-18 14-26 22-26L40-24C38-8 28 6 16 14C-4 8-26-6-30-28z', INK);
  if (person.face === 'beard')
    cel(ink, 'M2-8C8-20 26-20 32-10L22-12L26-2C28 16 20 34 10 46C12 30 4 14 8-2L12-12z', hair, 1.8);
  // Between face and fringe, so locks can fall over the ear.
  cel(ink, 'M-27-38c-12-6-14 14 0 17z', skin, 2);
  cel(ink, fringe, hair);
  // The clip keeps the jagged sheen within the fringe.
  ink.save();
  ink.clip(fringe);
  fill(
    ink,
    new Path2D('M-34-66C-18-90 20-92 40-76l-9-1l-2 4l-7-7l-6 5l-6-6l-7 8l-5-5l-8 9l-4-4z'),
    clear(hair.light, 0.6),
  );
  ink.restore();
  if (person.woman && !person.skin) fill(ink, new Path2D('M17-55l2.6 5l-2.6 5l-2.6-5z'), CINNABAR.base);
  if (person.headgear) HEADGEAR[person.headgear](ink, person);
}

/** Eyes shut in pain, laid over the open ones. */
export function paintWince(ink: Ink, person: Person): void {
  const skin = skinOf(person);
  eyes(ink, person, () => {
    fill(ink, oval(-1, -0.5, 13.5, 11), mix(skin.light, skin.base, 0.6));
    line(ink, 'M-10-5L8 1L-9 5', LASH, 2.8);
  });
}

/** The hair that falls from the back of the head. */
export function paintTresses(ink: Ink, { hair, hairdo, woman }: Person): void {
  const tone = HAIR[hair];
  const narrow = 'M-9-6C-24 24-10 56-20 92C-14 88-10 82-8 76C-8 98-4 112 4 126C4 104 20 80 16 50C14 30 16 10 9-6z';
  const broad = 'M-20-6C-34 30-26 70-36 108L-22 98C-22 112-14 124-6 134C-6 122 0 114 6 108L14 122C30 84 30 36 24-6z';
  // Stretching sets the length: the narrow fall ends at about 141 for a woman and 113 for a man.
  ink.scale(1, woman ? 1.12 : 0.9);
  cel(ink, hairdo === 'loose' || hairdo === 'topknot' ? broad : narrow, tone);
  line(ink, 'M-6 12C-10 34-4 52-8 70M6 26C9 48 6 70 1 92', clear(tone.light, 0.5), 1.8);
}
