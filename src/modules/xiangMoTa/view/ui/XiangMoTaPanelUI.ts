import { box, button, type FreeName, image, label, layout, list, part } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { MonsterFigure } from '#ui/bodies/MonsterFigure';
import { look } from '#ui/controls/look';
import { emblemButton, namedPlate, sectionTitle } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { countdown } from '#ui/text/parts';
import { bonusRows } from './XiangMoTaAttrGridUI';

const rewards = <Name extends string>(name: FreeName<Name>, title: string, x: number) =>
  box(
    '',
    { x, y: 402, width: 280, height: 142 },
    image('', look.inset),
    sectionTitle(title, { centerX: 0, y: 8 }),
    itemGridHBox(name, { type: 3, space: 8, x: 8, y: 52, width: 264, height: 82, align: 'center' }),
  );

export class XiangMoTaPanelUI extends layout(
  { width: 614, height: 930 },
  image('', { skin: 'xiangMoTa/img_scene.png', width: 614, height: 390 }),
  image('', { skin: 'xiangMoTa/img_dizuo.png', x: 187, y: 288, width: 240, height: 90 }),
  part(MonsterFigure)('bodySp', { x: 307, y: 326, bodyScale: 0.45, scaleX: -1 }),
  namedPlate('txt_floor', { centerX: 0, y: 14 }),
  image(
    'monsterPlate',
    { ...look.darkPlate, right: 30, y: 340, width: 140, height: 34 },
    label('', { text: '妖兽信息', color: '#fbf9fa', x: 12, centerY: 0 }),
  ),
  button('tanHao', { skin: 'common/btn_xiang.png', right: 12, y: 336 }),
  emblemButton('btn_rank', 'xiangMoTa/btn_rank.png', { x: 12, y: 10 }),
  emblemButton('btn_gift', 'xiangMoTa/btn_gift.png', { right: 12, y: 10 }),
  rewards('_list1', '首通奖励', 20),
  rewards('_list2', '挑战奖励', 314),
  sectionTitle('加成', { centerX: 0, y: 556 }),
  list('_list3', { ...bonusRows, y: 600, height: 206, selectEnable: false, vScrollBarSkin: '' }),
  countdown('txt_time', { x: 107, width: 400, y: 816, align: 'center', fontSize: 21, color: '#2c925b' }),
  label('txt_max', { text: '已到达最高关卡', font: 'KaiTi', fontSize: 30, centerX: 0, bottom: 34, visible: false }),
  button('btn_fight', { ...look.mainButton, label: '继续挑战', labelSize: 28, centerX: 0, bottom: 20 }),
  emblemButton('btn_set', 'xiangMoTa/btn_yuse.png', { x: 484, y: 828 }),
  movieBitmap('circle', { x: 526, y: 868, alignCenter: true, rateGapTime: 80, mouseEnabled: false, visible: false }),
) {}
