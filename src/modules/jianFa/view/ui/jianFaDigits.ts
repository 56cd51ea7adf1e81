import { drawnDigits } from '#ui/text/drawnDigits';

export const stageDigits = drawnDigits('jianFa/img_num.png', '一二三四五六七八九十百千阶·剑拳法', 36);
export const levelDigits = drawnDigits('jianFa/img_num2.png', '0123456789Lv·阶', 32);
