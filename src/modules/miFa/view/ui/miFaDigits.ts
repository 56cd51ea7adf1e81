import { drawnDigits } from '#ui/text/drawnDigits';

// The drawn characters of the arts' windows.
export const fragmentDigits = { skin: 'miFa/img_jdNum.png', chars: '0123456789/' } as const;
export const percentDigits = drawnDigits('miFa/img_num.png', '0123456789/.万亿x%', 28);
