import type { LunDaoRankVO } from '#proto';
import type { Seat } from '#ui/players/Seat';

/** Fills a podium with the first three of a tournament's ranking. */
export function showLeaders(
  seats: readonly Seat[],
  rows: readonly LunDaoRankVO[],
  scoreText: (score: number) => string,
): void {
  for (const seat of seats) {
    const row = rows.find(({ rank }) => rank === seat.place);
    const { name = '', userId, logo, petId, stage, score = 0, serverName } = row ?? {};
    seat.show(row && { name, userId, logo, petId, stage, value: `${scoreText(score)}\n${serverName}` });
  }
}
