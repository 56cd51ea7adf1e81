/*
 * Paints the open-air places, each by one exported function that takes a view and covers the whole
 * picture. They work from back to front: sky or backdrop, distant rocks or ridges, the middle
 * ground, then foreground pieces and floating motes. Private helpers add single plants and flags.
 * Land painted after a piece often serves to hide its foot, so moving a call changes what stands
 * in front of what. Rolls come from the view's one random source, so the order of calls also
 * shapes the details.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, line, oval, stroke, wash } from '../brushes';
import { CINNABAR, clear, GOLD, mix } from '../palette';
import type { View } from './View';

export function peaks(view: View): void {
  const { scene, width, height } = view;
  view.sky(0.74);
  view.crags(0.24, 0.72, 0.05);
  view.crags(0.36, 0.8, 0.45);
  scene.cranes(width * 0.2, height * 0.16, 4);
  // Hides the feet of both ranges, which end at 0.72 and 0.8 of the height.
  scene.cloudSea(width, height * 0.74, height);
  scene.bough(width, height * 0.6, 0.8);
}

function lilyPad(view: View, x: number, y: number, size: number): void {
  const { ink } = view;
  fill(ink, oval(x, y + 3, size, size * 0.3), clear(view.light.near, 0.4));
  fill(
    ink,
    oval(x, y, size, size * 0.3),
    wash(ink, [x, y - size * 0.3, x, y + size * 0.3], view.lit('#8fcf8a'), view.lit('#2f7d5c')),
  );
  // About two pads in five go on to bear a flower.
  if (view.roll() > 0.4) return;
  // Outer petals come first and the upright one last, so that it lies on top.
  for (const turn of [-1.1, 1.1, -0.55, 0.55, 0]) {
    ink.save();
    ink.transform(size / 50, 0, 0, size / 50, x, y);
    ink.rotate(turn);
    fill(ink, new Path2D('M0 0C-14-12-10-28 0-38C10-28 14-12 0 0z'), wash(ink, [0, 0, 0, -38], '#fff4ee', '#f07fa5'));
    ink.restore();
  }
}

export function lake(view: View): void {
  const { ink, scene, light, roll, width, height } = view;
  view.sky(0.56);
  view.crags(0.2, 0.57, 0.15);
  view.band(
    0.56,
    1,
    light.mist,
    mix(light.sky[2]!, light.far, 0.4),
    light.sky[1]!,
    mix(light.sky[0]!, light.near, 0.6),
  );
  // A dark shoal for the pagoda, whose foot is set just above the centre of this oval.
  fill(ink, oval(width * 0.2, height * 0.59, 120, 15), mix(light.near, light.far, 0.3));
  scene.pagoda(width * 0.2, height * 0.585, 0.95, 4);
  for (let i = 0; i < 110; i++) {
    // The power crowds the glints towards the far shore, where they are also shorter and thinner.
    // A roll of 0.5 gives 0.35, which puts the glint at 0.73 of the height.
    const near = roll() ** 1.5;
    line(
      ink,
      `M${roll() * width} ${height * (0.58 + near * 0.42)}h${16 + near * 110 * roll()}`,
      clear(light.halo, 0.28),
      1 + near * 1.6,
    );
  }
  view.bothSides(() => {
    // Later pads lie lower, are larger and stray further from the edge, from size 26 at 0.74 of
    // the height to 68 at 0.98.
    for (let i = 0; i < 8; i++) lilyPad(view, roll() * (60 + i * 24), height * (0.74 + i * 0.034), 26 + i * 6);
  });
}

function bamboo(view: View, x: number, thick: number, colour: string): void {
  const { ink, roll, height } = view;
  const lean = (roll() - 0.5) * 0.1;
  // Builds the cane upwards from the picture's foot. The step is 4 pixels longer than a piece,
  // which leaves a gap as the joint: thickness 6 gives pieces of 66 every 70.
  for (let y = height; y > -100; y -= thick * 5 + 40) {
    // Shifts a piece by the same slope that its sides have, so the cane stays one straight line.
    const at = x + (height - y) * lean;
    const long = thick * 5 + 36;
    const cane = new Path2D(`M${at - thick / 2} ${y}h${thick}l${long * lean} ${-long}h${-thick}z`);
    fill(
      ink,
      cane,
      wash(ink, [at - thick, 0, at + thick, 0], mix(colour, '#ffffff', 0.25), colour, mix(colour, '#000000', 0.3)),
    );
    // Leaves grow likelier with height: none at the very foot, at about half of the joints midway,
    // and at each joint at or above the top edge.
    if (roll() < y / height) continue;
    for (let leaf = 0; leaf < 6; leaf++) {
      ink.save();
      ink.translate(at + (roll() - 0.5) * thick * 5, y + roll() * 20);
      ink.rotate(roll() * 2.6 + 0.3);
      ink.scale(0.5 + thick / 26, 0.5 + thick / 26);
      fill(ink, new Path2D('M0 0Q22-10 62 0Q22 8 0 0z'), colour);
      ink.restore();
    }
  }
}

export function forest(view: View): void {
  const { light, roll } = view;
  const haze = mix(light.mist, view.lit('#9fd6a0'), 0.55);
  view.band(0, 1, view.lit('#3f8a6a'), haze, haze, view.lit('#2f6a4c'));
  view.across(34, x => bamboo(view, x, 6, mix(haze, view.lit('#2f7d5c'), 0.3)));
  view.across(90, x => bamboo(view, x, 11, mix(haze, view.lit('#2f7d5c'), 0.65)));
  // Veils the feet of the two far rows. Its lower end would be a hard edge, which the ground
  // painted next covers.
  view.band(0.55, 0.8, clear(haze, 0), clear(haze, 0.9));
  view.hills(0.76, 12, [mix(haze, view.lit('#5fa060'), 0.5), view.lit('#2a6044')]);
  view.beams(light.halo);
  view.bothSides(() => {
    for (const x of [22, 84]) bamboo(view, x + roll() * 20, 22, view.lit('#1f5a40'));
  });
  // Comes after the near canes so that they appear to rise from behind this ground.
  view.hills(0.96, 14, [view.lit('#17452f'), light.near]);
  view.motes('#f4ffb0', 2, true);
}

/** A branch that forks until it ends in bloom. */
function flowering(view: View, [x, y, turn]: [number, number, number], long: number): void {
  const { ink, roll } = view;
  const [toX, toY] = [x + Math.cos(turn) * long, y + Math.sin(turn) * long];
  line(ink, `M${x} ${y}Q${(x + toX) / 2 + 9} ${(y + toY) / 2 - 9} ${toX} ${toY}`, view.lit('#3d2426'), long * 0.12);
  // Children are at most 0.85 as long as their parent, so the forking ends. From 104, the longest
  // line of branches takes seven forks to fall below 34.
  if (long > 34)
    for (const side of [-1, 1])
      flowering(view, [toX, toY, turn + side * (0.2 + roll() * 0.5)], long * (0.5 + roll() * 0.35));
  // Runs for a branch of any length, once its children are painted, so blossom covers the forks as
  // well as the tips.
  for (let i = 0; i < 8; i++) {
    const along = roll();
    const [atX, atY] = [x + (toX - x) * along + (roll() - 0.5) * 26, y + (toY - y) * along + (roll() - 0.5) * 30];
    const petals = clear(mix(view.lit('#f0789f'), '#fff0f2', roll()), 0.92);
    // Five steps of 1.257 radians make one full turn.
    for (let petal = 0; petal < 5; petal++)
      fill(ink, disc(atX + 4 * Math.cos(petal * 1.257), atY + 4 * Math.sin(petal * 1.257), 3.2), petals);
    fill(ink, disc(atX, atY, 1.5), '#c9405f');
  }
}

export function blossoms(view: View): void {
  const { light, roll, height } = view;
  view.sky(0.66);
  view.crags(0.3, 0.68, 0.05);
  // Overlapping glows blend into a distant mass of blossom. The meadow comes afterwards and cuts
  // off their lower parts.
  view.across(16, x => view.shine(x, height * 0.63 - roll() * 36, 60, view.lit('#f9bccd'), 0.7));
  view.hills(0.655, 10, [mix(light.mist, view.lit('#a8cf8a'), 0.6), view.lit('#5f9f66')]);
  view.hills(0.86, 22, [view.lit('#6fae68'), view.lit('#2a6044')]);
  // Starts 20 pixels outside the picture, so the cut end of the branch is out of sight.
  view.bothSides(() => flowering(view, [-20, height * (0.08 + roll() * 0.14), 0.1], 104));
  view.motes('#ffd3e0', 5);
}

function fir(view: View, x: number, y: number, size: number): void {
  const { ink } = view;
  // Tiers go from the bottom up, getting narrower. They are 0.42 of the size high but only 0.2
  // apart, so each covers the tip of the one below, and the tree stands 1.02 times its size.
  for (let tier = 0; tier < 4; tier++) {
    const [half, foot] = [size * (0.36 - tier * 0.07), y - tier * size * 0.2];
    const bough = new Path2D(
      `M${x - half} ${foot}Q${x} ${foot - size * 0.16} ${x} ${foot - size * 0.42}Q${x} ${foot - size * 0.16} ${x + half} ${foot}Q${x} ${foot + size * 0.08} ${x - half} ${foot}z`,
    );
    fill(ink, bough, wash(ink, [0, foot - size * 0.3, 0, foot], '#ffffff', view.lit('#cfe6ee'), view.lit('#1f4a55')));
  }
}

export function snow(view: View): void {
  const { light, roll, height } = view;
  const [white, blue] = [view.lit('#ffffff'), view.lit('#7fa6cc')];
  view.sky(0.62);
  // Full sharpness makes mountain ridges of the first two layers; the later ones are smooth
  // drifts.
  view.hills(0.42, 70, [white, blue, light.mist], 1);
  view.hills(0.56, 50, [white, mix(blue, light.near, 0.25), light.mist], 1);
  view.hills(0.7, 14, [white, blue]);
  view.across(70, x => fir(view, x, height * 0.72 + roll() * 12, 44 + roll() * 40));
  // Follows the small firs and lies in front of them; the two large ones come after it and stand
  // on this drift.
  view.hills(0.84, 20, [white, blue]);
  view.bothSides(() => fir(view, 20 + roll() * 50, height * 0.93, 230));
  view.motes('#ffffff', 4);
}

export function desert(view: View): void {
  const { light, scene, width, height } = view;
  view.sky(0.6);
  view.hills(0.52, 34, [mix(light.mist, view.lit('#b5653f'), 0.55), light.mist], 1);
  // The foot is set 14 pixels below the level of the first dune, which is painted next and buries
  // it.
  scene.pagoda(width * 0.24, height * 0.62 + 14, 0.8, 5);
  // Nearer dunes are higher and take more of the sand colour: the rise grows from 16.8 to 36
  // pixels.
  for (const [at, near] of [
    [0.62, 0.2],
    [0.71, 0.5],
    [0.81, 0.8],
    [0.93, 1],
  ] as const)
    view.hills(at, 12 + near * 24, [mix(light.mist, view.lit('#f5c070'), near), view.lit('#a8552a')], 0.35);
  view.motes('#ffe2a8', 2);
}

export function temple(view: View): void {
  const { light, width, height } = view;
  view.sky(0.62);
  view.crags(0.16, 0.63, 0.15);
  view.pavement(0.62, [light.mist, view.lit('#a9ada0'), view.lit('#4d5f60')], clear(light.near, 0.22));
  // The towers stand 290 from the middle, while the palace roof reaches about 206, so they remain
  // visible beside it.
  view.bothSides(() => view.scene.pagoda(width / 2 - 290, height * 0.625, 1.1, 5));
  view.palace(width / 2, height * 0.635, 1.05);
  view.bothSides(() => view.lantern(56, 96));
}

function warFlag(view: View, x: number, y: number, size: number): void {
  const { ink } = view;
  ink.save();
  ink.transform(size, 0, 0, size, x, y);
  // Tilts by at most 0.15 radians either way about the foot of the pole, so that a row of flags
  // looks uneven.
  ink.rotate((view.roll() - 0.5) * 0.3);
  const cloth = new Path2D('M0-190C30-204 56-176 104-186L84-168L100-152L76-144L88-124C52-116 30-136 0-122z');
  fill(ink, cloth, wash(ink, [0, 0, 100, 0], view.lit(CINNABAR.dark), view.lit(CINNABAR.base)));
  stroke(ink, disc(38, -158, 15), view.lit(GOLD.base), 3);
  // Follows the cloth so that the pole covers its fastened edge.
  line(ink, 'M0 8V-216M60 8l14-60M64-40l18 4M-50 8l-22-84', view.light.near, 4.5);
  ink.restore();
}

export function battlefield(view: View): void {
  const { light, roll, height } = view;
  view.sky(0.62);
  view.hills(0.5, 44, [mix(light.far, light.near, 0.3), light.mist], 1);
  // Fires behind the next hill, which hides their lower halves and leaves a glow along its crest.
  view.across(200, x => view.shine(x, height * 0.62, 150, '#ff7a30', 0.75));
  view.hills(0.63, 10, [mix(light.near, light.far, 0.45), light.near]);
  view.across(110, x => warFlag(view, x, height * 0.65, 0.3 + roll() * 0.15));
  view.hills(0.76, 16, [view.lit('#6b5040'), light.near]);
  view.bothSides(() => warFlag(view, 30 + roll() * 40, height * 0.92, 1.3));
  view.hills(0.93, 14, [light.near, light.near]);
  view.motes('#ffa54a', 2.2, true);
}

export function heaven(view: View): void {
  const { scene, light, width, height } = view;
  view.sky(0.62);
  view.shine(width / 2, height * 0.5, 460, light.halo, 0.9);
  view.beams('#ffffff');
  // At these scales the side roofs end about 9 pixels short of the central one, so the three halls
  // stay apart.
  view.bothSides(() => view.palace(width / 2 - 270, height * 0.6, 0.48));
  view.palace(width / 2, height * 0.585, 0.85);
  // Covers the ground below the halls, so that they seem to stand on cloud.
  scene.cloudSea(width, height * 0.62, height);
  view.across(130, x => scene.drift(x, height * 0.6, 200, 0.5));
  scene.cranes(width * 0.12, height * 0.2, 5);
  view.motes(GOLD.light, 2, true);
}

export function stars(view: View): void {
  const { ink, roll, width, height } = view;
  // Colours here are fixed and do not come from the view's light, so the time of day makes no
  // difference.
  view.band(0, 1, '#090b26', '#1c1f58', '#2a1c52', '#0a0f26');
  view.across(40, x =>
    view.shine(
      x,
      height * (0.75 - (0.6 * x) / width + (roll() - 0.5) * 0.2),
      210,
      roll() > 0.5 ? '#5f8cff' : '#c070e8',
      0.2,
    ),
  );
  for (const radius of [150, 240, 250, 380])
    stroke(ink, disc(width / 2, height * 0.34, radius), clear(GOLD.light, 0.2), 1.2);
  view.across(190, x => {
    // Five points span at most 126 pixels, less than the step of 190. Their heights are relative;
    // the shared top is added both for the line and for the stars, which keeps them together.
    const points = Array.from({ length: 5 }, (_, i) => [x + i * 24 + roll() * 30, roll() * 110] as const);
    const top = roll() * height * 0.85;
    line(ink, `M${points.map(([atX, y]) => `${atX} ${top + y}`).join('L')}`, clear('#cfe0ff', 0.4), 1);
    for (const [atX, y] of points) view.shine(atX, top + y, 10, '#ffffff', 1);
  });
  for (const size of [1, 1.2, 1.4]) view.motes('#ffffff', size);
  view.motes('#bfd4ff', 2, true);
}
