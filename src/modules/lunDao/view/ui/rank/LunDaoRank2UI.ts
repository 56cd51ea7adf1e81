import { data, label, layout, panel, vbox } from '#engine';
import type { LunDaoRank_C } from '#proto';
import { groupBox } from '../groupBox';

export class LunDaoRank2UI extends layout(
  { width: 614, height: 962 },
  data<LunDaoRank_C>(),
  panel('column', { x: 8, y: 62, width: 598, height: 898, vScrollBarSkin: '' }, vbox('boxTiers', { space: 8 })),
  groupBox({ x: 16, y: 14 }),
  label('lblMyRank', { right: 24, y: 20 }),
) {}
