/*
 * Extends the success popup for a hero who has gained a level, with the old and new level on
 * either side of an arrow, his attributes and the effect of his skill.
 */
import type { PetInfo } from '#data/roles/PetModeVO';
import { data, image, label, layoutOf } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { attributeList } from '#ui/rows/parts';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { celebratedAttributes, celebratedHero } from '../petParts';

const text = { x: 60, width: 600, align: 'center', color: '#fbf9fa', mouseEnabled: false } as const;

/**
 * The old level is right-aligned to end at 200 + 120 = 320 and the new one starts at 400, so both
 * keep 40 from the middle at 360 however many digits they have. The height of 40 must follow the
 * spread, or the 106 of celebratedAttributes would win.
 */
export class PetUpLevelSuccessUI extends layoutOf(SuccessPopup)(
  { height: 678, titleSkin: 'res/bg/img_up_success.png', hasEffect: false },
  data<PetInfo>(),
  ...celebratedHero(),
  label('lblLv1', { x: 200, y: 410, width: 120, align: 'right', fontSize: 28, color: '#fbf9fa' }),
  image('', { skin: 'common/img_jt1.png', centerX: 0, y: 408 }),
  label('lblLv2', { x: 400, y: 410, fontSize: 28, color: '#7fe3a0' }),
  attributeList('htmlAttr', {
    ...celebratedAttributes,
    x: 60,
    y: 452,
    width: 600,
    height: 40,
    columns: 3,
    isCentred: true,
  }),
  ornateHeading('技能效果', 506),
  mhtml('htmlSkill', { ...text, y: 556, height: 112, leading: 6, wordWrap: true }),
) {}
