import { image, label, layout, part } from '#engine';
import { MonsterFigure } from '#ui/bodies/MonsterFigure';
import { look } from '#ui/controls/look';

export class MiningMonItemUI extends layout(
  { mouseEnabled: false, visible: false },
  part(MonsterFigure)('sp', { scaleX: -1 }),
  image(
    '',
    { ...look.darkPlate, x: -52, y: 0, width: 104, height: 46 },
    label('lblNum', { x: 8, centerY: 0, font: 'KaiTi', fontSize: 24, color: '#f7e6b5' }),
    label('lblAtt', { x: 40, width: 60, centerY: 0, fontSize: 18, leading: 2, color: '#fbf9fa' }),
  ),
) {}
