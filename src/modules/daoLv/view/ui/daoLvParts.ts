import { button, type FreeName, image, label } from '#engine';
import { look } from '#ui/controls/look';

export const PAGE = { width: 614, height: 965 } as const;

export const filled = { left: 0, right: 0, top: 0, bottom: 0 } as const;
export const light = { color: '#fbf9fa', stroke: 3, strokeColor: '#1d2b2e' } as const;
export const darkPlate = { skin: 'common/img_blackBg.png', sizeGrid: '8,10,8,10' } as const;
export const helpIcon = { skin: 'common/img_notice.png', width: 42, height: 42 } as const;

/** The ground of a small window, its title and its close button. */
export const smallWindow = <Name extends string>(name: FreeName<Name>, text = '') =>
  [
    image('', look.dialog),
    label(name, { ...look.dialogTitle, text, font: 'KaiTi', fontSize: 30, centerX: 0, y: 20 }),
    button('btn_close', look.close),
  ] as const;
