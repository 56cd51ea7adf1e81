/*
 * Paints two pictures made mostly of words: the game's name and a framed signboard. Both split
 * their `text` at line breaks, and a line that isn't there counts as empty. The name's large word
 * is first prepared on a canvas of its own and then laid down with its shadows, while the
 * signboard builds on the dialog frame and borrows the lacquered button.
 */
import { createCanvas } from '@napi-rs/canvas';
import { dice, fill, line, roundBox, shadowed, wash } from './brushes';
import { button } from './buttons';
import { CINNABAR, clear, GOLD, INK, PAPER } from './palette';
import { dialogFrame } from './plates';
import type { Painter } from './sketch';
import { write } from './words';

/** A word in large strokes of a half-dry brush: light shows through where the ink ran out. */
function brushWord(word: string, width: number, height: number, roll: () => number) {
  // The word needs its own canvas, because the streaks below erase whatever lies under them and
  // would cut holes into the background.
  const canvas = createCanvas(width, height);
  const ink = canvas.getContext('2d');
  ink.lineCap = 'round';
  write(ink, word, [width / 2, height / 2, width - 20], {
    hand: 'brush',
    size: height * 0.92,
    colours: ['#fffdf4', '#fff3cf', GOLD.light, GOLD.base],
    outline: '#fff6dc',
    outlineWidth: height * 0.016,
  });
  // From here on painting removes ink: the black's opacity, 0.2 to 0.8, is the share taken away. A
  // width of 600 gets 180 streaks.
  ink.globalCompositeOperation = 'destination-out';
  for (let i = 0; i < width * 0.3; i++) {
    const x = roll() * width;
    const y = roll() * height;
    const long = height * (0.04 + roll() * 0.16);
    const streak = `M${x} ${y}q${long * 0.5} ${-long * 0.06} ${long} ${-long * 0.22}`;
    line(ink, streak, clear('#000000', 0.2 + roll() * 0.6), 0.5 + roll() * 1.3);
  }
  return canvas;
}

/** The game's name: a word written with the brush, the name in letters below it, and a seal. */
export const brand: Painter = (ink, { text, width, height, seed }) => {
  const [word = '', name = ''] = text.split('\n');
  const tall = height * 0.78;
  const drawn = brushWord(word, width, Math.ceil(tall), dice(seed));
  // Drawn twice for two shadows: a dark one set lower, then a golden halo all round.
  shadowed(ink, [clear('#04121c', 0.95), tall * 0.09, tall * 0.02], () => ink.drawImage(drawn, 0, 0));
  shadowed(ink, [clear(GOLD.light, 0.4), tall * 0.07, 0], () => ink.drawImage(drawn, 0, 0));
  const foot = height * 0.89;
  const letters = { hand: 'print', size: height * 0.1, colours: ['#fff6dc', GOLD.base], outline: '#0a1c26' } as const;
  // En spaces between the letters spread the name out.
  const spaced = [...name.toUpperCase()].join('\u2002');
  write(ink, spaced, [width / 2, foot, width * 0.6], { ...letters, outlineWidth: 2 });
  for (const side of [-1, 1]) {
    const x = width / 2 + side * width * 0.4;
    const ends = [clear(GOLD.light, 0), GOLD.light, clear(GOLD.light, 0)];
    fill(
      ink,
      roundBox(x - width * 0.08, foot - 1, width * 0.16, 2),
      wash(ink, [x - width * 0.08, 0, x + width * 0.08, 0], ...ends),
    );
  }
  const size = height * 0.15;
  const [x, y] = [width * 0.91 - size / 2, tall * 0.66];
  fill(ink, roundBox(x, y, size, size, 5), wash(ink, [x, y, x, y + size], CINNABAR.base, CINNABAR.dark));
  // The seal repeats the last character of the word.
  write(ink, word.at(-1) ?? '', [x + size / 2, y + size / 2, size], {
    hand: 'brush',
    size: size * 0.78,
    colours: ['#fff3dc', '#ffe9c9'],
    outline: CINNABAR.dark,
    outlineWidth: 0,
  });
};

/** A board that stands alone on a page: a headline, what it is about, and what a click does. */
export const signboard: Painter = (ink, sketch) => {
  const { width, height, text } = sketch;
  const [headline = '', about = '', action = ''] = text.split('\n');
  dialogFrame(ink, sketch);
  const gold = { hand: 'brush', outline: GOLD.line, outlineWidth: 1.5, colours: ['#fff6dc', GOLD.light] } as const;
  write(ink, headline, [width / 2, 38, width - 80], { ...gold, size: 30 });
  const words = { hand: 'brush', colours: [INK.base, INK.dark], outline: PAPER.light, outlineWidth: 0 } as const;
  // Each full-width comma starts a new line and isn't painted itself.
  about.split('，').forEach((line, i) => {
    // Without an action the words move down from 0.34 to 0.5 of the height, since no button needs
    // the room.
    const y = height * (action ? 0.34 : 0.5) + i * 52;
    write(ink, line, [width / 2, y, width - 80], { ...words, size: 34 });
  });
  if (!action) return;
  // The button paints from its own corner, so the origin moves to where a width of 260 is centred.
  ink.translate(width / 2 - 130, height * 0.7);
  button(CINNABAR)(ink, { ...sketch, width: 260, height: 84, text: action });
};
