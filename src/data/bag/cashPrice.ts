import { GameParams } from '#launch/GameParams';

/** What the player pays for something that a table lists at `rmb`, to the cent. Requests carry `rmb` itself. */
export function cashPrice(rmb: number): number {
  return Math.round(Number((rmb * GameParams.discount * 100).toPrecision(12))) / 100;
}

/** The same as it stands on a button: "¥0.6". */
export function cashText(rmb: number): string {
  return `¥${cashPrice(rmb)}`;
}
