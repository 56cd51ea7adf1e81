import { image, label, layout } from '#engine';
import { look } from '#ui/controls/look';

export class DaoLvYouLiItemUI extends layout(
  { width: 122, height: 118 },
  image('landmark', { x: 30, y: 18, width: 92, height: 92 }),
  image(
    '',
    { skin: 'daoLv/img_nameDi.png', width: 34, height: 118 },
    label('txt_name', { ...look.outlined, font: 'KaiTi', fontSize: 24, leading: 2, centerX: 0, centerY: 0 }),
  ),
) {}
