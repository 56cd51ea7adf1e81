/** For a `fontImage` whose strip has square cells, because some of its characters are wide: digits stand closer. */
export function drawnDigits(skin: string, chars: string, height: number) {
  const overlap = (share: number) => -Math.round(share * height);
  return { skin, chars, height, gap: overlap(0.18), numGap: overlap(0.46), pointGap: overlap(0.74) };
}
