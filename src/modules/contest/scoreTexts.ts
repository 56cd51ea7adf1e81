import { ClientConst } from '#tables/ClientConst';

export const signed = (change: number) => (change < 0 ? `${change}` : `+${change}`);

export function colorOfChange(change: number, onDark = false): string {
  if (change < 0) return ClientConst.RED;
  return onDark ? ClientConst.LIGHT_GREEN : ClientConst.GREEN;
}
