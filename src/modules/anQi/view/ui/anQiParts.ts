import { filled, look } from '#ui/controls/look';

export const veil = { ...look.darkPlate, ...filled, alpha: 0.7 } as const;
export const diamond = { skin: 'common/img_iconStone.png', width: 32, height: 32 } as const;

/** A small plate with a number on it. */
export const plate = { skin: 'anQi/img_di2.png', width: 64, height: 28 } as const;
export const onPlate = { ...look.outlined, centerX: 0, centerY: 0, fontSize: 21, stroke: 2 } as const;

/** Leads from a section to the list of what each level brings. */
export const growthButton = { skin: 'common/btn_xiang.png', centerX: 180, width: 36, height: 36 } as const;
