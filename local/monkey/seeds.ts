/** "7" is one seed, "1-50" are fifty, "7,20-22" four. */
export function seedsOf(seeds: string): number[] {
  return seeds.split(',').flatMap(range => {
    const [first, last = first] = range.split('-').map(Number) as [number, number?];
    return Array.from({ length: last - first + 1 }, (_, index) => first + index);
  });
}
