import { image, label } from '#engine';

/** For the layouts of popups that explain something: a dark ground with `txt_title`. Their content begins at y 66. */
export const darkPopup = (title = '') =>
  [
    image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', left: 18, right: 18, y: 12 }),
    label('txt_title', { text: title, font: 'KaiTi', fontSize: 25, color: '#fbf9fa', centerX: 0, y: 20 }),
  ] as const;
