import type { GuildFlagRow } from '#data/guild/LegionConfig';
import { box, data, image, layout } from '#engine';
import { filled, look } from '#ui/controls/look';

export interface FlagChoice {
  readonly row: GuildFlagRow;
  readonly have: boolean;
  readonly isInUse: boolean;
}

export class LegionFlagRenderUI extends layout(
  { width: 126, height: 126 },
  data<FlagChoice>(),
  image('', look.row),
  image('imgFlag', { centerX: 0, centerY: 0, width: 96, height: 96 }),
  image('imgLock', { skin: 'common/img_lock2.png', right: 6, bottom: 6 }),
  image('imgUse', { skin: 'legion/img_use.png', centerX: 0, bottom: 6 }),
  box(
    '',
    { ...filled, name: 'selectBox', mouseEnabled: false },
    box('', { left: 4, right: 4, top: 4, bottom: 4, backColor: '#2c925b', alpha: 0.2 }),
    image('', { ...filled, skin: 'common/img_select.png', sizeGrid: '10,10,10,10' }),
  ),
) {}
