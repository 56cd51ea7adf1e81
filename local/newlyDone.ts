import type { Player } from '#local/Player';
import type { TaskState } from '#local/TaskList';
import { openings } from './standing';

/**
 * The tasks that have been finished since the last call for this topic, for a feature's `refresh`. What was done before
 * the login is no news, and nothing is while the feature's function is closed.
 */
export function newlyDone<Row extends { id: number; state: TaskState }>(
  player: Player,
  topic: string,
  tasks: readonly Row[],
  functionId: number,
): Row[] {
  const isFirst = player.news(`${topic}Begun`, { begun: true }).length > 0;
  const changed = new Map(player.news(topic, Object.fromEntries(tasks.map(({ id, state }) => [id, state]))));
  const done = tasks.filter(({ id }) => changed.get(`${id}`) === 'done');
  return !isFirst && done.length && openings(player)[functionId] ? done : [];
}
