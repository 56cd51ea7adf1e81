import { button, data, image, label, layout, list } from '#engine';
import type { Resonance } from '../../resonances';
import { GongMingItemUI } from './GongMingItemUI';
import { GongMingSkillBigUI } from './GongMingSkillBigUI';

export class GongMingUI extends layout(
  { width: 614, height: 924 },
  data<readonly Resonance[]>(),
  image('', { skin: 'res/bg/img_gongMingBg.png', width: 614, height: 196 }),
  list('skillList', { cell: GongMingSkillBigUI, centerX: 0, y: 26, repeatY: 1, spaceX: 38, hScrollBarSkin: '' }),
  label('', { text: '装备淬炼阶级达到指定条件即可激活共鸣', x: 96, y: 213, fontSize: 21, color: '#556067' }),
  button('btnHelp', { skin: 'common/img_notice.png', stateNum: 1, x: 484, y: 206, width: 36, height: 36 }),
  list('list', { cell: GongMingItemUI, x: 20, y: 254, width: 574, height: 650, spaceY: 6, vScrollBarSkin: '' }),
) {}
