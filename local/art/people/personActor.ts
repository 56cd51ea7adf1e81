/*
 * Assembles a person into an actor: joints first, then limbs from back to front, then the plays
 * from the poses module. Limbs paint through Dress, the head painters and the weapon table, each
 * round its own joint. Joint names are the link to the poses, which address the same names, so
 * both have to change together. Two Dress instances, one of them shaded, tell the far limbs from
 * the near ones.
 */
import { Path2D } from '@napi-rs/canvas';
import { cel, disc, fill, glow, line, stroke, wash } from '../brushes';
import type { Actor } from '../figure';
import { MATERIALS } from '../materials';
import { CINNABAR, clear, GOLD, shaded, type Tone } from '../palette';
import { Rig } from '../Rig';
import type { Ink } from '../sketch';
import { Dress, paintHalo } from './Dress';
import { paintHead, paintTresses, paintWince } from './head';
import { HAIR, type Person } from './Person';
import { BONE, playsOf } from './poses';
import { WEAPONS } from './weapons';

type Side = 'near' | 'far';

/** The colour of somebody's power. */
const auraOf = ({ cloth, garb }: Person): Tone =>
  MATERIALS[garb === 'armour' ? 'flame' : ['silver', 'ink', 'indigo', 'paper'].includes(cloth) ? 'frost' : cloth];

/**
 * The wash runs from clear at the upper end to white at the lower right, so the trail is brightest
 * where the blow lands.
 */
function paintSweep(ink: Ink, tone: Tone): void {
  const arc = new Path2D('M-30-190C120-210 250-90 190 90C190-50 110-150-30-190z');
  fill(ink, arc, wash(ink, [0, -190, 190, 60], clear(tone.base, 0), clear(tone.light, 0.8), '#ffffff'));
}

function paintCharm(ink: Ink, tone: Tone): void {
  fill(ink, disc(0, 0, 46), glow(ink, [0, 0, 46], '#ffffff', clear(tone.light, 0.7), clear(tone.base, 0)));
  stroke(ink, disc(0, 0, 34), tone.light, 2);
  // Two opposed triangles form a star whose points touch the ring of radius 34.
  line(ink, 'M0-34L29 17H-29zM0 34L29-17H-29z', clear('#ffffff', 0.8), 1.5);
}

function paintPlume(ink: Ink): void {
  cel(ink, 'M-2 0C-8 40-9 90 0 128C8 90 7 40 2 0z', CINNABAR, 1.8);
  line(ink, 'M-4 30h8M-5 52h10M-5 74h10M-4 96h8', GOLD.light, 3);
}

function paintTails(ink: Ink, tone: Tone): void {
  // The five tails fan out from 0.9 to 2.5 radians, swinging from hanging down towards the left,
  // behind the body.
  ink.rotate(0.9);
  for (let tail = 0; tail < 5; tail++) {
    cel(ink, 'M0 0C-30 40-40 100 6 150C4 120 40 70 0 0z', tone);
    fill(ink, new Path2D('M-17 116L4 146C4 132 9 120 12 108L2 116L-6 106z'), CINNABAR.base);
    ink.rotate(0.4);
  }
}

/**
 * Parents are named before their children, which is why weapon and charm wait until the hands
 * exist. Hip height, stride and leg lengths come from BONE because the poses solve the legs with
 * the same numbers.
 */
function addJoints(rig: Rig, { woman }: Person): void {
  const shoulder = woman ? 19 : 24;
  rig.joint('hip', 'root', 0, -BONE.hip);
  rig.joint('chest', 'hip', 0, -14);
  rig.joint('head', 'chest', 1, -74);
  rig.joint('wince', 'head');
  rig.joint('sweep', 'chest', 0, -30);
  rig.joint('apron', 'hip', 6, -12);
  for (const [side, sign] of [
    ['near', -1],
    ['far', 1],
  ] as const) {
    // Both shoulders shift 2 to the left: a woman's lie at -21 and 17, a man's at -26 and 22.
    rig.joint(`${side}Arm`, 'chest', sign * shoulder - 2, -58);
    rig.joint(`${side}Forearm`, `${side}Arm`, 0, 38);
    rig.joint(`${side}Drape`, `${side}Forearm`, 0, 16);
    rig.joint(`${side}Hand`, `${side}Forearm`, 0, 40);
    rig.joint(`${side}Thigh`, 'hip', sign * BONE.stride, 0);
    rig.joint(`${side}Shin`, `${side}Thigh`, 0, BONE.leg);
    rig.joint(`${side}Foot`, `${side}Shin`, 0, BONE.leg);
    rig.joint(`${side}Skirt`, 'hip', 0, -14);
  }
  rig.joint('weapon', 'nearHand');
  rig.joint('charm', 'farHand', 0, 16);
}

/** All that is seen behind the body. */
function addTrain(rig: Rig, person: Person, dress: Dress): void {
  const { back, headgear, hairdo, woman } = person;
  if (back === 'halo') {
    rig.joint('halo', 'chest', -8, -104);
    rig.limb('halo', [-112, -112, 112, 112], ink => paintHalo(ink, MATERIALS.light));
  }
  if (back === 'tails') {
    rig.joint('tails', 'hip', -14, 0);
    rig.limb('tails', [-170, -150, 30, 130], ink => paintTails(ink, HAIR[person.hair]));
  }
  if (back === 'cape') rig.strand('cape', ['chest', -12, -68], [-52, -8, 40, 174], ink => dress.cape(ink));
  if (headgear === 'plumes') rig.strand('plume', ['head', 8, -84], [-12, -4, 12, 132], paintPlume);
  // A ponytail falls from its clasp high on the head, other hair from the nape.
  const [x, y] = hairdo === 'ponytail' ? [-52, -96] : [-22, -46];
  // Of all people, just a man with wild hair has no falling hair.
  if (woman || hairdo !== 'wild')
    rig.strand('hair', ['head', x, y], [-42, -12, 36, 156], ink => paintTresses(ink, person));
  rig.strand('sash', ['hip', -16, -16], [-16, -4, 20, 120], ink => dress.sash(ink));
}

function addLeg(rig: Rig, side: Side, dress: Dress): void {
  rig.limb(`${side}Thigh`, [-20, -10, 20, 68], ink => dress.thigh(ink));
  // The foot goes before the shin so that the boot's shaft covers the ankle.
  rig.limb(`${side}Foot`, [-14, -8, 34, 19], ink => dress.foot(ink));
  rig.limb(`${side}Shin`, [-16, -14, 17, 58], ink => dress.shin(ink));
}

function addArm(rig: Rig, side: Side, person: Person, dress: Dress): void {
  if (person.garb === 'robe') rig.limb(`${side}Drape`, [-26, -8, 22, 70], ink => dress.drape(ink));
  rig.limb(`${side}Arm`, [-28, -20, 26, 54], ink => {
    dress.upperArm(ink);
    dress.cap(ink);
  });
  rig.limb(`${side}Forearm`, [-28, -16, 22, 42], ink => dress.forearm(ink));
  // The weapon is added between forearm and hand, so the fingers close over its grip, and on the
  // near side alone, as its joint hangs from that hand.
  if (side === 'near') rig.limb('weapon', [-64, -204, 64, 120], ink => WEAPONS[person.weapon](ink, auraOf(person)));
  rig.limb(`${side}Hand`, [-13, -10, 14, 14], ink => dress.hand(ink));
}

/** A cultivator, some 330 pixels high, who fights towards the right. */
export function personActor(person: Person): Actor {
  const rig = new Rig();
  // The far dress shades its tones; the near one leaves them as they are.
  const [near, far] = [new Dress(person), new Dress(person, shaded)];
  addJoints(rig, person);
  addTrain(rig, person, near);
  addArm(rig, 'far', person, far);
  addLeg(rig, 'far', far);
  addLeg(rig, 'near', near);
  // Petticoat and apron share a joint and so swing together, with both skirt halves painted in
  // between. The numbers are left, top, right and bottom round the joint, and they need widening
  // when a drawing grows.
  rig.limb('apron', [-46, -4, 46, 118], ink => near.petticoat(ink));
  rig.limb('farSkirt', [-8, -4, 56, 120], ink => near.skirt(ink, 1));
  rig.limb('nearSkirt', [-56, -4, 8, 120], ink => near.skirt(ink, -1));
  rig.limb('apron', [-15, -4, 16, 88], ink => near.apron(ink));
  rig.limb('chest', [-36, -90, 36, 12], ink => {
    near.torso(ink);
    near.belt(ink);
  });
  rig.limb('head', [-84, -140, 86, 50], ink => paintHead(ink, person));
  // A skull is left out because the wince would lay skin over its sockets. The limbs passed `true`
  // are the three whose joints are given a fade by the poses.
  if (person.face !== 'skull') rig.limb('wince', [-16, -46, 42, -18], ink => paintWince(ink, person), true);
  addArm(rig, 'near', person, near);
  rig.limb('sweep', [-32, -200, 212, 92], ink => paintSweep(ink, auraOf(person)), true);
  rig.limb('charm', [-48, -48, 48, 48], ink => paintCharm(ink, auraOf(person)), true);
  return rig.actor(playsOf(person));
}
