import { preloadText } from '#engine';

/** What the main screen and the first talk say. Font files hold a hundred characters each, so other texts gain by them too. */
const FIRST_WORDS =
  '攻击:防御:生命:敏捷:无特殊属性乘骑自动委托分解替换砸石点击与道友聊天(0/1)' +
  '山门已开，你既有仙缘，便随我来罢。修行之路漫漫，空着手可不行。神石里藏着兵甲，砸开一块看看。砸石得一件装备';
const FIRST_SIGNS = '引路道人坐骑侠客分解替换';

/** Asks for the characters with which the game begins. Until they are there the system's font would show them. */
export async function preloadWords(): Promise<void> {
  await Promise.all([
    preloadText(FIRST_WORDS, 'SimHei'),
    preloadText(FIRST_SIGNS, 'KaiTi'),
    preloadText('0', 'SimHei', true),
  ]);
}
