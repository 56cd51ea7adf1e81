import { button, image, label } from '#engine';
import { look } from '#ui/controls/look';

/** For the layouts of small windows: the ground, `txt_title` and `btnClose`. Their content begins at y 80. */
export const lightDialog = (title = '') =>
  [
    image('', look.dialog),
    label('txt_title', { ...look.dialogTitle, text: title, centerX: 0, y: 23 }),
    button('btnClose', look.close),
  ] as const;
