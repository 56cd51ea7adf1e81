import { box, type FreeName, image, label, layout, part } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { buttonPlus } from '#ui/controls/parts';
import { fontImage } from '#ui/text/parts';
import { QualityRow } from './QualityRow';

const AREA = { width: 603, height: 818 };
const BAR = { x: 90, y: 16, width: 424, height: 30, sizeGrid: '0,12,0,12' };
const inert = { mouseEnabled: false };

const tool = <Name extends string>(mark: FreeName<Name>, skin: string, [name, text]: readonly string[], x: number) =>
  box(
    '',
    { x, y: 838, width: 300, height: 60 },
    image('', { skin, width: 56, height: 56 }),
    label('', { text: name, x: 60, y: 2, fontSize: 21, color: '#8a4b1c' }),
    label(mark, { x: 150, y: 2, fontSize: 21 }),
    label('', { text, x: 60, y: 32, fontSize: 18 }),
  );

export class HuntGameUI extends layout(
  { width: 614, height: 904 },
  box(
    'boxScene',
    { ...AREA, x: 5, y: 6, clip: { x: 0, y: 0, ...AREA } },
    image('bg', AREA),
    box('things', { ...AREA, ...inert }),
  ),
  box(
    '',
    { ...AREA, ...inert, x: 5, y: 6 },
    image('probg', { ...BAR, skin: 'common/progBig.png' }),
    image('pro', { ...BAR, skin: 'common/progBig$progress.png' }),
    fontImage('lblPro', { skin: 'huntGame/font_time.png', chars: '0123456789:', gap: 1, centerX: 0, y: 19 }),
    image(
      '',
      { ...look.darkPlate, x: 14, y: 54, width: 575, height: 42 },
      label('', { text: '已狩猎:', x: 12, centerY: 0, fontSize: 21, color: '#f7e6b5' }),
      part(QualityRow)('kills', { x: 100, centerY: 0 }),
    ),
    buttonPlus(
      'btnShoot',
      { skin: 'huntGame/img_jainbg.png', stateNum: 1, centerX: 0, bottom: -8, width: 110, height: 110 },
      image('imgGong', {
        skin: 'huntGame/img_gong.png',
        x: 55,
        y: 55,
        width: 130,
        height: 130,
        anchorX: 0.5,
        anchorY: 0.5,
        rotation: -90,
      }),
      movieBone('gongEff', { source: 'res/ui/huntGame/eff/hunt_gong.skel', x: 55, y: 55, visible: false }),
    ),
    box('flyLayer', AREA),
    image('imgStart', { centerX: 0, centerY: -40 }),
  ),
  tool('lblActive1', 'hunt/img_ye.png', ['特制诱饵', '高级猎物出现几率+50%'], 16),
  tool('lblActive2', 'hunt/img_dao.png', ['特制猎刀', '结算时兽肉产量提升100%'], 312),
) {}
