import { box, Dialog, image, layoutOf } from '#engine';

export class RealmDuJieUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('bg', { skin: 'res/bg/img_realmBg2.jpg', centerY: 0, width: 720, height: 1560 }),
  image('', { skin: 'res/bg/img_dz.png', centerX: 0, y: 756 }),
  box('bodySp', { x: 360, y: 800, scaleX: 1.6, scaleY: 1.6 }),
) {}
