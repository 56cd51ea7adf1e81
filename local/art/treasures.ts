/*
 * Draws small pictures with canvas paths, one function for each kind of thing, in a field of 100
 * by 100 units that the caller has to place and scale. The painters share no state: each gets the
 * drawing context and a tone and lays its shapes from back to front, so the order of the calls
 * decides what covers what. Parts that look alike whatever the tone take fixed colours from the
 * palette. A table at the end gathers the painters by name, and a number can pick one by its place
 * in that table.
 */
import { disc, fill, glow, line, part, plaqueBox, roundBox, stroke, wash } from './brushes';
import { CINNABAR, clear, GOLD, INK, JADE, mix, PAPER, SILVER, type Tone, WOOD } from './palette';
import type { Ink } from './sketch';

/** Paints one thing of the game's world in a 100 by 100 field, in the tone that tells it from its like. */
export type Treasure = (ink: Ink, tone: Tone) => void;

function pill(ink: Ink, tone: Tone): void {
  // The halo and its disc have the same centre and radius 44, and the glow ends fully transparent,
  // so no hard edge shows where the disc stops. The pill covers the inner 27.
  fill(
    ink,
    disc(50, 50, 44),
    glow(ink, [50, 50, 44], clear(tone.light, 0.9), clear(tone.base, 0.35), clear(tone.base, 0)),
  );
  part(ink, disc(50, 50, 27), tone);
  line(ink, 'M33 56c5-9 13-9 17-2c4 7 12 7 17-3M40 66c4-4 8-4 11 0', clear(tone.line, 0.55), 3);
  fill(ink, disc(41, 38, 6), clear('#ffffff', 0.85));
  line(
    ink,
    'M16 72c3-8 12-8 14-2c5-3 10 0 9 5H20c-4 0-5-2-4-3zM64 78c2-6 9-6 11-1c4-2 8 0 8 4H67c-3 0-4-1-3-3z',
    clear('#ffffff', 0.8),
    3,
  );
}

function gourd(ink: Ink, tone: Tone): void {
  // The stem begins at y 16, just under the gourd's top at y 14, so the body painted next hides
  // its lower end.
  line(ink, 'M50 16c-1-6 3-9 9-9', WOOD.line, 5);
  part(
    ink,
    'M50 14c11 0 17 8 16 17c-1 7-5 10-5 14c0 4 19 9 19 27c0 15-13 22-30 22S20 87 20 72c0-18 19-23 19-27c0-4-4-7-5-14c-1-9 5-17 16-17z',
    tone,
  );
  // At y 45 the waist of the outline is 22 wide, from x 39 to 61. The sash is wider, from 36 to
  // 64, and so laps over both sides; it has to follow the body.
  part(ink, 'M36 43c9 4 19 4 28 0l2 7c-10 5-22 5-32 0z', CINNABAR, 2.5);
  line(ink, 'M62 49c7 4 8 11 7 18M69 67l-4 9M69 67l5 8', CINNABAR.base, 3.5);
  fill(ink, disc(34, 66, 6), clear('#ffffff', 0.55));
}

function scroll(ink: Ink, tone: Tone): void {
  part(ink, 'M26 20h50v58H26z', PAPER);
  line(ink, 'M38 34h26M38 44h26M38 54h18', clear(INK.base, 0.5), 3.5);
  // The rods cover y 12 to 26 and 74 to 88, and with them the sheet's raw ends at y 20 and 78.
  part(ink, roundBox(16, 12, 68, 14, 7), tone);
  part(ink, roundBox(16, 74, 68, 14, 7), tone);
  // Each cap laps 3 units over the end of its rod: the left ones end at x 19 where the rod begins
  // at 16, the right ones begin at 81 where it ends at 84.
  for (const [x, y] of [
    [11, 14],
    [81, 14],
    [11, 76],
    [81, 76],
  ] as const)
    part(ink, roundBox(x, y, 8, 10, 3), GOLD, 2);
  part(ink, disc(64, 62, 8), CINNABAR, 2);
}

/**
 * Drawn upright around the origin, then turned by 45 degrees about the middle of the field. The
 * tip at (0, -56) thereby lands near (90, 10) and the pommel at (0, 50) near (15, 85). The context
 * is restored at the end, which `swords` relies on when it paints a second one.
 */
function sword(ink: Ink, tone: Tone): void {
  ink.save();
  ink.translate(50, 50);
  ink.rotate(Math.PI / 4);
  part(ink, 'M-6 14L-6 -44L0 -56L6 -44L6 14z', SILVER);
  line(ink, 'M0 -46V10', clear(tone.base, 0.9), 3);
  // Guard, grip and pommel follow from the blade down, each hiding a joint: the guard covers the
  // blade's foot at y 14, the pommel the grip's end at y 46.
  part(ink, 'M-19 12c5 3 10 2 19 2s14 1 19-2c1 7-3 12-9 12h-20c-6 0-10-5-9-12z', GOLD);
  part(ink, roundBox(-5, 24, 10, 22, 3), tone);
  line(ink, 'M-5 31L5 27M-5 38L5 34', clear(GOLD.light, 0.9), 2);
  part(ink, disc(0, 50, 6), GOLD, 2.5);
  line(ink, 'M3 55c8 2 2 8 9 10', CINNABAR.base, 4);
  ink.restore();
}

function robe(ink: Ink, tone: Tone): void {
  part(ink, 'M36 16l-12 6L6 54l15 9l9-13v36c12 5 28 5 40 0V50l9 13l15-9L76 22l-12-6c-7 6-21 6-28 0z', tone);
  // The same collar and seam are drawn twice, first broad and pale, then thin and dark, which
  // leaves a dark thread in the middle of a pale border.
  line(ink, 'M36 17l15 24l13-24M51 41v46', PAPER.light, 6);
  line(ink, 'M36 17l15 24l13-24M51 41v46', GOLD.dark, 1.5);
  part(ink, 'M30 54c13 4 27 4 40 0v9c-13 4-27 4-40 0z', GOLD, 2.5);
  part(ink, disc(50, 61, 5.5), JADE, 2);
}

function ring(ink: Ink, tone: Tone): void {
  // A stroke lies half inside and half outside its path: 16 wide on radius 25 spans 17 to 33, and
  // the 10 wide one above it spans 20 to 30. What remains is a dark rim of 3 on both sides.
  stroke(ink, disc(50, 60, 25), GOLD.line, 16);
  stroke(ink, disc(50, 60, 25), wash(ink, [24, 34, 72, 86], GOLD.light, GOLD.base, GOLD.dark), 10);
  // The stone reaches down to y 39, into the top of the band, which spans y 27 to 43, so it looks
  // set into the ring.
  part(ink, 'M50 10l17 11l-4 18H37l-4-18z', tone);
  line(ink, 'M33 21l17 4l17-4M50 25v13', clear('#ffffff', 0.7), 2);
}

function crystal(ink: Ink, tone: Tone): void {
  fill(ink, disc(50, 54, 46), glow(ink, [50, 54, 46], clear(tone.light, 0.7), clear(tone.light, 0)));
  part(ink, 'M22 88L12 58l10-14l14 12l2 32z', tone);
  part(ink, 'M78 88l10-26l-8-14l-14 10l-4 30z', tone);
  // The middle crystal comes last because it overlaps the two at its sides and has to stand in
  // front of them.
  part(ink, 'M34 90l-6-50L49 8l21 31l-5 51z', tone);
  line(ink, 'M28 40l21 8l21-9M49 48l1 41', clear('#ffffff', 0.75), 2.5);
  line(ink, 'M40 28l7-11', clear('#ffffff', 0.9), 4);
}

function herb(ink: Ink, tone: Tone): void {
  line(ink, 'M50 92c-3-20 2-30 0-48', JADE.line, 8);
  line(ink, 'M50 92c-3-20 2-30 0-48', JADE.light, 3.5);
  part(ink, 'M48 74C30 76 17 66 12 50c17-2 32 6 36 24z', JADE);
  part(ink, 'M52 68c4-17 18-26 36-25c-4 17-18 27-36 25z', JADE);
  line(ink, 'M20 55c10 4 18 9 26 17M80 48c-11 4-18 10-26 18', clear('#ffffff', 0.5), 2);
  // The cap hangs down to y 48 over the middle and hides the stem's blunt end at y 44.
  part(ink, 'M50 48c-14 4-25-3-24-15c1-9 9-9 11-16c3-9 22-10 27-1c3 6 11 7 11 17c0 12-12 19-25 15z', tone);
  line(ink, 'M37 36c7 4 19 4 26-1M42 26c5 2 11 2 15 0', clear(tone.line, 0.5), 2.5);
}

function coin(ink: Ink, tone: Tone): void {
  part(ink, disc(58, 57, 33), GOLD);
  // Only `base` takes in some of the tone; light, dark and line stay gold, so the front coin still
  // matches the one behind it. The comparison is by identity: a copy of GOLD would go through the
  // mixing as well.
  part(ink, disc(44, 46, 35), tone === GOLD ? GOLD : { ...GOLD, base: mix(GOLD.base, tone.base, 0.35) });
  stroke(ink, disc(44, 46, 27), clear(GOLD.line, 0.5), 2);
  part(ink, roundBox(34, 36, 20, 20, 2), INK, 2.5);
  line(ink, 'M44 24v7M44 61v7M22 46h7M59 46h7', GOLD.line, 3.5);
}

function ingot(ink: Ink, tone: Tone): void {
  part(ink, 'M6 42c10 2 18 4 22 10c8 8 36 8 44 0c4-6 12-8 22-10c0 24-14 42-30 42H36C20 84 6 66 6 42z', tone);
  // The dome comes after the hull, since its lower part fills the dip in the hull's upper edge.
  part(ink, 'M50 20c14 0 25 12 25 24c0 9-11 14-25 14s-25-5-25-14c0-12 11-24 25-24z', tone);
  fill(ink, disc(41, 33, 5), clear('#ffffff', 0.85));
  line(ink, 'M20 62c6 10 12 14 20 15', clear('#ffffff', 0.6), 3.5);
}

function banner(ink: Ink, tone: Tone): void {
  part(ink, roundBox(18, 8, 7, 86, 3), WOOD, 2.5);
  // The cloth starts at x 25, exactly at the pole's right edge (18 + 7), and its free edge zigzags
  // between x 83 and 74.
  part(ink, 'M25 14h58l-9 10l9 10l-9 10l9 10l-9 10l9 10H25z', tone);
  part(ink, disc(49, 44, 15), PAPER, 2.5);
  line(ink, 'M42 44c0-9 14-9 14 0c0 6-8 6-8 1', tone.dark, 3.5);
  part(ink, disc(21.5, 9, 6), GOLD, 2.5);
}

function bell(ink: Ink, tone: Tone): void {
  line(ink, 'M40 16c0-12 20-12 20 0', GOLD.line, 6);
  line(ink, 'M40 16c0-12 20-12 20 0', GOLD.light, 2.5);
  // The clapper spans y 74 to 90 and goes first: the bell ends at y 76 and hides its top, so that
  // it seems to hang inside.
  part(ink, disc(50, 82, 8), GOLD);
  part(ink, 'M50 14c18 0 25 13 26 32c1 14 4 22 9 30H15c5-8 8-16 9-30c1-19 8-32 26-32z', tone);
  line(ink, 'M25 44c16 5 34 5 50 0M20 66c19 5 41 5 60 0', GOLD.light, 4);
  line(ink, 'M40 55h5M55 55h5', tone.line, 4);
}

function fan(ink: Ink, tone: Tone): void {
  part(ink, 'M50 84L6 44C16 20 32 10 50 10s34 10 44 34z', tone);
  line(ink, 'M50 82L20 32M50 82L34 20M50 82V14M50 82l16-62M50 82l30-50', clear(tone.line, 0.45), 2);
  line(ink, 'M12 42C22 24 34 17 50 17s28 7 38 25', clear(PAPER.light, 0.9), 4);
  line(ink, 'M33 44c5-8 12-8 15-2c6-5 15-3 17 5', clear('#ffffff', 0.85), 4);
  // The handle covers the point (50, 82) where the ribs run together, so it must be painted after
  // them.
  part(ink, 'M50 62l17 10l-12 20h-10L33 72z', WOOD);
  part(ink, disc(50, 84, 4.5), GOLD, 2);
}

function jadeDisc(ink: Ink, tone: Tone): void {
  line(ink, 'M50 16V4', CINNABAR.base, 4);
  const annulus = disc(50, 46, 33);
  // Moves to the start of the inner circle, 50 + 11 at angle 0. Without it, `arc` would join the
  // circle to the outer one with a straight line.
  annulus.moveTo(61, 46);
  // Runs anticlockwise. Under the canvas's default nonzero rule a hole opens only where the inner
  // circle turns against the outer one.
  annulus.arc(50, 46, 11, 0, Math.PI * 2, true);
  part(ink, annulus, tone);
  line(ink, 'M26 40c2-8 8-8 9-3M62 24c7 1 9 6 5 9M70 58c-3 8-9 8-10 3M36 68c-7-2-8-8-3-10', clear('#ffffff', 0.6), 3);
  part(ink, disc(50, 84, 5), GOLD, 2);
  line(ink, 'M50 88v9M46 88l-2 8M54 88l2 8', CINNABAR.base, 3.5);
}

function hairpin(ink: Ink, tone: Tone): void {
  line(ink, 'M84 88L34 38', GOLD.line, 9);
  line(ink, 'M84 88L34 38', GOLD.light, 4);
  // Five petals of radius 13 stand about 18 from (33, 32) and so leave a gap of about 5 around
  // that point. The gold heart of radius 9, painted next, closes it.
  for (const [x, y] of [
    [34, 14],
    [50, 28],
    [44, 46],
    [22, 46],
    [16, 27],
  ] as const)
    part(ink, disc(x, y, 13), tone, 2.5);
  part(ink, disc(33, 32, 9), GOLD, 2.5);
  line(ink, 'M54 52v15M64 62v12', GOLD.base, 2.5);
  part(ink, disc(54, 71, 5), CINNABAR, 2);
  part(ink, disc(64, 79, 4.5), CINNABAR, 2);
}

function book(ink: Ink, tone: Tone): void {
  // The pages have the size of the cover but lie 6 to the right and 4 lower, so only their right
  // and lower edges show.
  part(ink, 'M24 14h58v74H24z', PAPER);
  part(ink, 'M18 10h58v74H18z', tone);
  line(ink, 'M28 12v71M18 24h10M18 40h10M18 56h10M18 72h10', clear(PAPER.light, 0.85), 2.5);
  part(ink, roundBox(44, 20, 20, 42, 2), PAPER, 2.5);
  line(ink, 'M50 30h8M54 26v11M49 45h10M51 53l7-4', INK.dark, 3);
}

function lotus(ink: Ink, tone: Tone): void {
  part(ink, 'M10 76c20-8 60-8 80 0c-12 16-68 16-80 0z', JADE);
  // The petals all meet at (50, 80) and are painted in pairs from the outside in, with the single
  // middle one last and in front.
  part(ink, 'M50 80C26 80 10 66 8 46c14 0 30 8 42 34z', tone);
  part(ink, 'M50 80c24 0 40-14 42-34c-14 0-30 8-42 34z', tone);
  part(ink, 'M50 80C32 74 22 52 28 28c12 8 22 26 22 52z', tone);
  part(ink, 'M50 80c18-6 28-28 22-52c-12 8-22 26-22 52z', tone);
  part(ink, 'M50 80C37 66 36 34 50 14c14 20 13 52 0 66z', tone);
  line(ink, 'M50 28c-4 12-4 24 0 38', clear('#ffffff', 0.7), 3);
}

function chest(ink: Ink, tone: Tone): void {
  part(ink, 'M12 46h76v38c0 4-2 6-6 6H18c-4 0-6-2-6-6z', tone);
  part(ink, 'M12 48c0-22 10-34 24-34h28c14 0 24 12 24 34z', tone);
  // The dark line of 9 under the gold one of 5 leaves a rim of 2 above and below. Both cover the
  // seam where lid and box overlap between y 46 and 48.
  line(ink, 'M14 48h72', GOLD.line, 9);
  line(ink, 'M14 48h72M26 20v68M74 20v68', GOLD.base, 5);
  part(ink, roundBox(40, 38, 20, 24, 4), GOLD);
  line(ink, 'M50 48v6', GOLD.line, 5);
}

function peach(ink: Ink, tone: Tone): void {
  // A copy of the tone with a paler light; the tone that was passed in stays unchanged for other
  // painters.
  part(ink, 'M50 90C20 86 8 62 18 42c7-15 22-18 32-10c10-8 25-5 32 10c10 20-2 44-32 48z', {
    ...tone,
    light: '#fff3d6',
  });
  line(ink, 'M50 33c7 14 8 30 1 54', clear(tone.line, 0.45), 3);
  part(ink, 'M50 32C36 30 26 22 24 8c16 0 26 8 26 24z', JADE);
  part(ink, 'M50 32c2-14 12-20 28-19c-2 13-13 20-28 19z', JADE);
}

function talisman(ink: Ink, tone: Tone): void {
  ink.save();
  ink.translate(50, 50);
  ink.rotate(0.12);
  // The paper is yellow whatever the tone, which colours only the writing on it.
  part(ink, 'M-23 -42h46v78l-8 6l-7-5l-8 6l-8-6l-7 5l-8-6z', {
    ...GOLD,
    light: '#fff6cf',
    base: '#f3dc93',
    dark: '#d6ad55',
  });
  line(ink, 'M0 -32v10M-12 -22h24M-10 -12h20c0 8-20 6-20 14h20M0 2v10c-12 0-12 12 0 10c10-2 8-12 14-12', tone.dark, 4);
  part(ink, roundBox(-7, -46, 14, 9, 2), CINNABAR, 2);
  ink.restore();
}

function cauldron(ink: Ink, tone: Tone): void {
  line(ink, 'M40 20c-6-8 6-10 0-17M60 20c-6-8 6-10 0-17', clear(tone.light, 0.9), 4);
  part(ink, 'M24 74l-6 20h11l6-18zM76 74l6 20H71l-6-18z', GOLD);
  part(ink, 'M16 24h12v22H16zM72 24h12v22H72z', GOLD);
  part(ink, 'M12 40h76c2 26-12 44-38 44S10 66 12 40z', tone);
  // The rim spans y 34 to 46 and hides both the belly's upper edge at y 40 and the feet of the
  // handles at y 46.
  part(ink, roundBox(9, 34, 82, 12, 5), GOLD);
  line(ink, 'M30 58h10v8H30v6M70 58H60v8h10v6M46 62h8', clear(GOLD.light, 0.9), 3);
}

function pearl(ink: Ink, tone: Tone): void {
  part(ink, 'M12 68c10-8 66-8 76 0c2 14-14 24-38 24S10 82 12 68z', GOLD);
  // The halo goes over the stand but under the pearl, so its light also falls on the stand.
  fill(ink, disc(50, 42, 44), glow(ink, [50, 42, 44], clear(tone.light, 0.8), clear(tone.light, 0)));
  part(ink, disc(50, 42, 30), tone);
  line(ink, 'M32 50c8 8 14-8 22-1s10 3 14-4', clear('#ffffff', 0.7), 3.5);
  fill(ink, disc(40, 30, 7), clear('#ffffff', 0.9));
}

function crown(ink: Ink, tone: Tone): void {
  part(ink, 'M14 76C10 52 8 40 6 28l22 14L50 10l22 32l22-14c-2 12-4 24-8 48c-20 8-52 8-72 0z', GOLD);
  part(ink, 'M14 72c20 7 52 7 72 0v12c-20 8-52 8-72 0z', tone);
  part(ink, 'M50 36l11 14l-11 14l-11-14z', tone, 2.5);
  // These centres follow the three points of the crown's outline at x 6, 50 and 94; change them
  // together.
  for (const [x, y] of [
    [6, 28],
    [50, 11],
    [94, 28],
  ] as const)
    part(ink, disc(x, y, 5.5), PAPER, 2);
}

function belt(ink: Ink, tone: Tone): void {
  part(ink, 'M6 38c26 12 62 12 88 0v26c-26 12-62 12-88 0z', tone);
  line(ink, 'M8 45c26 11 58 11 84 0M8 58c26 11 58 11 84 0', clear(GOLD.light, 0.8), 2);
  part(ink, plaqueBox(32, 32, 36, 42, 7), GOLD);
  part(ink, disc(50, 53, 10), JADE, 2.5);
}

function lantern(ink: Ink, tone: Tone): void {
  fill(ink, disc(50, 46, 46), glow(ink, [50, 46, 46], clear(GOLD.light, 0.8), clear(GOLD.light, 0)));
  // Cord and tassels come first, so that body and caps cover their inner ends.
  line(ink, 'M50 14V3M50 82v14M43 84v9M57 84v9', GOLD.dark, 3.5);
  part(ink, 'M50 16c26 0 36 14 36 31S76 78 50 78S14 64 14 47s10-31 36-31z', tone);
  line(ink, 'M50 18v58M33 20c-9 16-9 38 0 54M67 20c9 16 9 38 0 54', clear(GOLD.light, 0.6), 2.5);
  part(ink, roundBox(34, 11, 32, 9, 3), GOLD, 2.5);
  part(ink, roundBox(34, 74, 32, 9, 3), GOLD, 2.5);
}

function letter(ink: Ink, tone: Tone): void {
  part(ink, roundBox(8, 22, 84, 58, 5), PAPER);
  line(ink, 'M10 25l40 32l40-32M10 78l28-29M90 78L62 49', clear(PAPER.line, 0.8), 3);
  // A seal in the paper's own tone would hardly show, so it turns red for PAPER.
  part(ink, disc(50, 54, 13), tone === PAPER ? CINNABAR : tone, 2.5);
  line(ink, 'M50 47L56 54L50 61L44 54z', clear('#ffffff', 0.85), 2.5);
}

function swords(ink: Ink, tone: Tone): void {
  sword(ink, tone);
  // Mirrors the field, x becoming 100 - x, so the second sword's tip lands near (10, 10) and the
  // blades cross. It lies on top of the first.
  ink.save();
  ink.translate(100, 0);
  ink.scale(-1, 1);
  sword(ink, tone);
  ink.restore();
}

function cloud(ink: Ink, tone: Tone): void {
  part(ink, 'M18 74C4 72 4 54 18 52c-2-16 16-24 26-14c6-14 30-12 32 6c16-2 20 20 6 26c-4 4-10 4-14 4z', tone);
  line(ink, 'M30 62c-4-8 8-12 10-4c1 5-6 5-6 1M56 58c-4-9 10-13 12-3c1 6-7 6-7 1', clear(tone.line, 0.6), 3);
}

/**
 * The order counts, because a number picks by position. Inserting, removing or moving an entry
 * changes what existing numbers show, and even one added at the end changes the remainder for
 * larger numbers.
 */
export const TREASURES = {
  pill,
  gourd,
  scroll,
  sword,
  robe,
  ring,
  crystal,
  herb,
  coin,
  ingot,
  banner,
  bell,
  fan,
  jadeDisc,
  hairpin,
  book,
  lotus,
  chest,
  peach,
  talisman,
  cauldron,
  pearl,
  crown,
  belt,
  lantern,
  letter,
  swords,
  cloud,
} as const satisfies Record<string, Treasure>;

const ALL: readonly Treasure[] = Object.values(TREASURES);

/** The same thing for the same number. */
export function treasureFor(number: number): Treasure {
  // Takes whole numbers from 0 up, since others would miss the list. With 28 entries, 30 gives 30
  // % 28 = 2 and so the scroll, the same as 2 itself.
  return ALL[number % ALL.length]!;
}
