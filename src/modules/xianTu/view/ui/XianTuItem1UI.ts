import { data, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { rewardCell } from '#ui/rewards/parts';
import type { TrackStep } from '../../xianTuRules';
import { XianTuGrid1UI } from './XianTuGrid1UI';

const line = { skin: 'xianTu/img_jdBg.png', x: 42, width: 12, height: 68 };

export class XianTuItem1UI extends layout(
  { width: 582, height: 135 },
  data<TrackStep>(),
  image('', { ...look.row, left: 96, right: 346, top: 4, bottom: 4 }),
  image('', { ...look.inset, left: 244, top: 4, bottom: 4 }),
  image('imgUp', { ...line, top: 0 }),
  image('imgDown', { ...line, bottom: 0 }),
  image('imgCircle', { skin: 'xianTu/img_yuan2.png', x: 12, centerY: 0, width: 72, height: 72 }),
  label('txt_val', {
    x: 12,
    width: 72,
    centerY: 0,
    align: 'center',
    ...look.outlined,
  }),
  rewardCell('cellFree', { x: 124, centerY: 0, sway: 30 }),
  list('_list', { cell: XianTuGrid1UI, x: 272, width: 300, height: 135, repeatY: 1, hScrollBarSkin: '' }),
) {}
