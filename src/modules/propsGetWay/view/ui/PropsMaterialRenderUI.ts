import { image, label, layout } from '#engine';

/** A material, and how many of it there are and are needed. */
export class PropsMaterialRenderUI extends layout(
  { width: 112, height: 81 },
  image('imgProps', { centerX: 0, y: 0, width: 52, height: 52 }),
  image('', { skin: 'common/img_numBg3.png', sizeGrid: '0,16,0,16', left: 0, right: 0, bottom: 0 }),
  label('txtNum', { text: '0/0', fontSize: 20, color: '#fbf9fa', centerX: 0, bottom: 2 }),
) {}
