const HALF_AT_END = /[\ud800-\udbff]$/;

/** As much of a text as a limit leaves. Emoji and rare characters count as two, and are not cut in half. */
export const cutText = (text: string, most: number): string =>
  text.length > most ? text.slice(0, most).replace(HALF_AT_END, '') : text;
