import { button, image, label, layout, list } from '#engine';
import { fontImage, mhtml } from '#ui/text/parts';
import { FightAttributeItemUI } from './FightAttributeItemUI';

const attributes = { cell: FightAttributeItemUI, height: 78, repeatY: 1, hScrollBarSkin: '' };
const left = { ...attributes, x: 15, width: 325 };
const right = { ...attributes, x: 392, width: 320 };
const GAINS = 1249;
const LOSSES = 1326;

const passive = { width: 310, height: 24, fontSize: 20, align: 'center', y: 1217 } as const;
const OFF_SCREEN = -400;

const tool = {
  skin: 'common/btn_4.png',
  labelSize: 14,
  labelColors: '#ead3ad',
  x: 661,
  width: 56,
  height: 36,
  visible: false,
};

export class FightFrameUI extends layout(
  { width: 720, height: 1560, centerX: 0, centerY: 0 },
  image('', { skin: 'fightUI/imgTop.png', width: 720, height: 330, centerX: 0, top: 0, mouseEnabled: false }),
  image(
    '',
    { skin: 'fightUI/imgBottom.png', width: 720, height: 597, centerX: 0, bottom: 0 },
    label('lblClose', {
      top: 207,
      width: 720,
      height: 390,
      fontSize: 23,
      color: '#b5b4b4',
      align: 'center',
      // Above the lists, and on the smallest screen.
      padding: '10,0,0,0',
    }),
  ),
  image(
    '',
    { skin: 'sceneRes/img_huiheBg.png', x: 150, y: 240 },
    fontImage('fontHuihe', {
      skin: 'sceneRes/fontHuihe.png',
      chars: '第0123456789/回合',
      gap: -12,
      numGap: -25,
      align: 'center',
      width: 291,
      height: 44,
      centerX: 0,
      centerY: 0,
    }),
  ),

  image(
    'imgStartBg',
    { skin: 'sceneRes/img_startBg.png', width: 720, height: 202, y: 399, visible: false, mouseEnabled: false },
    image('imgStart', { skin: 'sceneRes/img_start.png', centerX: 0, centerY: 0 }),
  ),
  image(
    'skillBg',
    { skin: 'sceneRes/skillBg.png', x: 213, y: 1077, visible: false, mouseEnabled: false },
    image('skillName', { centerX: 0, centerY: 0 }),
  ),

  list('leftAddList', { ...left, y: GAINS }),
  list('leftRecList', { ...left, y: LOSSES }),
  list('rightAddList', { ...right, y: GAINS }),
  list('rightRecList', { ...right, y: LOSSES }),
  mhtml('html0', { ...passive, x: 17, color: '#2fdc7e' }),
  mhtml('html1', { ...passive, x: 396, color: '#e74444' }),
  mhtml('html2', { ...passive, x: OFF_SCREEN }),
  mhtml('html3', { ...passive, x: OFF_SCREEN }),

  button('btnSpeed', { skin: 'sceneRes/img_speed2.png', stateNum: 1, x: 578, y: 1118 }),
  button('btnJump', { ...tool, label: '跳过', y: 1129 }),
  button('btnData', { ...tool, label: '数据', y: 1176 }),

  image(
    'zhenya',
    { y: 1184, width: 720, height: 376, centerX: 0 },
    image(
      'bgTitle',
      { skin: 'sceneRes/bgJXTitle.png', x: 213, y: 120 },
      image('imgTitle', { centerX: 0, centerY: 0 }),
      image('imgPreFlag', { x: 119, y: -74 }),
    ),
    label('lblJXPlayer', {
      text: '玩家名',
      font: 'SimHei',
      fontSize: 23,
      color: '#fff60f',
      stroke: 3,
      strokeColor: '#8c5c00',
      centerX: 0,
      y: 197,
    }),
    image('', { skin: 'sceneRes/zhenya.png', x: 38, y: 248 }),
    fontImage('fontZy', { skin: 'sceneRes/zhenyaDigit.png', chars: '0123456789.%', x: 535, y: 249 }),
  ),
) {}
