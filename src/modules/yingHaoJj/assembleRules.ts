import type {
  AssembleDailyPanelVO,
  AssembleDailyTypeVO,
  AssembleDailyVO,
  AssembleGetTaskReward_C,
  AssembleGiftPanelVO,
  AssembleLvPanelVO,
  AssembleLvRewardVO,
  AssembleMain_C,
  PropsVO,
} from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { RewardState } from '#ui/rewards/RewardState';

export const Page = { LEVELS: 0, TASKS: 1, SOURCES: 2, GIFTS: 3 } as const;
export const GiftType = { FREE: 1, CASH: 2, DIAMONDS: 3, VIDEO: 4 } as const;
export const Ranking = { PLAYERS: 1, GUILDS: 2 } as const;
export const SOLD_OUT = 2;

/** The paid tiers, by the names of their fields. */
export type Tier = 'advanced' | 'super';
export const TIERS: readonly Tier[] = ['advanced', 'super'];

const { LOCKED, CLAIMABLE, CLAIMED } = RewardState;

export const isDue = ({ status }: { readonly status: number }) => status === CLAIMABLE;
export const hasDueTask = ({ taskList }: AssembleDailyTypeVO) => taskList.some(isDue);
export const isDayDue = ({ tlist }: AssembleDailyVO) => tlist.some(hasDueTask);
export const isLevelDue = (level: AssembleLvRewardVO) => [level.basic, level.advanced, level.super].includes(CLAIMABLE);

export function tierItems(level: AssembleLvRewardVO, tier: Tier): PropsVO[] {
  if (tier === 'super') return level.superItem;
  return level.advancedItem ? [level.advancedItem] : [];
}

/** The first level with something to claim, else the first that is still to be reached. */
export function levelOfInterest(levels: readonly AssembleLvRewardVO[]): number {
  const found = [levels.findIndex(isLevelDue), levels.findIndex(({ basic }) => basic === LOCKED)];
  return found.find(index => index >= 0) ?? 0;
}

/** The first open day with something to claim, else the last open one. */
export function dayOfInterest(days: readonly AssembleDailyVO[], today: number): number {
  const open = days.filter(({ day }) => day <= today);
  const due = open.findIndex(isDayDue);
  return Math.max(due < 0 ? open.length - 1 : due, 0);
}

export function groupOfInterest(groups: readonly AssembleDailyTypeVO[]): number {
  const running = groups.findIndex(({ taskList }) => taskList.some(({ status }) => status === LOCKED));
  return [groups.findIndex(hasDueTask), running].find(index => index >= 0) ?? 0;
}

export const rankRewardOf = ({ rankReward }: AssembleMain_C, type: number) =>
  type === Ranking.PLAYERS ? rankReward?.uvo : rankReward?.gvo;

/** Whether a rank lies in "7" or in "4,10". */
export function checkRank(text: string, rank: number): boolean {
  const [first = 0, ...rest] = text.split(',').map(Number);
  return rest.length === 1 ? first <= rank && rank <= rest[0]! : rank === first;
}

// What follows writes a confirmation into the event's state, and returns what the player has got by it.

export function claimRank(state: AssembleMain_C, type: number): PropsVO[] {
  const part = rankRewardOf(state, type);
  if (!part) return [];
  part.status = CLAIMED;
  return part.list.filter(({ ranking }) => checkRank(ranking, part.myRanking)).at(-1)?.rewards ?? [];
}

export function claimTask(daily: AssembleDailyPanelVO, day: number, reply: AssembleGetTaskReward_C): PropsVO[] {
  daily.activation = reply.activation;
  for (const step of daily.alist) if (step.status !== CLAIMED && step.num <= reply.activation) step.status = CLAIMABLE;
  const groups = daily.dayilyTask.flatMap(one => (one.day === day ? one.tlist : []));
  const tasks = groups.flatMap(({ taskList }) => taskList).filter(({ taskId }) => taskId === reply.taskId);
  for (const task of tasks) task.status = CLAIMED;
  return tasks.flatMap(({ rewards }) => rewards);
}

export function claimThresholds({ alist }: AssembleDailyPanelVO, uids: readonly number[]): PropsVO[] {
  const steps = alist.filter(({ uid }) => uids.includes(uid));
  for (const step of steps) step.status = CLAIMED;
  return steps.flatMap(({ rewards }) => rewards ?? []);
}

/** Whether the tier is bought, the server tells with its next levels. */
export function openTier(levels: AssembleLvPanelVO, id: number): Partial<PropsVO>[] {
  const tier = TIERS.find(one => levels[one]?.id === id);
  if (!tier) return [];
  for (const level of levels.lvRewards) {
    if (level.lv <= (levels.lvVO?.lv ?? 0) && level[tier] === LOCKED) level[tier] = CLAIMABLE;
  }
  return [{ templateId: ClientConst.DIAMOND, count: levels[tier]!.diamond }];
}

export function countGift({ glist }: AssembleGiftPanelVO, uid: number): PropsVO[] {
  const gift = glist.find(one => one.uid === uid);
  if (gift && ++gift.num >= gift.maxNum) gift.status = SOLD_OUT;
  return gift?.rewards ?? [];
}
