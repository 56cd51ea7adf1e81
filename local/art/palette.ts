/** Four steps of one colour, from the lit side to the outline. */
export interface Tone {
  light: string;
  base: string;
  dark: string;
  line: string;
}

export const INK: Tone = { light: '#5f7a80', base: '#33494f', dark: '#1f3037', line: '#111d22' };
/**
 * Compared by identity where a man's hair band is drawn, so a spread copy of this tone would not
 * be recognised there.
 */
export const PAPER: Tone = { light: '#fdf9ee', base: '#f4ebd5', dark: '#e0d0ab', line: '#a98f5f' };
export const JADE: Tone = { light: '#6fc2a8', base: '#2f8873', dark: '#195447', line: '#0c3029' };
export const GOLD: Tone = { light: '#fff1bf', base: '#e2b75f', dark: '#a36f28', line: '#5a3a12' };
export const AMBER: Tone = { light: '#f3bd6d', base: '#c8802f', dark: '#82481a', line: '#45230a' };
export const CINNABAR: Tone = { light: '#f29a78', base: '#c94a36', dark: '#84261f', line: '#4a110f' };
export const INDIGO: Tone = { light: '#8db4c9', base: '#44708c', dark: '#26455d', line: '#142838' };
export const SILVER: Tone = { light: '#ffffff', base: '#c9d3d4', dark: '#7f8f94', line: '#3f4d52' };
export const WOOD: Tone = { light: '#c99a6a', base: '#8f5f38', dark: '#57361d', line: '#2f1b0d' };
export const SKIN: Tone = { light: '#fff0e2', base: '#fbdcc4', dark: '#e6ae8f', line: '#7a4632' };
export const CLOUD: Tone = { light: '#ffffff', base: '#eef3ee', dark: '#c3d2cd', line: '#7e9792' };
/**
 * Unlike the tones above, its line is lighter than its base, which gives a pale rim.
 */
export const RED_POINT: Tone = { light: '#ffb59c', base: '#ee3a26', dark: '#a9150e', line: '#fff2dc' };

/** Item qualities from 0, in the colours of their names; the steps above 9 return from red on. */
const QUALITIES: readonly Tone[] = [
  { light: '#e9e6da', base: '#b9b8ab', dark: '#7d8079', line: '#494c48' },
  { light: '#eef1e6', base: '#b4bdae', dark: '#76826f', line: '#434c3e' },
  { light: '#cdeeb8', base: '#6fb45c', dark: '#3a7536', line: '#1e431e' },
  { light: '#bfe2f7', base: '#559fd0', dark: '#2a628f', line: '#153651' },
  { light: '#e4c9f6', base: '#a06ccb', dark: '#643a8c', line: '#371c50' },
  { light: '#ffe0a6', base: '#ea9a3c', dark: '#a35a17', line: '#5a2d08' },
  { light: '#ffc5b3', base: '#dc5542', dark: '#962820', line: '#530f0d' },
  { light: '#fff3b8', base: '#eac443', dark: '#a97c17', line: '#5f4108' },
  { light: '#c4f7ef', base: '#3fb9ad', dark: '#1a736e', line: '#0b403e' },
  { light: '#ffd0e2', base: '#e0659b', dark: '#96305f', line: '#541534' },
];

export function qualityTone(quality: number): Tone {
  // Qualities 0 to 9 are direct indexes; from 10 on they cycle through the last four entries, so
  // 10 gives 6, 13 gives 9 and 14 gives 6 again. The quality must be a whole number from 0 up.
  return QUALITIES[quality < QUALITIES.length ? quality : 6 + ((quality - 10) % 4)]!;
}

type Colour = [red: number, green: number, blue: number];

function read(hex: string): Colour {
  // Expects # and six digits, read as one 24-bit number. '#c94a36' splits into 201, 74 and 54.
  const value = Number.parseInt(hex.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/**
 * Moves each channel from the first colour towards the second: part 0 gives the first, 1 the
 * second. Black to white at 0.45 is 114.75 a channel, rounded to 115, so '#737373'. Keep part
 * within 0 and 1, or a channel can leave its two digits.
 */
export function mix(from: string, to: string, part: number): string {
  const a = read(from);
  const b = read(to);
  return `#${a
    .map((value, i) =>
      Math.round(value + (b[i]! - value) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

/** What lies on the far side of a body is in its shade. */
export const shaded = (tone: Tone): Tone => ({ ...tone, light: tone.base, base: mix(tone.base, tone.dark, 0.45) });

/**
 * Turns a hex colour into a CSS one with opacity: '#f08b78' at 0.5 becomes
 * 'rgba(240,139,120,0.5)'. The result is no longer hex, so it cannot go back into mix.
 */
export function clear(hex: string, alpha: number): string {
  return `rgba(${read(hex).join(',')},${alpha})`;
}

/**
 * Takes the hue in degrees and the other two from 0 to 1, and returns hex that the other helpers
 * can read.
 */
function hsl(hue: number, saturation: number, lightness: number): string {
  // The furthest a channel may lie from the lightness. It shrinks towards black and white, which
  // keeps channels within 0 and 1.
  const spread = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const step = (offset + hue / 30) % 12;
    const value = lightness - spread * Math.max(-1, Math.min(step - 3, 9 - step, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0');
  };
  // The offsets select red, green and blue in turn. Hue 0 at full saturation and lightness 0.5
  // gives 1, 0 and 0, so '#ff0000'.
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}

/** A tone of any hue (in degrees), as muted as the rest of the game. */
export function toneOf(hue: number, saturation = 0.5, lightness = 0.5): Tone {
  // With the defaults the lightness runs 0.8, 0.5, 0.29 and 0.15 from light to line. The cap of
  // 0.93 keeps the lit step of a pale tone short of white.
  return {
    light: hsl(hue, saturation + 0.1, Math.min(0.93, lightness + 0.3)),
    base: hsl(hue, saturation, lightness),
    dark: hsl(hue, saturation, lightness * 0.58),
    line: hsl(hue, saturation * 0.9, lightness * 0.3),
  };
}
