import { data, image, layout } from '#engine';
import type { PropsVO } from '#proto';
import { itemGrid } from '#ui/items/parts';

/** Either a stack or a piece of the collection. */
export interface Booty {
  readonly stack?: PropsVO;
  readonly pieceId?: number;
  readonly isWon: boolean;
}

const whole = { width: 84, height: 84 };

export class HuntZdGridUI extends layout(
  whole,
  data<Booty>(),
  image('bg', whole),
  image('icon', { x: 6, y: 6, width: 72, height: 72 }),
  itemGrid('item', whole),
  image(
    'gou',
    { ...whole, skin: 'common/img_alphaBg.png', mouseEnabled: false },
    image('', { skin: 'common/img_gou2.png', centerX: 0, centerY: 0 }),
  ),
) {}
