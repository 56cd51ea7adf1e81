/** What a scrambled text begins with; a digit for its widest run and a character without meaning follow. */
const MARK = '|pjdh';
const HEAD_LENGTH = MARK.length + 2;
const FIRST_WIDEST = 32;
const LEVEL = 1;

/** The widths of the runs that are taken in turn from the two halves of a text of even length. */
function runWidths(length: number, level: number): number[] {
  const widest = FIRST_WIDEST * 2 ** level;
  const widths: number[] = [];
  let rest = length;
  for (let width = 1; 2 * width < rest; width = width < widest ? width + 1 : FIRST_WIDEST) {
    widths.push(width);
    rest -= 2 * width;
  }
  return [...widths, rest / 2];
}

/** Makes a text unreadable at a glance. It keeps no secret. */
export function scramble(text: string): string {
  const half = Math.floor(text.length / 2);
  const runs: string[] = [];
  let at = 0;
  for (const width of runWidths(half * 2, LEVEL)) {
    runs.push(text.slice(at, at + width), text.slice(half + at, half + at + width));
    at += width;
  }
  return `${MARK}${LEVEL}0${runs.join('')}${text.slice(half * 2)}`;
}

/** The readable form of a scrambled text. Any other text is returned as it is. */
export function unscramble(text: string): string {
  const level = text.startsWith(MARK) ? text.charCodeAt(MARK.length) - 48 : -1;
  if (!(level >= 0 && level <= 9)) return text;
  const mixedLength = (text.length - HEAD_LENGTH) & ~1;
  const front: string[] = [];
  const back: string[] = [];
  let at = HEAD_LENGTH;
  for (const width of runWidths(mixedLength, level)) {
    front.push(text.slice(at, at + width));
    back.push(text.slice(at + width, at + 2 * width));
    at += 2 * width;
  }
  return front.join('') + back.join('') + text.slice(at);
}
