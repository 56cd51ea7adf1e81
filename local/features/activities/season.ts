import type { RedKey, Situation } from '#local/Feature';
import type { Player } from '#local/Player';

const DAYS_LEFT = 3;

const seasonOf = (player: Player) => player.store.part('activitySeason', () => ({ isOver: false }));

/** When the activities end, in the clock's seconds. They never do by themselves. */
export const endOf = (player: Player) =>
  seasonOf(player).isOver ? player.clock.seconds - 1 : Math.floor(player.clock.endOfDay(DAYS_LEFT) / 1000);

export const secondsLeft = (player: Player) => Math.max(0, endOf(player) - player.clock.seconds);

/** The same in words. */
export function periodOf(player: Player): string {
  const day = new Date(endOf(player) * 1000 - 1);
  return secondsLeft(player) ? `活动时间：即日起至${day.getMonth() + 1}月${day.getDate()}日24时` : '活动已结束';
}

export function mustRun(player: Player): void {
  if (!secondsLeft(player)) player.refuse('活动已结束');
}

/** Red points that go out when the activities end. */
export const whileRunning = (lit: (player: Player) => readonly (RedKey | false)[]) => (player: Player) =>
  secondsLeft(player) ? lit(player) : [];

export const activitiesEnded: Situation = {
  about: 'All activities of the season are over',
  window: 18,
  arrange: player => void (seasonOf(player).isOver = true),
};
