/*
 * Shows the levels of a talent skill as rows of text in a dark popup.
 */
import type { SkillLevelVO } from '#data/skills/SkillLevelVO';
import { data, layout, part } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { TextRows } from '#ui/rows/TextRows';
import type { PetSkillTipItemUI } from './PetSkillTipItemUI';

/**
 * The row is imported as a type only, so TextRows gets no class from here to build rows with.
 */
export class PetSkillTipUI extends layout(
  { width: 493, height: 752 },
  data<readonly SkillLevelVO[]>(),
  ...darkPopup('天赋技能'),
  part(TextRows<PetSkillTipItemUI>)('list', { x: 23, y: 68, width: 447, height: 665, space: 10 }),
) {}
