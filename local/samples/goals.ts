import type { TaskState } from '#local/TaskList';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';

/** The guide that points at the stone. */
const DIG_HINT = 1;

/** What events ask of a role: the deed that counts, its words, and the window or guide that leads there. */
const GOALS = {
  dig: ['dug', '砸开神石{0}次', { guide: DIG_HINT }],
  win: ['won', '赢得{0}场战斗', { link: `2_${UI.UI_MAO_XIAN}` }],
  buy: ['MallBuy_S', '在集市购买{0}次', { link: `2_${UI.UI_SHOP}` }],
  spend: ['spent 240002', '消耗{0}铜钱', { link: `2_${UI.UI_STONE_LEVEL}` }],
  mail: ['EmailGet_S', '领取{0}次邮件', { link: `2_${UI.UI_EMAIL}` }],
  days: ['playedDay', '累计登录{0}天', { link: `2_${UI.UI_SEVEN_DAY_LOGIN}` }],
} as const;

interface NamedTask {
  readonly id: number;
  readonly name: string;
  /** Where it is done. Without one that is at the stone. */
  readonly window?: number;
}

/** The row of the table "taskKu" for a task. */
export function taskRow({ id, name, window }: NamedTask) {
  return { id, type: 2, name, text: name, ...(window ? { link: `2_${window}` } : { guide: DIG_HINT }) };
}

/** A task of a `TaskList`, with its row of the table "taskKu". */
export function goal(id: number, kind: keyof typeof GOALS, need: number, reward: string, atFirst?: TaskState) {
  const [counts, words, way] = GOALS[kind];
  return { id, counts, need, reward, atFirst, taskKu: { id, name: words.replace('{0}', `${need}`), ...way } };
}
