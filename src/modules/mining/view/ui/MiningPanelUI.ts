import { box, button, data, image, label, layout, list } from '#engine';
import type { NewMiningMain_C } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { emblemButton, namedPlate } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';
import { MinerCardUI } from './MinerCardUI';
import { MiningResourceUI } from './MiningResourceUI';

const MINE = { y: 10, width: 282, height: 176 };
const picture = { x: 4, y: 46, width: 120, height: 120 };
const lines = { cell: MiningResourceUI, x: 124, y: 46, spaceY: 2 };
const title = { font: 'KaiTi', fontSize: 25, color: '#8a4b1c', x: 14, y: 10 };
const onScene = { stroke: 3, strokeColor: '#111d22', color: '#fbf9fa' };

export class MiningPanelUI extends layout(
  { width: 614, height: 930 },
  data<NewMiningMain_C>(),
  box(
    'boxCurr',
    { ...MINE, centerX: -146 },
    image('', look.inset),
    label('curName', { ...title, width: 254 }),
    image('imgCurrMining', picture),
    list('currResBox', lines),
  ),
  box(
    'boxNext',
    { ...MINE, centerX: 146 },
    image('', look.inset),
    label('nextName', { ...title, width: 136 }),
    label('lblCond', { right: 12, width: 110, align: 'right', y: 13, fontSize: 20, color: '#e74444' }),
    image('imgNextMining', { ...picture, gray: true }),
    list('nextResBox', lines),
  ),
  box(
    '',
    { y: 196, width: 614, height: 260 },
    image('', { skin: 'mining/img_shaft.png', width: 614, height: 260 }),
    namedPlate('lblMininigName', { x: 330, y: 10, width: 240 }),
    image('imgStone', { x: 176, y: 84, width: 120, height: 120 }),
    image('currDigMiner', { x: 30, y: 12, width: 180, height: 195 }),
    movieBitmap('movie', {
      source: 'res/animation/digMine.json',
      x: 222,
      y: 140,
      alignCenter: true,
      rateGapTime: 50,
      visible: false,
    }),
    label('currDigJia', { ...onScene, x: 50, y: 194, width: 140, align: 'center', fontSize: 21 }),
    image('', { ...look.darkPlate, x: 322, y: 66, width: 256, height: 144 }),
    list('currDigBox', { ...lines, x: 334, y: 76, width: 240 }),
    image('', { skin: 'common/img_alphaBg.png', width: 614, height: 34, bottom: 0 }),
    mhtml('htmlGailv', { color: '#fbf9fa', width: 614, bottom: 6, align: 'center', fontSize: 20 }),
  ),
  image('', { ...look.inset, left: 20, right: 20, top: 466, bottom: 364 }),
  itemGridHBox('itemToday', { type: 3, space: 8, x: 34, y: 476, width: 390, height: 82 }),
  button('btnGet', {
    ...look.mainButton,
    label: '领 取',
    labelSize: 28,
    right: 32,
    y: 490,
    width: 142,
    height: 52,
    disabled: true,
  }),
  list('miners', { cell: MinerCardUI, x: 20, y: 572, repeatX: 3, spaceX: 11 }),
  mhtml('htmlTip', {
    x: 20,
    y: 846,
    width: 190,
    height: 74,
    wordWrap: true,
    fontSize: 18,
    leading: 4,
    color: '#74848e',
  }),
  button('btnPai', { ...look.mainButton, label: '派遣', labelSize: 28, centerX: 0, bottom: 28, visible: false }),
  image('imgYpq', { skin: 'mining/img_ypq.png', centerX: 0, bottom: 12, visible: false }),
  emblemButton('btnPriv', 'mining/btn_priv.png', { right: 24, bottom: 16 }),
) {}
