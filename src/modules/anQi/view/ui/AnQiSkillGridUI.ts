import { data, image, label, layout } from '#engine';
import type { SkillGain } from '../../growthRows';
import { onPlate, plate } from './anQiParts';

export class AnQiSkillGridUI extends layout(
  { width: 113, height: 113 },
  data<SkillGain>(),
  image('', { skin: 'anQi/img_hw.png', centerX: 0, width: 104, height: 104 }),
  image('', { skin: 'anQi/img_jnd.png', centerX: 0, y: 2, width: 100, height: 100 }),
  image('skillIcon', { centerX: 0, y: 9, width: 86, height: 86 }),
  image('qualityBg', { ...plate, centerX: 0, bottom: 0 }, label('txt_lv', onPlate)),
) {}
