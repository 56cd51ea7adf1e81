/*
 * Builds a beast that fights or carries a rider out of joints and painted limbs, and joins it to
 * its movements. beastActor picks the coiled serpent or the body with a trunk, and either one adds
 * its parts to a single Rig. The plays from playsOf address those parts by joint name, such as
 * near-fore-shank, so a name changed here must change in the gaits too. A joint is added before
 * whatever hangs on it, and parts run roughly from the far side to the near.
 */
import { cel, line, part } from '../brushes';
import { type Actor, type Bounds, enlarged } from '../figure';
import { MATERIALS } from '../materials';
import { GOLD, shaded } from '../palette';
import { Rig } from '../Rig';
import type { Ink } from '../sketch';
import { legsOf, playsOf } from './gaits';
import { paintJaw, paintRuff, paintSkull, paler } from './heads';
import { paintHaunch, paintNeck, paintSaddle, paintShank, paintTrunk, paintWing, TAILS } from './hides';
import type { Beast } from './species';

/**
 * Left, top, right and bottom for the three layers of any head. It has to hold the widest of them:
 * the mane reaches -78 and 66, the antlers -100, the pincers 112.
 */
const HEAD: Bounds = [-84, -106, 118, 72];

/**
 * The jaw lies between two layers of the head joint: the ruff and the mouth's inside behind it,
 * the skull in front. So it can turn by itself and still tuck under the skull.
 */
function addHead(rig: Rig, beast: Beast, [parent, x, y]: [string, number, number]): void {
  rig.joint('head', parent, x, y);
  rig.joint('jaw', 'head');
  rig.limb('head', HEAD, ink => paintRuff(ink, beast));
  rig.limb('jaw', HEAD, ink => paintJaw(ink, beast));
  rig.limb('head', HEAD, ink => paintSkull(ink, beast));
}

function addLegs(rig: Rig, beast: Beast, side: 'near' | 'far'): void {
  // The same measures serve the gaits when they bend the legs; bones of another length here would
  // leave the feet off their marks.
  const { apart, below, bone } = legsOf(beast);
  const tone = side === 'far' ? shaded(MATERIALS[beast.hide]) : MATERIALS[beast.hide];
  const hoofed = ['horse', 'dragon', 'boar'].includes(beast.head);
  const thick = beast.build[1] * (hoofed ? 0.22 : 0.29);
  for (const end of ['hind', 'fore']) {
    const leg = `${side}-${end}`;
    const top = beast.build[1] * (end === 'hind' ? 0.6 : 0.46);
    // The far pair stands 12 to the right and the near pair 4 to the left, so that all four legs
    // show from the side.
    rig.joint(leg, 'hip', (end === 'fore' ? apart : -apart) + (side === 'far' ? 12 : -4), below);
    rig.joint(`${leg}-shank`, leg, 0, bone);
    rig.limb(leg, [-48, -50, 48, bone + 26], ink => paintHaunch(ink, tone, [bone, top, thick]));
    rig.limb(`${leg}-shank`, [-26, -24, 44, bone + 12], ink => paintShank(ink, tone, [bone, thick], hoofed));
  }
}

function addWing(rig: Rig, beast: Beast, side: 'near' | 'far', x: number): void {
  // Beasts with any other back get neither joint nor limb, although the gaits name a turn for both
  // wings.
  if (beast.back !== 'wings' && beast.back !== 'webs') return;
  const [hide, accent] = [MATERIALS[beast.hide], MATERIALS[beast.accent]].map(one =>
    side === 'far' ? shaded(one) : one,
  );
  rig.joint(`${side}Wing`, 'hip', x, -beast.build[1] * 0.4);
  rig.limb(`${side}Wing`, [-120, -170, 34, 24], ink => paintWing(ink, hide!, accent!, beast.back === 'webs'));
}

function paintTalons(ink: Ink, deep: number): void {
  for (const x of [-14, 4]) part(ink, `M${x} ${deep - 8}l-8 26l-10 8l12-2l2 10l5-10l10 2l-8-10l7-22z`, GOLD, 2);
}

/** What has a trunk: on four legs, or on the wing. */
function addBody(rig: Rig, beast: Beast, saddled: boolean): void {
  const { tail, plan, build } = beast;
  const [long, deep, legs] = build;
  const walks = plan === 'walker';
  // Leg joints hang `below` under the hip, so the hip is raised by that much more. With a build of
  // 100, 50, 108 it lies at -118 and the legs begin at -108, their full length above the ground.
  rig.joint('hip', 'root', 0, -legs - legsOf(beast).below);
  addWing(rig, beast, 'far', long * 0.3);
  if (walks) addLegs(rig, beast, 'far');
  else rig.limb('hip', [-36, 0, 20, deep + 32], ink => paintTalons(ink, deep));
  if (tail) {
    const paint = (ink: Ink) => TAILS[tail](ink, MATERIALS[beast.hide], MATERIALS[beast.accent]);
    rig.strand('tail', ['hip', -long * 0.86, -deep * 0.3], [-38, -12, 38, 132], paint);
  }
  rig.limb('hip', [-long - 24, -deep * 2.8, long + 16, deep + 10], ink => paintTrunk(ink, beast));
  if (walks) addLegs(rig, beast, 'near');
  // Only a beast both tall and long gets a neck. Its end at 44, -66 is given twice, to paintNeck
  // and to addHead, and the two must agree or the head comes off the neck.
  const longNeck = legs > 100 && long > 60;
  if (longNeck) {
    rig.joint('neck', 'hip', long * 0.68, -deep * 0.4);
    rig.limb('neck', [-64, -110, 70, 30], ink => paintNeck(ink, beast, [44, 66]));
  }
  if (saddled) {
    rig.joint('saddle', 'hip', 0, -deep * 0.95);
    rig.limb('saddle', [-54, -22, 44, 66], paintSaddle);
  }
  // With a saddle the near wing moves back by 0.45 of the length, which leaves room for the rider.
  addWing(rig, beast, 'near', saddled ? -long * 0.45 : 0);
  addHead(rig, beast, longNeck ? ['neck', 44, -66] : ['hip', long * 0.92, -deep * (legs > 60 ? 0.7 : 0.3)]);
}

function paintCoils(ink: Ink, { hide, accent, build: [, thick] }: Beast): void {
  const tone = MATERIALS[hide];
  cel(ink, 'M-70-14C-120-14-140-40-128-84C-118-54-100-46-64-48z', tone);
  for (const coil of ['M-66-22C-40-10 30-10 56-22', 'M-48-52C-24-42 16-42 36-50']) {
    // Three strokes on one path, each thinner, make a rounded coil: a thickness of 20 gives widths
    // of 43, 37 and 30. The thickness must stay above 5, or the last has no width left.
    line(ink, coil, tone.line, thick * 2 + 3);
    line(ink, coil, tone.dark, thick * 2 - 3);
    ink.translate(0, -3);
    line(ink, coil, tone.base, thick * 2 - 10);
    ink.setLineDash([1, 20]);
    line(ink, coil, MATERIALS[accent].base, 10);
    // Without this the next coil's broad strokes would be dotted too.
    ink.setLineDash([]);
  }
}

/** Painted hanging like any strand, and so with its belly to the left. */
function paintThroat(ink: Ink, { hide, accent, back, build: [, thick] }: Beast): void {
  const tone = MATERIALS[hide];
  // Five spines, at 10, 34, 58, 82 and 106, painted before the throat so that it covers their
  // roots.
  if (back === 'spines')
    for (let y = 10; y < 130; y += 24) cel(ink, `M${thick - 4} ${y}l22 0l-22 24z`, MATERIALS[accent], 2.2);
  cel(ink, `M${-thick} 0a${thick} ${thick} 0 0 1 ${2 * thick} 0V138H${-thick}z`, tone);
  line(ink, `M${-thick * 0.5} 0V136`, paler(tone).base, thick * 0.8);
  for (let y = 4; y < 136; y += 13) line(ink, `M${-thick + 2} ${y}h${thick * 0.8}`, tone.dark, 1.6);
}

function addSerpent(rig: Rig, beast: Beast): void {
  rig.joint('hip', 'root');
  // The neck comes before the coils, which hide where it starts. Its 138 of length is three links
  // of 46, hence the head at 46 along neck2, the last link.
  rig.strand('neck', ['hip', 14, -56], [-30, -30, 50, 138], ink => paintThroat(ink, beast));
  rig.limb('hip', [-140, -92, 90, 14], ink => paintCoils(ink, beast));
  addHead(rig, beast, ['neck2', 0, 46]);
}

/** A spirit beast that fights towards the right, or bears a rider there. */
export function beastActor(beast: Beast, saddled = false): Actor {
  // `saddled` counts only for a beast with a trunk; a serpent is built the same with or without
  // it.
  const rig = new Rig();
  if (beast.plan === 'serpent') addSerpent(rig, beast);
  else addBody(rig, beast, saddled);
  return enlarged(rig.actor(playsOf(beast)), beast.size ?? 1);
}
