import { NumberUtil } from '#core/text/NumberUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { ZaoHuaPropsVO, ZaoHuaRaffleMain_C } from '#proto';
import type { Odds } from '#ui/rows/OddsRow';

/** How a raffle of ten prizes stands. The raffles' messages differ in name only. */
export type RaffleState = ZaoHuaRaffleMain_C;
export type RafflePrize = ZaoHuaPropsVO;

/** A row of a raffle's table of prizes. */
export interface PrizeRow {
  readonly rewProps: string;
  /** In hundredths of a percent. */
  readonly oddsShow: number | string;
}

export const CELLS = 10;

/** The stretches of the track's bar that show between its boxes, in pixels. */
const STRETCHES = [
  [0, 46],
  [119, 138],
  [210, 228],
  [300, 323],
  [396, 423],
] as const;

export const isCell = (gridId: number) => gridId >= 1 && gridId <= CELLS;

export const prizesInOrder = ({ propsVO }: RaffleState) => [...propsVO].sort((a, b) => a.index - b.index);

export const limitText = ({ currentNum, num }: RafflePrize) => `限量${currentNum}/${num}`;

export const showsGuarantee = ({ assure, currentAssure }: RaffleState) => assure > 0 && currentAssure < assure;

export function noteDraw(state: RaffleState, draw: Omit<RaffleState, 'rewardVO' | 'time'>): void {
  const { num, haveNum, propsVO, assure, currentAssure } = draw;
  Object.assign(state, { num, haveNum, propsVO, assure, currentAssure });
}

/** How far so many draws fill the track, in pixels. The fill jumps past a box when its goal is reached. */
export function trackFill(allGoals: readonly number[], draws: number): number {
  const goals = allGoals.slice(0, STRETCHES.length);
  if (!goals.length) return 0;
  const next = goals.findIndex(goal => goal > draws);
  if (next < 0) return STRETCHES[goals.length - 1]![1];
  const [start, end] = STRETCHES[next]!;
  const from = goals[next - 1] ?? 0;
  return start + (end - start) * NumberUtil.format0_1((draws - from) / (goals[next]! - from));
}

export const oddsOfItem = ({ name, num, quality }: ItemVO, chance: number): Odds => ({
  name: `${name}x${num}`,
  chance,
  quality,
});

export const oddsOfRow = ({ rewProps, oddsShow }: PrizeRow): Odds =>
  oddsOfItem(ItemConfig.getInstance().getItemVoByStr(rewProps), Number(oddsShow) || 0);
