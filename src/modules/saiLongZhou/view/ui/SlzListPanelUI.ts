import { button, Dialog, data, image, layoutOf, list } from '#engine';
import type { DragonBoatRacingPackVO } from '#proto';
import { look } from '#ui/controls/look';
import { MissionRow } from '#ui/rewards/MissionRow';
import { PackRow } from '#ui/rewards/PackRow';

const size = { width: 700, height: 1010 };
const rows = { centerX: 0, y: 96, width: 650, height: 881, spaceY: 6, vScrollBarSkin: '' };

const row = { width: 650, groundSkin: 'saiLongZhou/img_itemDi.png' };

const ground = (title: string) =>
  [
    image('', { ...look.dialog, skin: 'res/bg/img_qingLianBg.png' }),
    image('', { skin: title, x: 350, y: 38, anchorX: 0.5, anchorY: 0.5 }),
    button('btnClose', look.close),
  ] as const;

export class SlzTaskItemUI extends layoutOf(MissionRow)({ ...row, stampSkin: 'saiLongZhou/img_ywc.png' }) {}

export class SlzGiftItemUI extends layoutOf(PackRow)(
  { ...row, stampSkin: 'saiLongZhou/img_yi.png' },
  data<DragonBoatRacingPackVO>(),
) {}

export class SlzTaskPanelUI extends layoutOf(Dialog)(
  size,
  ...ground('saiLongZhou/img_t2.png'),
  list('_list', { ...rows, cell: SlzTaskItemUI }),
) {}

export class SlzGiftPanelUI extends layoutOf(Dialog)(
  size,
  ...ground('saiLongZhou/img_t1.png'),
  list('_list', { ...rows, cell: SlzGiftItemUI }),
) {}
