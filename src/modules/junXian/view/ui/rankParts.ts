import { image, label, layout, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { drawnDigits } from '#ui/text/drawnDigits';
import { fontImage } from '#ui/text/parts';

export const percentDigits = drawnDigits('junXian/img_num.png', '0123456789.%', 30);
export const levelDigits = drawnDigits('junXian/img_num3.png', '0123456789级', 42);

export const meritNote = {
  text: '军功下降说明:军功需要不断挑战需要战胜别人',
  centerX: 0,
  bottom: 8,
  fontSize: 20,
  color: '#74848e',
} as const;

const area = { width: 430, height: 200 } as const;

/** A player from the waist up. */
export class RankFigureUI extends layout(
  { ...area, clip: { ...area, x: 0, y: 0 } },
  part(RoleDisplay)('figure', { x: 210, y: 290, bodyScale: 0.8, mouseEnabled: false }),
) {}

/** The damage that a top place adds. */
export class SuppressionBadgeUI extends layout(
  { width: 110, height: 130, mouseEnabled: false },
  image('emblem', { skin: 'junXian/img_zy.png', centerX: 0, width: 96, height: 96 }),
  fontImage('num3', { ...percentDigits, centerX: 0, y: 98 }),
  label('w3', {
    text: '未激活',
    centerX: 0,
    y: 100,
    color: '#ffb4a8',
    stroke: 3,
    strokeColor: '#1d2b2e',
    visible: false,
  }),
) {}
