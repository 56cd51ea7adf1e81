import { MissionStatus, type MissionType } from '#proto';
import type { Deed } from './Deeds';
import { type Given, type Goods, listOf } from './goods';
import type { Player } from './Player';

export interface Task {
  readonly id: number;
  /** What counts towards it: a deed, or any figure, such as the role's level. */
  readonly counts: Deed | ((player: Player) => number);
  readonly need: number;
  readonly reward: Goods;
  /** How a grown role finds it on its first day, so that a window shows every state. Default: open. */
  readonly atFirst?: TaskState;
}

export type TaskState = 'open' | 'done' | 'claimed';

export const MISSION_STATUS = {
  open: MissionStatus.ACCEPT,
  done: MissionStatus.COMPLETE,
  claimed: MissionStatus.DELIVERY,
};

/** A task of `TaskList.of` as messages hold it. */
export function missionVO(task: Task & { progress: number; state: TaskState }, type?: MissionType) {
  const { id, state, progress, need, reward } = task;
  return { missionId: id, type, status: MISSION_STATUS[state], num: progress, maxNum: need, rewards: listOf(reward) };
}

/** Tasks whose rewards are claimed once, or once a day. */
export class TaskList<Row extends Task = Task> {
  /** The name is that of its part of the store. */
  constructor(
    private readonly name: string,
    private readonly rows: readonly Row[],
    private readonly options: { daily?: boolean } = {},
  ) {}

  /** Every task with how far the role has come. Progress never exceeds the need. */
  of(player: Player): (Row & { progress: number; state: TaskState })[] {
    const settled = this.#settled(player);
    return this.rows.map(task => {
      const progress = settled.has(task.id) ? task.need : Math.min(this.#count(player, task), task.need);
      return { ...task, progress, state: settled.get(task.id) ?? (progress < task.need ? 'open' : 'done') };
    });
  }

  isClaimed(player: Player, id: number): boolean {
    return this.#settled(player).get(id) === 'claimed';
  }

  /** For red points. */
  canClaim(player: Player): boolean {
    return this.of(player).some(({ state }) => state === 'done');
  }

  /** Grants a task's reward and returns it, or refuses. */
  claim(player: Player, id: number): Given[] {
    const task = this.of(player).find(one => one.id === id) ?? player.refuse('任务不存在');
    if (task.state !== 'done') player.refuse(task.state === 'open' ? '任务尚未完成' : '奖励已领取');
    this.#settled(player).set(id, 'claimed');
    return player.grant(task.reward);
  }

  /** Claims all that is done. With nothing to claim it refuses. */
  claimAll(player: Player): Given[] {
    const done = this.of(player).filter(({ state }) => state === 'done');
    if (!done.length) player.refuse('没有可以领取的奖励');
    return done.flatMap(({ id }) => this.claim(player, id));
  }

  /** Puts every task into a state, for situations. An open one goes by its count again. */
  setAll(player: Player, state: TaskState): void {
    const settled = this.#settled(player);
    settled.clear();
    if (state !== 'open') for (const { id } of this.rows) settled.set(id, state);
  }

  #count(player: Player, { counts }: Task): number {
    if (typeof counts === 'function') return counts(player);
    return this.options.daily ? player.deeds.today(counts) : player.deeds.total(counts);
  }

  /** The states that no longer follow from a count. */
  #settled({ role, store, today }: Player): Map<number, TaskState> {
    const { daily } = this.options;
    return (daily ? today : store).part(this.name, () => {
      const hasHeadStart = role.isGrown && (!daily || role.day === role.firstDay);
      const ahead = this.rows.filter(({ atFirst = 'open' }) => hasHeadStart && atFirst !== 'open');
      return new Map(ahead.map(({ id, atFirst }) => [id, atFirst!]));
    });
  }
}
