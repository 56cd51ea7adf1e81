import { data, image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';

/** By how much an attribute has changed, and the name of its picture. */
export interface AttributeChange {
  readonly key: string;
  readonly value: number;
  readonly icon: string;
}

const number = {
  skin: 'sceneRes/font_attadd.png',
  chars: '0123456789+%万亿',
  gap: -17,
  x: 38.5,
  anchorX: 0.5,
  y: 50,
} as const;

export class FightAttributeItemUI extends layout(
  { width: 77, height: 78 },
  data<AttributeChange>(),
  image(
    'bg',
    { skin: 'sceneRes/img_addBg.png', x: 38, y: 30, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    image('icon', { centerX: 0, centerY: 0, width: 44, height: 44 }),
  ),
  fontImage('txtValue', number),
  fontImage('txtChange', { ...number, visible: false }),
) {}
