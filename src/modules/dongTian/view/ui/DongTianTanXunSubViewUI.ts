import { data, image, label, layout, list } from '#engine';
import type { DTUserInfoVO } from '#proto';
import { DongTianTanXunItemUI } from './DongTianTanXunItemUI';

const ornament = { skin: 'common/img_hwLeft.png', y: 16, width: 124, height: 26, anchorX: 1 } as const;
const rule = { skin: 'common/img_line.png', left: 20, right: 20 } as const;

export class DongTianTanXunSubViewUI extends layout(
  { width: 596, height: 486 },
  data<readonly DTUserInfoVO[]>(),
  image('', { ...ornament, x: 222 }),
  image('', { ...ornament, x: 374, scaleX: -1 }),
  label('txt_title', { centerX: 0, y: 13, font: 'KaiTi', fontSize: 29, color: '#5a3a12' }),
  image('', { ...rule, y: 50 }),
  list('_list', { cell: DongTianTanXunItemUI, y: 64, spaceY: 5 }),
  image('imgEmpty', { skin: 'res/bg/img_kkry.png', centerX: 0, centerY: 20 }),
  image('', { ...rule, bottom: 4 }),
) {}
