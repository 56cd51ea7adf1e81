/*
 * Lists the chat's pictures as frame requests: emoticons, speech bubbles, offer cards, message
 * emblems and a few backgrounds. Small tables hold what differs between pictures of one sort and
 * are mapped into `pictures` when the module loads. The cloth pictures reuse `bubble` and
 * `bubbleLook`, so a change of size or shape here reaches their charmed bubbles too.
 */
import { Path2D } from '@napi-rs/canvas';
import { fill, roundBox, seedOf, shadowed, stroke, wash } from '#local/art/brushes';
import { face } from '#local/art/effects';
import { KINDS } from '#local/art/kinds';
import type { Material } from '#local/art/materials';
import { clear, GOLD, INK, JADE, mix, PAPER, type Tone } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { write } from '#local/art/words';
import { inkFade } from '#local/samples/plates';
import { SmallMessageType } from '#proto';

/** It runs out to both sides, where windows have their buttons. */
const newsBand = inkFade([0, 0.35, 0.8, 0.8, 0.8, 0.35, 0], 'across');

/** Its tail points left, and stands in the corner that is never stretched. */
export function bubble(tone: Tone): Painter {
  // The body follows the picture's size while the tail's points are fixed. At 147 by 83 the body
  // is 83 wide and 53 high from (32, 16), and the tail runs from x 42 inside it out to x 19.
  return (ink, { width, height }) => {
    const body = roundBox(32, 16, width - 64, height - 30, 12);
    const tail = new Path2D('M42 17L19 19L34 30Z');
    const paper = mix(tone.light, '#ffffff', 0.8);
    shadowed(ink, [clear(INK.line, 0.25), 3, 1], () => fill(ink, body, paper));
    // Both outlines come before both fills, so the fills hide the strokes where tail and body
    // meet. Finishing one path before the other would leave the tail's edge drawn across the body.
    for (const path of [body, tail]) stroke(ink, path, tone.base, 3);
    for (const path of [body, tail]) fill(ink, path, paper);
  };
}

/** An emblem over the offer's name, and room for the words beside them. */
const card: Painter = (ink, sketch) => {
  const { width, height, text } = sketch;
  const plate = roundBox(1.5, 1.5, width - 3, height - 3, 10);
  fill(ink, plate, wash(ink, [0, 0, width, 0], GOLD.base, GOLD.light, PAPER.light, PAPER.light));
  stroke(ink, plate, GOLD.dark, 2);
  write(ink, text, [60, 104, 104], {
    hand: 'brush',
    size: 23,
    colours: ['#fff', GOLD.light],
    outline: GOLD.line,
    outlineWidth: 4,
  });
  // Moves the origin, so it must follow everything placed from the card's own corner. The emblem
  // then spans 18 to 102 across, and the text is emptied because it has been written already.
  ink.translate(18, 6);
  KINDS.icon.paint(ink, { ...sketch, text: '', width: 84, height: 84 });
};

/**
 * One row can serve several types: [2, 7] yields card2.png and card7.png with the same look.
 */
const CARDS: readonly [types: number[], text: string, shape: string, material: Material][] = [
  [[2, 7], '月卡', 'moon', 'frost'],
  [[3, 8], '龙腾卡', 'jewel-crown', 'gold'],
  [[4], '天赋卡', 'meditation', 'jade'],
  [[5], '潜龙礼包', 'dragon-head', 'flame'],
  [[6], '首充', 'present', 'cinnabar'],
];

/** The first picture of each animation. */
const emoticons = Array.from({ length: 26 }, (_, index): FrameRequest => {
  const name = `smile/eip${`${index}`.padStart(2, '0')}`;
  const moment = { time: 0, tone: GOLD, text: '', seed: seedOf(`res/${name}`) };
  return {
    name: `${name}.png`,
    kind: 'black',
    width: 44,
    height: 44,
    // The fixed moment is spread last, so it wins over whatever the sketch holds for time, tone,
    // text or seed.
    paint: (ink, size) => face(ink, { ...size, ...moment }),
  };
});

const SMALL_MESSAGES: readonly [kind: number, shape: string, material: Material][] = [
  [SmallMessageType.SMALL_MAIL, 'letter', 'cinnabar'],
  [SmallMessageType.SMALL_TREASURE_MAP, 'treasure-map', 'amber'],
  [SmallMessageType.STEAL_EGGS, 'nest-eggs', 'jade'],
  [SmallMessageType.RED_PACKET, 'present', 'cinnabar'],
];

export const bubbleLook = { kind: 'black', width: 147, height: 83, grid: '31,67,39,65' } as const;

export const pictures: readonly FrameRequest[] = [
  ...emoticons,
  { ...bubbleLook, name: 'res/head/1120000.png', paint: bubble(JADE) },
  { ...bubbleLook, name: 'common/img_chatleftbg2.png', paint: bubble(GOLD) },
  ...CARDS.flatMap(([types, text, shape, material]) =>
    types.map(
      (type): FrameRequest => ({
        name: `res/head/card${type}.png`,
        kind: 'black',
        width: 420,
        height: 126,
        text,
        shape,
        material,
        paint: card,
      }),
    ),
  ),
  { name: 'res/ui/mainUI/bgBroadcast.png', kind: 'dark', width: 720, height: 40, grid: '0,230,0,230', paint: newsBand },
  { name: 'wineParty/bgNotify.png', kind: 'head', width: 420, height: 60 },
  { name: 'res/icon/smallMessage/numBg.png', kind: 'white', width: 22, height: 22 },
  ...SMALL_MESSAGES.map(
    ([kind, shape, material]): FrameRequest => ({
      name: `res/icon/smallMessage/${kind}.png`,
      kind: 'emblem',
      shape,
      material,
    }),
  ),
];
