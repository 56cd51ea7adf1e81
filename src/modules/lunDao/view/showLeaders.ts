/** Fills a podium with the first three of a tournament's ranking. */
export function showLeaders(seats: readonly Seat[], rows: readonly LunDaoRankVO[], valueOf: (score: number) => string): void {
  for (const seat of seats) {
    const row = rows.find(({ rank }) => rank === seat.place);
    const { name = '', userId, logo, petId, stage, score = 0, serverName } = row ?? {};
    seat.show(row && { name, userId, logo, petId, stage, value: `${valueOf(score)}\n${serverName}` });
  }
}
