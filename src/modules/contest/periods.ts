export const DAY_SECONDS = 86_400;

/** The whole seconds until the day ends, or with `ofWeek` the coming Sunday, in the device's time zone. */
export function secondsToMidnight(now: Date, ofWeek = false): number {
  const daysLeft = ofWeek ? (7 - now.getDay()) % 7 : 0;
  const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1 + daysLeft);
  return Math.floor((midnight.getTime() - now.getTime()) / 1000);
}
