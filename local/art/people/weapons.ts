/*
 * Draws the weapons a person can hold, as flat shapes laid over one another on an ink. The table
 * is keyed by a person's weapon, and its painters take the ink and the bearer's tone, though
 * several ignore the tone. They share no state, and later shapes cover earlier ones, so the order
 * of calls inside a painter decides what shows.
 */
import { cel, disc, fill, glow, line, oval, part, roundBox } from '../brushes';
import { MATERIALS } from '../materials';
import { CINNABAR, clear, GOLD, INK, PAPER, SILVER, type Tone, WOOD } from '../palette';
import type { Ink } from '../sketch';
import type { Person } from './Person';

/**
 * Reaches from 12 above the origin to 58 below it, so the origin lies within the grip. Sword and
 * sabre paint the blade before this and the guard after it, which hides the joint.
 */
function hilt(ink: Ink): void {
  part(ink, roundBox(-4.5, -12, 9, 32, 3), INK, 2.2);
  part(ink, disc(0, 22, 6), GOLD, 2);
  cel(ink, 'M0 27C-10 36-4 46-12 58C2 56 8 40 0 27z', CINNABAR, 1.8);
}

/** Each points up, and is held at the origin. The tone is that of its bearer's power. */
export const WEAPONS: Record<Person['weapon'], (ink: Ink, tone: Tone) => void> = {
  sword(ink, tone) {
    // A wide, faint stroke laid first, so that it shows only as a glow around the blade.
    line(ink, 'M0-24V-150', clear(tone.light, 0.28), 26);
    part(ink, 'M-8-16L-7-146L0-168L7-146L8-16z', SILVER, 2.4);
    line(ink, 'M0-148V-20', tone.base, 3);
    hilt(ink);
    part(ink, 'M0-28L8-20L21-24C19-12 10-9 0-8C-10-9-19-12-21-24L-8-20z', GOLD, 2.2);
  },
  sabre(ink) {
    part(ink, 'M-7-14C-6-60-10-100-24-138L-12-136L-16-166C22-134 20-70 10-14z', MATERIALS.steel, 2.6);
    line(ink, 'M6-22C13-70 14-120-10-154', '#ffffff', 3);
    hilt(ink);
    part(ink, oval(1, -14, 18, 6), GOLD, 2.2);
  },
  staff(ink) {
    cel(ink, roundBox(-6, -150, 12, 250, 4), CINNABAR, 2.4);
    // The shaft runs from -150 to 100. The caps span -172 to -128 and 72 to 116, so they overlap
    // both of its ends.
    for (const y of [-172, 72]) {
      part(ink, roundBox(-9, y, 18, 44, 5), GOLD, 2.4);
      line(ink, `M-8 ${y + 9}h16M-8 ${y + 35}h16M-4 ${y + 17}l8 10`, GOLD.dark, 2);
    }
  },
  spear(ink) {
    cel(ink, roundBox(-4, -140, 8, 250, 3), WOOD, 2.2);
    cel(ink, 'M0-142C-20-130-14-112-22-98L-8-106L-2-94L6-108L18-100C12-114 18-130 0-142z', CINNABAR, 2);
    part(ink, 'M0-200C4-180 14-166 12-154L0-138L-12-154C-14-166-4-180 0-200z', SILVER, 2.4);
  },
  sceptre(ink, tone) {
    cel(ink, roundBox(-4, -110, 8, 196, 3), PAPER, 2.2);
    // Fades to nothing at radius 44, and comes before the gold hook so that the light stays behind
    // it.
    fill(ink, disc(0, -140, 44), glow(ink, [0, -140, 44], tone.light, clear(tone.base, 0.4), clear(tone.base, 0)));
    part(ink, 'M-5-98C-40-112-38-160-4-172C-24-154-22-122 2-118C16-118 24-126 28-140C32-118 20-104 5-98z', GOLD, 2.4);
    part(ink, disc(2, -141, 15), tone, 2);
    fill(ink, disc(-3, -146, 4.5), '#ffffff');
  },
  fan(ink, tone) {
    cel(ink, 'M0 6L-60-54C-34-92 34-92 60-54z', PAPER, 2.4);
    line(ink, 'M-51-54C-28-82 28-82 51-54', tone.base, 9);
    line(ink, 'M0 6L-38-72M0 6L-13-81M0 6L13-81M0 6L38-72', clear(WOOD.dark, 0.6), 1.6);
    part(ink, 'M0 12L-22-16Q0-32 22-16z', WOOD, 2);
  },
  bow(ink, tone) {
    line(ink, 'M-30-96V96', tone.light, 2);
    part(ink, 'M-36-108C-26-84 22-70 8-14V14C22 70-26 84-36 108C-34 76 6 64-4 14V-14C6-64-34-76-36-108z', GOLD, 2.4);
    part(ink, roundBox(-6, -15, 16, 30, 4), tone, 2);
  },
  lute(ink) {
    cel(ink, 'M-6-104H6C8-60 34-36 32-2C30 30-30 30-32-2C-34-36-8-60-6-104z', MATERIALS.amber, 2.6);
    part(ink, 'M-8-102l-2-22h20l-2 22zM-20-116h40v5h-40z', INK, 2);
    line(ink, 'M-3-102L-7 4M0-102V4M3-102L7 4', PAPER.light, 1);
    // Painted after the strings, whose ends at 4 disappear under this bridge at 2 to 9.
    part(ink, roundBox(-14, 2, 28, 7, 3), INK, 1.6);
  },
  hammer(ink) {
    cel(ink, roundBox(-5, -100, 10, 140, 3), WOOD, 2.2);
    // The spikes come before the head, whose disc of radius 34 covers their bases.
    part(ink, 'M0-166l7 14H-7zM-46-120l14-8v16zM46-120l-14-8v16z', SILVER, 2);
    cel(ink, disc(0, -120, 34), MATERIALS.iron, 2.8);
    line(ink, 'M0-153C-20-136-20-104 0-87C20-104 20-136 0-153', GOLD.base, 3.5);
  },
};
