import type { SkillLevelVO } from '#data/skills/SkillLevelVO';
import { data, layout, list } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { PetSkillTipItemUI } from './PetSkillTipItemUI';

export class PetSkillTipUI extends layout(
  { width: 493, height: 752 },
  data<readonly SkillLevelVO[]>(),
  ...darkPopup('天赋技能'),
  list('list', {
    cell: PetSkillTipItemUI,
    x: 23,
    y: 68,
    width: 447,
    height: 665,
    spaceY: 10,
    vScrollBarSkin: '',
    selectEnable: false,
  }),
) {}
