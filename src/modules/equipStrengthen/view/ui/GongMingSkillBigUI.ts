import type { AttributeEntry } from '#data/roles/AttrUtil';
import { data, image, label, layout } from '#engine';

export class GongMingSkillBigUI extends layout(
  { width: 220, height: 150 },
  data<AttributeEntry>(),
  image('iconSkill', { centerX: 0, width: 104, height: 104 }),
  image('', { skin: 'common/img_hdzbTitleBg.png', sizeGrid: '0,40,0,40', y: 112, width: 220, height: 38 }),
  label('lblSkill', { y: 120, width: 220, align: 'center', fontSize: 22 }),
) {}
