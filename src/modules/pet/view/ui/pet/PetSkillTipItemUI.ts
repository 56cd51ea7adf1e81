/*
 * Lays out one level of a skill, with its unlock note and its wrapped effect text.
 */
import type { SkillLevelVO } from '#data/skills/SkillLevelVO';
import { data, image, label, layout } from '#engine';
import { mhtml } from '#ui/text/parts';
import { petLook } from '../petParts';

/**
 * No height is given, since the text wraps. The divider hangs from the bottom edge, and the
 * padding of 18 keeps the text off it.
 */
export class PetSkillTipItemUI extends layout(
  { width: 447 },
  data<SkillLevelVO | undefined>(),
  label('lblLevel', { x: 6, y: 8, color: '#f7e6b5' }),
  label('lblUnlock', { right: 6, y: 10, fontSize: 20, color: '#7fe3a0' }),
  mhtml('htmlSkill', {
    x: 6,
    y: 46,
    width: 435,
    padding: '0,0,18,0',
    fontSize: 21,
    leading: 5,
    color: '#fbf9fa',
    wordWrap: true,
  }),
  image('', { ...petLook.line, bottom: 0, width: 447 }),
) {}
