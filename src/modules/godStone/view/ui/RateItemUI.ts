import type { QualityRow } from '#data/scene/GodStoneConfig';
import { data, image, label, layout } from '#engine';
import { barDigits } from '#ui/text/barDigits';
import { fontImage } from '#ui/text/parts';

const rate = { ...barDigits, centerY: 0 } as const;

export class RateItemUI extends layout(
  { width: 600, height: 38 },
  data<QualityRow>(),
  image('imgBg', { skin: 'godStone/img_q1.png', width: 600, height: 38 }),
  label('lblName', { x: 20, width: 130, centerY: 0, align: 'center' }),
  fontImage('lblCurr', { ...rate, centerX: -30 }),
  image('imgArrow', { skin: 'common/img_jt1.png', centerX: 85, centerY: 0 }),
  fontImage('lblNext', { ...rate, centerX: 200 }),
) {}
