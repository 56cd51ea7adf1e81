import { drawnDigits } from '#ui/text/drawnDigits';

export const stageDigits = drawnDigits('horse/img_num3.png', '一二三四五六七八九十百千阶', 40);
export const levelDigits = drawnDigits('horse/img_num2.png', '0123456789级', 40);
export const bonusDigits = drawnDigits('horse/img_num.png', '0123456789+.%', 30);
