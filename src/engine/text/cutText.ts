/** As much of a text as a limit leaves. Emoji and rare characters count as two, and are not cut in half. */
export const cutText = (text: string, most: number): string => text.slice(0, most).replace(/[\ud800-\udbff]$/, '');
