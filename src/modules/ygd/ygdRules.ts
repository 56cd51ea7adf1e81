import { catalogText } from '#core/globals';
import type { YinGuoDianPackVO } from '#proto';

export const isFreePack = ({ type }: YinGuoDianPackVO): boolean => type === 1;

/** Those that are left before those that are used up; among both the free ones first. */
export function packsInOrder(packs: readonly YinGuoDianPackVO[]): YinGuoDianPackVO[] {
  const place = (pack: YinGuoDianPackVO) => (pack.num < pack.quota ? 0 : 2) + (isFreePack(pack) ? 0 : 1);
  return [...packs].sort((a, b) => place(a) - place(b));
}

/** The two largest units of a time. */
export function roughTime(seconds: number): string {
  const [days, hours, minutes] = [seconds / 86_400, (seconds % 86_400) / 3600, (seconds % 3600) / 60].map(Math.floor);
  if (days) return `${days}天${hours}小时`;
  if (hours) return `${hours}小时${minutes}分`;
  return minutes ? catalogText(3101, minutes, seconds % 60) : catalogText(2226, seconds);
}
