import { box, button, checkBox, image, label, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { filled, look } from '#ui/controls/look';
import { countdown } from '#ui/text/parts';
import { helpIcon, PAGE } from './daoLvParts';

export class DaoLvYouLiPanelUI extends layout(
  PAGE,
  image('', { skin: 'res/bg/img_youLiBg.png', x: 10, y: 10, width: 594, height: 945 }),
  box('places', { ...filled, mouseThrough: true }),
  image('tanHao', { ...helpIcon, x: 550, y: 22 }),
  image(
    'timgBg',
    { ...look.darkPlate, centerX: 0, y: 24, width: 320, height: 38, visible: false },
    countdown('txt_time', { centerY: 0, width: 320, align: 'center', color: '#fbf9fa' }),
  ),
  movieBitmap('_eff', { source: 'res/animation/DaoLvYouLiEff.json', x: 190, y: 744 }),
  button('btn_yl', { skin: 'daoLv/btn_yl.png', stateNum: 1, centerX: 0, y: 766, width: 128, height: 128 }),
  box(
    'valBox',
    { centerX: 0, y: 900, width: 220, height: 44 },
    image('tlBg', { ...look.darkPlate, ...filled }),
    box(
      'btn_add',
      filled,
      label('txt_num', { ...look.outlined, x: 16, centerY: 0 }),
      button('', { skin: 'common/btn_add.png', right: 0, centerY: 0 }),
    ),
  ),
  image('', { ...look.darkPlate, x: 432, y: 900, width: 160, height: 44 }),
  checkBox('btn_check', { ...look.checkBox, label: '十连游历', labelColors: '#fbf9fa', x: 442, y: 905 }),
) {}
