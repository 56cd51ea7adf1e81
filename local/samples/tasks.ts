import { FunctionUIConst } from '#tables/FunctionUIConst';

const FIRST_TASK = 1001;

/** What a new disciple is asked to do, with the window where it is done. */
const MAIN_TASKS = [
  { name: '初入仙门', text: '打开乾坤袋，清点随身之物', window: FunctionUIConst.UI_BACKAPACK, talk: '1,2' },
  { name: '砸石寻宝', text: '砸开神石10次', window: FunctionUIConst.UI_STONE_LEVEL },
  { name: '披挂上阵', text: '穿戴3件装备', window: FunctionUIConst.UI_ROLE },
  { name: '以武会友', text: '与一名修士斗法', window: FunctionUIConst.UI_DOU_FA },
  { name: '侠客同行', text: '招募一名侠客', window: FunctionUIConst.UI_PET_CALL },
  { name: '淬火成兵', text: '将任意装备淬炼至1级', window: FunctionUIConst.UI_EQUIP_QUENCH },
  { name: '驭风而行', text: '培养坐骑1次', window: FunctionUIConst.UI_HORSE },
  { name: '斩妖除魔', text: '挑战一位妖王', window: FunctionUIConst.UI_YAO_WANG },
  { name: '云游四方', text: '通过一处冒险关卡', window: FunctionUIConst.UI_MAO_XIAN },
  { name: '霓裳羽衣', text: '激活一件时装', window: FunctionUIConst.UI_CLOTH_BODY },
];
const idOf = (index: number) => FIRST_TASK + index;

/** The chain of main tasks. */
export const task = MAIN_TASKS.map((_, index) => ({
  id: idOf(index),
  nextId: index + 1 < MAIN_TASKS.length ? idOf(index + 1) : 0,
}));

/** The library of all tasks. */
export const taskKu = MAIN_TASKS.map(({ name, text, window, talk = '' }, index) => ({
  id: idOf(index),
  type: 2,
  name,
  text,
  link: `2_${window}`,
  npcText: talk,
}));

/** What people say in the story. */
export const plotTalk = [
  { id: 1, name: '引路道人', show: 1_031_000, text: '山门已开，你既有仙缘，便随我来罢。' },
  { id: 2, name: '引路道人', show: 1_031_000, text: '修行之路漫漫，先看看袋中都有些什么。' },
];
