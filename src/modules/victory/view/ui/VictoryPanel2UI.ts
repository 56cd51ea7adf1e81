import { box, Dialog, data, image, label, layoutOf } from '#engine';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { movieBitmap } from '#ui/animation/parts';
import { itemGridHBox } from '#ui/items/parts';
import { portrait } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';
import { closeTip, ground, inert, rewards, title, words } from './resultParts';

const head = { y: 252, width: 104, height: 104, ...inert };
const name = { ...words, centerX: undefined, y: 222, width: 164 } as const;
const ornament = { skin: 'common/img_hwLeft.png', y: 87, ...inert };

export class VictoryPanel2UI extends layoutOf(Dialog)(
  { width: 720, height: 680, mouseThrough: true },
  data<FightResultVO>(),
  image('bg', { ...ground, sizeGrid: '287,0,97,0', top: 0, bottom: -50 }),
  image('img_sl', { ...title, y: 15 }),
  image(
    '',
    { skin: 'res/bg/img_dj.png', x: 236, y: 191, width: 226, height: 198, ...inert },
    movieBitmap('effFight', { source: 'res/animation/fighting.json', x: 113, y: 99, alignCenter: true }),
    image('', { skin: 'res/bg/img_djSwords.png', centerX: 0, centerY: 0, width: 84, height: 84 }),
  ),
  portrait('headLeft', { ...head, centerX: -187 }),
  portrait('headRight', { ...head, centerX: 184 }),
  label('nameLeft', { ...name, x: 91 }),
  label('nameRight', { ...name, x: 463 }),
  box(
    'boxVictory',
    { width: 603, height: 293, centerX: 0, y: 381, mouseThrough: true },
    mhtml('htmlRankUp', { ...words, fontSize: 26, width: 603, y: 22 }),
    image('', { ...ornament, x: 106 }),
    label('', { ...words, text: '奖励获得', fontSize: 25, color: '#f7e6b5', y: 88 }),
    image('', { ...ornament, x: 497, scaleX: -1 }),
    itemGridHBox('itemgrid', { ...rewards, y: 133 }),
  ),
  label('', { ...closeTip, height: 46, bottom: -40 }),
) {}
