/*
 * Lists names and their refresh rates in a dark popup, the rates over a picture.
 */
import { image, label, layout } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';

/**
 * Both labels share y, size and leading, or a name would no longer stand level with its rate.
 */
const lines = { y: 95, fontSize: 25, leading: 26, color: '#fbf9fa' } as const;

export class PetCallRateTipUI extends layout(
  { width: 493, height: 390 },
  ...darkPopup('刷新概率'),
  image('', { skin: 'res/ui/pet/rateColor.png', x: 186, y: 82, width: 220, height: 275 }),
  label('lblName', { ...lines, x: 40, width: 120, align: 'right' }),
  label('lblRate', { ...lines, x: 186, width: 220, align: 'center' }),
) {}
