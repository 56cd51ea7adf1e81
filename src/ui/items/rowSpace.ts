/**
 * The space between the equal cells of a row that scrolls sideways. When they are more than its width shows, half a cell
 * stands at its end and tells the player so.
 */
export function rowSpace(count: number, cell: number, space: number, width: number): number {
  const pitch = cell + space;
  if (count * pitch - space <= width) return space;
  const seen = Math.floor(width / pitch) + 0.5;
  return Math.floor(Math.max(width / seen >= cell ? width / seen : width / (seen - 1), cell) - cell);
}
