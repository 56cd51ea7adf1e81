/*
 * Draws a standing person from simple painted pieces and hands them out as a figure of joints and
 * limbs. What humanFigure returns is plain data: its limbs hold paint functions that close over
 * the person and call the helpers once they are run. Joints, boxes and helpers share one
 * coordinate space, in which the soles stand at y 0 and upward is negative, so a joint cannot move
 * without its drawing and its box.
 */
import { disc, fill, line, part } from './brushes';
import type { Figure } from './figure';
import { CINNABAR, clear, GOLD, INK, JADE, mix, PAPER, SILVER, SKIN, type Tone, WOOD } from './palette';
import { backHair, head, type Person } from './people';
import type { Ink } from './sketch';

/**
 * Maps the field in which heads are drawn into the figure: its point (52, 74) lands on (4, -234),
 * close to the head joint, and lengths grow by 1.22. Hair and face both pass through here, so they
 * stay aligned.
 */
function headField(ink: Ink, paint: () => void): void {
  ink.save();
  ink.translate(4, -234);
  ink.scale(1.22, 1.22);
  ink.translate(-52, -74);
  paint();
  ink.restore();
}

/**
 * The given point is the shoulder, equal to the arm's joint. The hand comes first, so that the
 * cuff overlaps its top edge.
 */
function sleeve(ink: Ink, [x, y]: [number, number], { robe, trim }: Person): void {
  part(ink, disc(x + 6, y + 92, 8), SKIN, 2.4);
  part(ink, `M${x - 11} ${y - 10}c14-8 24 0 24 12l12 76c-12 12-32 12-44 4z`, robe, 2.8);
  line(ink, `M${x - 18} ${y + 82}c13 8 31 8 43-4`, trim.line, 7);
  line(ink, `M${x - 18} ${y + 82}c13 8 31 8 43-4`, trim.light, 4);
}

function leg(ink: Ink, x: number, robe: Tone): void {
  part(ink, `M${x - 11}-140h24l-2 112h-20z`, { ...PAPER, light: mix(PAPER.light, robe.light, 0.3) }, 2.6);
  part(ink, `M${x - 12}-46h24l0 26c8 4 18 8 18 20h-40c-5 0-4-8-3-14z`, INK, 2.6);
  line(ink, `M${x - 12}-42h24`, GOLD.base, 3);
}

function skirt(ink: Ink, { robe, trim, woman }: Person): void {
  const spread = woman ? 52 : 44;
  const hem = woman ? -16 : -34;
  // The sides drop by 170 + hem from y -170 and so end exactly on the hem: 154 down to -16 for a
  // woman, 136 down to -34 otherwise. A value set right after a minus sign must stay positive, or
  // the path would hold two signs in a row.
  part(
    ink,
    `M-27-170h56c6 50 ${spread - 26} 90 ${spread - 22} ${170 + hem}c-24 9-${spread * 2 - 22} 9-${spread * 2 + 12} 0c8-50 20-90 22-${170 + hem}z`,
    robe,
    2.8,
  );
  line(ink, `M-${spread} ${hem - 6}c30 10 70 10 ${spread * 2 + 6} 0`, trim.light, 4);
  line(ink, `M10-164c4 50 8 90 6 ${158 + hem}M-14-150c-4 40-10 70-14 ${128 + hem}`, clear(robe.line, 0.5), 2.6);
  part(ink, `M0-168h16l3 ${112 + (woman ? 20 : 0)}l-10 7l-11-7z`, trim, 2.2);
}

function torso(ink: Ink, { robe, trim }: Person): void {
  part(ink, 'M-4-246h16v16h-16z', SKIN, 2.2);
  part(ink, 'M-32-222c6-10 18-12 28-14l10 12l8-12c12 2 22 4 26 14l-8 60c-18 6-40 6-56 0z', robe, 2.8);
  line(ink, 'M-5-237L14-196M15-237L-12-178', INK.line, 8);
  line(ink, 'M-5-237L14-196M15-237L-12-178', trim.light, 5);
  // Keeps belt and trim from both being gold. The test asks for the GOLD object itself; a copy
  // with equal colours would not match.
  part(ink, 'M-28-180c18 5 40 5 60 0l1 16c-20 5-44 5-62 0z', trim === GOLD ? CINNABAR : GOLD, 2.4);
  part(ink, disc(4, -171, 6), JADE, 2);
}

/**
 * Drawn upright round its grip, then turned clockwise by 1.15 radians: the tip at (0, -150) comes
 * to rest near (121, -185), inside the weapon's box.
 */
function blade(ink: Ink, x: number, y: number): void {
  ink.save();
  ink.translate(x, y);
  ink.rotate(1.15);
  part(ink, 'M-5-14L-5-136L0-150L5-136L5-14z', SILVER, 2.6);
  line(ink, 'M0-138V-18', JADE.light, 2.4);
  part(ink, 'M-15-15h30l-4 8h-22z', GOLD, 2.4);
  part(ink, 'M-4-7h8v26h-8z', WOOD, 2.2);
  line(ink, 'M0 20c8 4 0 12 6 20', CINNABAR.base, 3.5);
  ink.restore();
}

function silkFan(ink: Ink, x: number, y: number): void {
  ink.save();
  ink.translate(x, y);
  ink.rotate(0.7);
  part(ink, 'M-3-12h6v34h-6z', WOOD, 2);
  part(ink, disc(0, -40, 29), PAPER, 2.6);
  line(ink, 'M-14-30c6-10 12-6 14-14M0-44c6-2 8-10 14-8', JADE.base, 2.6);
  for (const [dx, dy] of [
    [12, -52],
    [-2, -46],
    [-12, -32],
  ] as const)
    fill(ink, disc(dx, dy, 4), CINNABAR.base);
  ink.restore();
}

/** A cultivator in a long robe, some 360 pixels high, half turned to the right. */
export function humanFigure(person: Person): Figure {
  return {
    joints: [
      { name: 'root', x: 0, y: 0 },
      { name: 'hip', parent: 'root', x: 0, y: -150 },
      { name: 'chest', parent: 'hip', x: 2, y: -172 },
      { name: 'head', parent: 'chest', x: 4, y: -236 },
      { name: 'hair', parent: 'head', x: 2, y: -286 },
      { name: 'farArm', parent: 'chest', x: 28, y: -220 },
      { name: 'nearArm', parent: 'chest', x: -26, y: -218 },
      { name: 'weapon', parent: 'nearArm', x: -18, y: -126 },
      { name: 'farLeg', parent: 'hip', x: 14, y: -140 },
      { name: 'nearLeg', parent: 'hip', x: -12, y: -140 },
      { name: 'skirt', parent: 'hip', x: 0, y: -160 },
    ],
    limbs: [
      {
        joint: 'hair',
        box: [-52, -320, 58, -160],
        paint: ink => headField(ink, () => backHair(ink, person, person.woman ? 122 : 104)),
      },
      { joint: 'farArm', box: [6, -240, 66, -110], paint: ink => sleeve(ink, [28, -220], person) },
      { joint: 'farLeg', box: [-6, -144, 50, 4], paint: ink => leg(ink, 14, person.robe) },
      { joint: 'nearLeg', box: [-34, -144, 26, 4], paint: ink => leg(ink, -12, person.robe) },
      { joint: 'skirt', box: [-66, -176, 72, -4], paint: ink => skirt(ink, person) },
      { joint: 'chest', box: [-40, -250, 46, -154], paint: ink => torso(ink, person) },
      { joint: 'head', box: [-48, -334, 58, -226], paint: ink => headField(ink, () => head(ink, person)) },
      {
        joint: 'weapon',
        box: [-60, -206, 150, -66],
        // Both grips start beside the near hand, which sleeve puts at (-20, -126).
        paint: ink => (person.woman ? silkFan(ink, -14, -124) : blade(ink, -16, -124)),
      },
      { joint: 'nearArm', box: [-54, -238, 14, -108], paint: ink => sleeve(ink, [-26, -218], person) },
    ],
  };
}
