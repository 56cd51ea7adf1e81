/*
 * Describes the pictures and the one moving effect of the stone's windows. Most entries just name
 * a kind, shape or material; the quality bands and the choice field bring their own painters,
 * which work from the width and height they are given. Everything is gathered in stoneArt, which
 * the feature spreads into itself.
 */
import { fill, line, roundBox, stroke, wash } from '#local/art/brushes';
import type { Effect } from '#local/art/effects';
import { spark } from '#local/art/effects';
import { clear, GOLD, INK, qualityTone } from '#local/art/palette';
import type { Artwork, FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';

/** A dark band into which the colour of a quality flows from the right. */
const qualityBand =
  (quality: number): Painter =>
  (ink, { width, height }) => {
    const tone = qualityTone(quality);
    // The inset of 1 leaves room for the outline, whose 1.5 width reaches 0.75 beyond the path.
    const band = roundBox(1, 1, width - 2, height - 2, 8);
    // The dark ground has to come first, because the wash over it starts at 0 on the left and
    // would leave that side empty.
    fill(ink, band, INK.line);
    fill(ink, band, wash(ink, [0, 0, width, 0], clear(tone.dark, 0), clear(tone.dark, 0.35), clear(tone.dark, 0.9)));
    stroke(ink, band, clear(tone.base, 0.9), 1.5);
  };

/** A field to choose from, on which the colours of all qualities can be read. */
const darkField: Painter = (ink, { width, height, state }) => {
  // The arrow is placed from the right edge by the height, so it keeps its distance on wider
  // fields: at 100 by 40 its centre is at 78, 21.
  const [x, y] = [width - height * 0.55, height / 2 + 1];
  const field = roundBox(1, 1, width - 2, height - 2, 6);
  fill(ink, field, INK.line);
  stroke(ink, field, GOLD.dark, 2);
  line(ink, `M${x - 6} ${y - 4}L${x} ${y + 4}L${x + 6} ${y - 4}`, state ? GOLD.light : GOLD.base, 3.5);
};

/** A light that runs along a row. */
const sweep: Effect = (ink, { width, height, time }) => {
  // The light's centre follows the time across the full width: on a row of 600, time 0.25 puts it
  // at 150, with the glow reaching from 30 to 270.
  const x = time * width;
  const light = wash(ink, [x - 120, 0, x + 120, 0], clear(GOLD.light, 0), clear(GOLD.light, 0.8), clear(GOLD.light, 0));
  fill(ink, roundBox(0, 0, width, height, 8), light);
  spark(ink, x, height / 2, height / 2, GOLD.light);
};

/**
 * Nine bands for the qualities 1 to 9, where index 0 gives img_q1. They share the 600 by 38 of the
 * movie below, so the running light covers a band exactly; change both sizes together.
 */
const bands = Array.from({ length: 9 }, (_, index): FrameRequest => {
  return { name: `godStone/img_q${index + 1}.png`, width: 600, height: 38, paint: qualityBand(index + 1) };
});

const orb = (id: number, shape: string, material: FrameRequest['material']): FrameRequest => {
  return { name: `common/${id}.png`, kind: 'icon', shape, material, width: 40, height: 40 };
};

export const stoneArt: Artwork = {
  pictures: [
    { name: 'godStone/img_auto.png', kind: 'title', text: '自动挑战' },
    { name: 'godStone/img_title.png', kind: 'title', text: '藏兵阁' },
    { name: 'godStone/img_jiasu.png', kind: 'title', text: '加 速', height: 44 },
    { name: 'godStone/img_hall.png', kind: 'backdrop', place: 'stars', time: 'night' },
    { name: 'godStone/img_pavilion.png', kind: 'icon', shape: 'pagoda', material: 'gold' },
    { name: 'godStone/img_hourglass.png', kind: 'icon', shape: 'hourglass', material: 'gold' },
    { name: 'godStone/img_plate.png', kind: 'dark' },
    { name: 'godStone/btn_assist.png', kind: 'emblem', shape: 'shaking-hands', material: 'jade', text: '协助' },
    { name: 'godStone/combo_dark.png', kind: 'combo', paint: darkField },
    ...bands,
    orb(3, 'pearl', 'jade'),
    orb(6, 'drop', 'blood'),
    orb(7, 'crystal-shine', 'frost'),
  ],
  movies: { 'res/animation/godStoneUpEff.json': () => ({ effect: sweep, size: [600, 38] }) },
};
