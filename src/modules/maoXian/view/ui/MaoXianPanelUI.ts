import { box, button, type FreeName, image, label, layout, list, part } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { MonsterFigure } from '#ui/bodies/MonsterFigure';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { look } from '#ui/controls/look';
import { emblemButton, namedPlate, powerPlate, sectionTitle, uprightPlate } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { MaoXianSyItemUI } from './MaoXianSyItemUI';

const GROUND = 400;

const income = <Name extends string>(name: FreeName<Name>, title: string, x: number) =>
  box(
    '',
    { x, y: 622, width: 280, height: 132 },
    image('', look.inset),
    sectionTitle(title, { centerX: 0, y: 8 }),
    list(name, { cell: MaoXianSyItemUI, centerX: 0, centerY: 20 }),
  );

export class MaoXianPanelUI extends layout(
  { width: 614, height: 900 },
  image('', { skin: 'maoXian/img_scene.png', width: 614, height: 470 }),
  part(RoleDisplay)('body1', { x: 165, y: GROUND, bodyScale: 0.8, mouseEnabled: false, visible: false }),
  part(MonsterFigure)('body2', { x: 430, y: GROUND, bodyScale: 0.8, scaleX: -1 }),
  movieBone('arrival', { source: 'res/animation/fx_lilianjiemian.skel', x: 165, y: GROUND - 130, mouseEnabled: false }),
  namedPlate('txt_mapName', { centerX: 0, y: 14 }),
  uprightPlate('txt_monsterName', { right: 12, y: 74 }),
  powerPlate('power', { x: 308, y: 420 }),
  button('tanHao', { skin: 'common/btn_xiang.png', x: 548, y: 419 }),
  emblemButton('btn_jl', 'maoXian/btn_jl.png', { x: 12, y: 10 }),
  sectionTitle('关卡奖励', { centerX: 0, y: 482 }),
  itemGridHBox('giftList', { type: 2, x: 20, y: 526, width: 574, height: 86, align: 'center' }),
  income('_list1', '当前挂机收益', 20),
  income('_list2', '下一关挂机收益', 314),
  label('txt_link', { centerX: 0, y: 764, fontSize: 21, underline: true }),
  emblemButton('btn_sb', 'maoXian/btn_sb.png', { x: 20, bottom: 12 }),
  emblemButton('btn_zq', 'maoXian/btn_zq.png', { x: 112, bottom: 12 }),
  emblemButton('btn_fs', 'maoXian/btn_fs.png', { right: 20, bottom: 12 }),
  button('btn_fight', { ...look.mainButton, label: '挑 战', centerX: 0, bottom: 24 }),
) {}
