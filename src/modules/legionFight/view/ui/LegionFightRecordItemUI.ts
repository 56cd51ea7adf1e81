import { button, data, image, label, layout } from '#engine';
import type { LegionFightInfoVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait, stagePlate } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';

export class LegionFightRecordItemUI extends layout(
  { width: 574, height: 146 },
  data<LegionFightInfoVO>(),
  image('', look.row),
  portrait('portrait', { x: 27, y: 14 }),
  stagePlate({ x: 14, y: 102 }),
  label('txt_name', { x: 138, y: 14, width: 420 }),
  mhtml('txt_info', { x: 150, y: 50, width: 262, fontSize: 20, leading: 5, color: '#6f7d80' }),
  button('btn_fight', { ...look.mainButton, labelSize: 28, width: 136, height: 52, right: 18, y: 68 }),
) {}
