import type { Props } from '#engine';
import { type Box, box, button, image, label } from '#engine';
import { mhtml } from '#ui/text/parts';
import { contestLook } from './contestLook';

const plate = { y: 0, width: 250, height: 46 } as const;
const words = { color: '#fbf9fa', x: 10, width: 190, centerY: 0, align: 'center' } as const;

/** For layouts: the fights and the refreshes that are left, each with its button. */
export const countBar = (place: Props<Box>) =>
  box(
    '',
    { centerX: 0, width: 580, height: 46, ...place },
    box(
      '',
      { ...plate, left: 0 },
      image('', contestLook.shade),
      label('lblFightNum', words),
      image('btnAddFight', { ...contestLook.plus, right: 8, centerY: 0 }),
    ),
    box(
      '',
      { ...plate, right: 0 },
      image('', contestLook.shade),
      mhtml('lblRefreshNum', words),
      button('btnRefresh', { skin: 'common/btn_refresh.png', right: 0, centerY: 0 }),
    ),
  );
