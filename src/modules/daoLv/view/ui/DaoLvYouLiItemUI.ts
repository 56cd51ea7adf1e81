import { image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { uprightPlate } from '#ui/controls/plates';

const ground = { skin: 'daoLv/img_nameDi.png', sizeGrid: '10,10,10,10' };

export class DaoLvYouLiItemUI extends layout(
  { width: 122, height: 118 },
  image('landmark', { x: 30, y: 18, width: 92, height: 92 }),
  uprightPlate('txt_name', { y: 10, width: 34 }, { ...look.outlined, fontSize: 24, leading: 2, ground }),
) {}
