import { image, label } from '#engine';

/** The ground of a page of the gallery, with its title. */
export const sheet = (title: string) =>
  [
    image('', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
    label('', { text: title, font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 8, y: 32 }),
  ] as const;

/** Makes the headings of a page whose content begins at `left`. */
export const captionsAt =
  (left: number) =>
  (text: string, y: number, x = left) =>
    label('', { text, x, y, font: 'KaiTi', fontSize: 24, color: '#8a5a1e' });

export const caption = captionsAt(66);
