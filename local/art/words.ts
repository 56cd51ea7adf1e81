/*
 * Letters the pictures: window titles, tabs, seals, ribbons, fighting words and bitmap-font
 * strips. Except for `caption`, which is a painter itself, the exported makers take a tone and
 * return a painter that reads text and size from its sketch. They all end in `write`, which
 * shrinks a text to its room, strokes an outline and fills the letters over it. Titles and
 * captions without words get a drawn flourish instead.
 */
import { disc, fill, line, plaqueBox, roundBox, shadowed, stroke, wash } from './brushes';
import { fontFor, type Hand } from './fonts';
import { clear, GOLD, INK, PAPER, SILVER, type Tone } from './palette';
import type { Ink, Painter } from './sketch';

export interface Lettering {
  hand: Hand;
  size: number;
  /** From the top of the letters to their foot. */
  colours: readonly string[];
  outline: string;
  /**
   * The rim that stays visible around the letters. Zero leaves out the outline and the shadow with
   * it, since only the outline casts one.
   */
  outlineWidth: number;
  shadow?: string;
}

/** Writes centred on a point; text wider than `room` is set smaller. */
export function write(ink: Ink, text: string, [x, y, room]: [number, number, number], look: Lettering): void {
  if (!text) return;
  // Measuring uses the font that is set, so the wanted size has to be set first.
  ink.font = fontFor(look.hand, look.size, text);
  const width = ink.measureText(text).width;
  // Width grows in step with size: a text 200 wide at size 40 in a room of 150 is set at 30.
  const size = width > room ? (look.size * room) / width : look.size;
  ink.save();
  ink.font = fontFor(look.hand, size, text);
  ink.textAlign = 'center';
  ink.textBaseline = 'alphabetic';
  ink.lineJoin = 'round';
  // The baseline lies below the point by 0.36 of the size, which brings the letters' middle to
  // about y. At size 50 that is 18.
  const foot = y + size * 0.36;
  if (look.outlineWidth) {
    ink.shadowColor = look.shadow ?? 'transparent';
    ink.shadowBlur = look.shadow ? size * 0.18 : 0;
    ink.strokeStyle = look.outline;
    // Half of a stroke falls inside the letters, where the fill covers it, so the width is
    // doubled.
    ink.lineWidth = look.outlineWidth * 2;
    ink.strokeText(text, x, foot);
    // Without this the fill would cast a second shadow, onto the outline.
    ink.shadowColor = 'transparent';
  }
  ink.fillStyle = wash(ink, [0, foot - size * 0.85, 0, foot + size * 0.1], ...look.colours) as string;
  ink.fillText(text, x, foot);
  ink.restore();
}

/** One character under the other. */
function writeDown(ink: Ink, text: string, [width, height]: [number, number], look: Lettering): void {
  const step = height / text.length;
  [...text].forEach((char, i) => {
    // Four characters in a height of 200 get 50 each, with middles at 25, 75, 125 and 175 and a
    // size of at most 47.5, so neighbours keep apart.
    write(ink, char, [width / 2, step * (i + 0.5), width], { ...look, size: Math.min(look.size, step * 0.95) });
  });
}

/** Two curls of cloud, for a title that has no words. */
function flourish(ink: Ink, width: number, height: number, tone: Tone): void {
  // The curls rise 16 above the line and sink 10 below it.
  const y = height / 2 + 3;
  // How far a curl reaches from the middle: 64 for a height of 40, but never closer than 6 to the
  // side.
  const reach = Math.min(width / 2 - 6, height * 1.6);
  for (const side of [-1, 1]) {
    ink.save();
    ink.translate(width / 2, y);
    // The factor -1 mirrors the right curl to the left.
    ink.scale(side, 1);
    for (const [colour, thick] of [
      [tone.line, 5],
      [tone.base, 2.5],
    ] as const) {
      line(ink, `M10 0H${reach - 14}c12 0 14-12 4-13c-8 0-9 10-1 10M${reach * 0.4} 0c4 9 14 9 17 2`, colour, thick);
    }
    ink.restore();
  }
  shadowed(ink, [clear(tone.line, 0.6), 3, 1], () => fill(ink, disc(width / 2, y, 5), tone.light));
}

/** Words for a window's head or a picture's caption. */
export function title(tone: Tone, hasShadow = true): Painter {
  return (ink, { text, width, height }) => {
    if (!text) return flourish(ink, width, height, tone);
    // A picture of 40 by 60 counts as upright, as 60 is more than 52; its letters then take their
    // size from the width, here 32.
    const upright = height > width * 1.3;
    const look: Lettering = {
      hand: 'brush',
      size: (upright ? width : height) * 0.8,
      colours: [tone.light, tone.light, tone.base],
      outline: tone.line,
      outlineWidth: Math.max(2, Math.min(width, height) * 0.06),
      shadow: hasShadow ? clear('#000000', 0.45) : undefined,
    };
    if (upright) writeDown(ink, text, [width, height], look);
    else write(ink, text, [width / 2, height / 2, width - 8], look);
  };
}

/** The words on a tab or button: bright when it is chosen, quiet when not. */
export const caption: Painter = (ink, { text, width, height, state, states }) => {
  // A picture with a single state has no quiet form and counts as chosen; otherwise state 0 is the
  // quiet one.
  const chosen = states === 1 || state > 0;
  if (!text) return flourish(ink, width, height, chosen ? GOLD : SILVER);
  write(ink, text, [width / 2, height / 2, width - 4], {
    hand: 'brush',
    size: height * 0.78,
    colours: chosen ? ['#ffffff', GOLD.light] : ['#e9f0ee', '#c6d4d2'],
    outline: chosen ? GOLD.line : INK.dark,
    outlineWidth: 2,
  });
};

/** A seal pressed slantwise: claimed, sold out, reached. */
export function seal(tone: Tone): Painter {
  return (ink, { text, width, height }) => {
    // Both limits keep the tilted frame inside the picture. At 100 by 40 it is about 65 by 21,
    // which turned by 0.2 takes up about 68 by 33.
    const long = Math.min(width, height * 1.9) * 0.86;
    const short = Math.min(height * 0.52, long * 0.46);
    ink.save();
    ink.translate(width / 2, height / 2);
    ink.rotate(-0.2);
    ink.globalAlpha = 0.92;
    fill(ink, roundBox(-long / 2, -short / 2, long, short, 6), clear(tone.light, 0.22));
    stroke(ink, roundBox(-long / 2, -short / 2, long, short, 6), tone.base, 3);
    stroke(ink, roundBox(-long / 2 + 5, -short / 2 + 5, long - 10, short - 10, 3), tone.base, 1.2);
    // Tilt and opacity carry over to the letters, since `write` only adds to the current state. An
    // empty text gets a character of its own, so the frame is not left bare.
    write(ink, text || '印', [0, 0, long - 18], {
      hand: 'brush',
      size: short * 0.66,
      colours: [tone.base, tone.dark],
      outline: PAPER.light,
      outlineWidth: 1,
    });
    ink.restore();
  };
}

/** A small flag of silk with a word on it. */
export function ribbon(tone: Tone): Painter {
  return (ink, { text, width, height }) => {
    const path = plaqueBox(1, 1, width - 2, height - 3, Math.min(5, height / 5));
    shadowed(ink, [clear('#000000', 0.35), 3, 1], () => fill(ink, path, tone.dark));
    fill(ink, path, wash(ink, [0, 0, 0, height], tone.light, tone.base, tone.base, tone.dark));
    stroke(ink, path, clear(GOLD.light, 0.9), 1.2);
    // An empty text leaves the flag blank, as `write` then returns at once.
    write(ink, text, [width / 2, height / 2 - 0.5, width - 8], {
      hand: 'print',
      size: height * 0.58,
      colours: ['#ffffff', '#fff6dc'],
      outline: tone.line,
      outlineWidth: 1.2,
    });
  };
}

/** Words that rise from a fighter: a hit, a dodge, a heal. */
export function shout(tone: Tone): Painter {
  return (ink, { text, width, height }) =>
    write(ink, text, [width / 2, height / 2, width - 6], {
      hand: 'brush',
      size: height * 0.78,
      colours: ['#ffffff', tone.light, tone.base],
      outline: tone.line,
      outlineWidth: Math.max(2, height * 0.07),
      shadow: clear(tone.dark, 0.9),
    });
}

/** A bitmap-font strip: one equal cell for each character. */
export function digits(tone: Tone): Painter {
  return (ink, { chars, width, height }) => {
    // Ten characters in a width of 300 get 30 each, and the first is centred at 15.
    const cell = width / chars.length;
    const size = height * 0.86;
    const outline = Math.max(1, size * 0.07);
    [...chars].forEach((char, i) => {
      // From this code point on come the East Asian scripts, whose characters are about as wide as
      // high.
      const wide = char >= '\u2e80';
      ink.save();
      ink.translate((i + 0.5) * cell, height / 2);
      if (wide) ink.scale(0.84, 0.94);
      // The room is measured before the squeeze: a cell of 42 allows 50, which 0.84 brings back to
      // 42. Narrow characters get at least 0.6 of the size, so a slim cell does not shrink them.
      write(ink, char, [0, 0, wide ? cell / 0.84 : Math.max(cell, size * 0.6)], {
        hand: 'print',
        size,
        colours: [tone.light, tone.light, tone.base],
        outline: tone.line,
        outlineWidth: outline,
      });
      ink.restore();
    });
  };
}
