import { catalogText } from '#core/globals';
import { cashPrice } from '#data/bag/cashPrice';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { FirstRechargeConfig } from './FirstRechargeConfig';
import { TaskConfig } from './TaskConfig';

/** A row of the table "openFunction": what a player has to do before a function opens. */
export interface OpenFunctionRow {
  readonly id: number;
  /** What kind of condition it is. */
  readonly type: number;
  /** Its value: a level, a task, a tier ... */
  readonly parameter: number;
  /** With a level: the day since the server's opening from which it opens. */
  readonly kfDay?: number;
  /** Stands in place of the text that the condition gives. */
  readonly text?: string;
  readonly remarks?: string;
  /** Above 0: its opening is announced. */
  readonly openHint?: number;
  /** Above 0: its opening is shown by a tip, whose icon flies to `effectPos`, "x,y". */
  readonly effect?: number;
  readonly effectPos?: string;
}

const LEVEL = 1;
const TASK = 2;
const FIRST_RECHARGE = 3;
const FIRST_RECHARGE_TIER = 4;
export const TALENT = 5;

const red = (text: string) => `<span color='#FF0000'>${text}</span>`;

/** The price of a first-recharge tier, as the player sees it; nothing when there is no such tier. */
function tierPrice(giftPackId: number): string {
  const tier = FirstRechargeConfig.getInstance().dic.get(giftPackId);
  return tier ? `${cashPrice(tier.rmb)}元` : '';
}

const tasksLeft = (taskId: number) => TaskConfig.getInstance().getTaskNum(taskId);

function levelText({ id, parameter, kfDay, remarks = '' }: OpenFunctionRow): string {
  if (kfDay) return catalogText(8001012, kfDay, parameter, remarks);
  if (id === FunctionConst.FUNCTION_AN_QI_GRID2) return red(`${parameter}级开启`);
  return catalogText(8001001, parameter, remarks);
}

/** The text of each kind of condition when it stands alone. */
const ALONE: Readonly<Record<number, (row: OpenFunctionRow) => string>> = {
  [LEVEL]: levelText,
  [TASK]: ({ parameter }) => catalogText(8000191, tasksLeft(parameter)),
  [FIRST_RECHARGE]: () => '激活首充开放',
  [FIRST_RECHARGE_TIER]: ({ parameter }) => `激活${tierPrice(parameter)}首充开放`,
  [TALENT]: () => catalogText(7000005),
  6: ({ parameter }) => `领取武神之路第${parameter}档奖励开放`,
  7: () => '真实充值开放',
  8: ({ parameter }) => `通关${parameter}层战神试练开放`,
  9: ({ parameter }) => `新手等级${parameter}级开放`,
};

/** The same where it is one of several, of those that read differently. */
const AMONG_OTHERS: typeof ALONE = {
  [LEVEL]: ({ kfDay, parameter }) => red(kfDay ? `开服${kfDay}天且等级达到${parameter}级` : `${parameter}级`),
  [TASK]: ({ parameter }) => `还需完成${tasksLeft(parameter)}个主线任务`,
  [FIRST_RECHARGE]: () => '激活首充',
  [FIRST_RECHARGE_TIER]: ({ parameter }) => `激活${tierPrice(parameter)}首充`,
};

/** Nothing may be said about purchases. */
const isSecret = ({ type }: OpenFunctionRow) =>
  GlobalFlags.wxiosHide && (type === FIRST_RECHARGE || type === FIRST_RECHARGE_TIER);

/** Says what opens a function: one condition, or any of several. It may hold markup. */
export function conditionText(row: OpenFunctionRow, others: readonly OpenFunctionRow[]): string {
  if (isSecret(row)) return '';
  const texts = others.length ? { ...ALONE, ...AMONG_OTHERS } : ALONE;
  const textOf = (one: OpenFunctionRow) => one.text || (texts[one.type]?.(one) ?? '');
  if (!others.length) return textOf(row);
  const all = [row, ...others.filter(one => !isSecret(one))].map(textOf).filter(Boolean);
  return all.length ? `${all.join('或')}${row.remarks ? `开启${row.remarks}` : ''}` : '';
}
