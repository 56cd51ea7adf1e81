import type { Task } from '#local/TaskList';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { DIG_HINT } from '../guide/guides';

const { COIN, digProps: TOKEN } = ClientConst;
const JADE = 240004;
/** The item that stands for activity points. */
export const POINTS = 241800;

interface DailyTask extends Task {
  readonly name: string;
  readonly points: number;
  /** Where it is done: a window, or the guide that shows it. */
  readonly window?: number;
  readonly guide?: number;
}

// biome-ignore format: one line each
export const dailyTasks: readonly DailyTask[] = [
  { id: 180001, name: '每日登录', counts: 'playedDay', need: 1, points: 10, reward: `${TOKEN},10`, atFirst: 'claimed' },
  { id: 180002, name: '砸开神石', counts: 'dug', need: 10, points: 20, reward: `${COIN},5000`, guide: DIG_HINT, atFirst: 'done' },
  { id: 180003, name: '在聊天中发言', counts: 'Chat_S', need: 1, points: 10, reward: `${TOKEN},5`, window: UI.UI_CHAT },
  { id: 180004, name: '在集市购买商品', counts: 'MallBuy_S', need: 1, points: 20, reward: `${JADE},20`, window: UI.UI_SHOP },
  { id: 180005, name: '赢得战斗', counts: 'won', need: 3, points: 20, reward: `${TOKEN},15|${COIN},3000`, window: UI.UI_MAO_XIAN },
  { id: 180006, name: '消耗铜钱', counts: `spent ${COIN}`, need: 10_000, points: 20, reward: `${JADE},20`, window: UI.UI_STONE_LEVEL },
  { id: 180007, name: '勤砸神石', counts: 'dug', need: 100, points: 20, reward: `${JADE},30|${COIN},10000`, guide: DIG_HINT },
  { id: 180008, name: '比武获胜', counts: `won.${F.FUNCTION_DOU_FA}`, need: 1, points: 10, reward: `${TOKEN},10`, window: UI.UI_DOU_FA },
  { id: 180009, name: '淬炼装备', counts: 'EquipStrengthen_S', need: 1, points: 10, reward: `${COIN},5000`, window: UI.UI_EQUIP_QUENCH },
];

/** The last one is the big chest at the end of the track. */
export const chests = [
  { need: 20, reward: `${COIN},10000` },
  { need: 40, reward: `${TOKEN},20` },
  { need: 70, reward: '230103,2' },
  { need: 100, reward: `${JADE},100` },
];

export const taskKu = dailyTasks.map(({ id, name, window, guide }) => ({
  id,
  name,
  guide,
  link: window && `2_${window}`,
}));

export const virtualItem = [
  {
    id: POINTS,
    name: '活跃度',
    icon: 'flame_flame',
    quality: 4,
    type: 1,
    typeDescribe: '货币',
    describe: '完成日常任务所得，每日清零。',
  },
];
