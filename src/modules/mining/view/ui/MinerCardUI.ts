import type { MinerRow } from '#data/contests/MiningConfig';
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

const foot = { y: 230, fontSize: 21 };

export class MinerCardUI extends layout(
  { width: 184, height: 264 },
  data<{ miner: MinerRow; works: boolean }>(),
  image('mcard', look.row),
  label('lblMiner', { x: 8, y: 8, width: 168, align: 'center', font: 'KaiTi', fontSize: 24, color: '#8a4b1c' }),
  image('imgMiner', { centerX: 0, y: 32, width: 120, height: 130 }),
  image('lockMiner', { skin: 'common/img_lock.png', right: 10, y: 40 }),
  mhtml('des', {
    x: 6,
    y: 162,
    width: 172,
    height: 66,
    fontSize: 17,
    leading: 2,
    align: 'center',
    valign: 'middle',
    wordWrap: true,
  }),
  mhtml('lblPrice', { ...foot, width: 184, align: 'center' }),
  label('lblActivate', { ...foot, text: '激 活', color: '#e74444', underline: true, centerX: 0 }),
  label('lblWorking', { ...foot, text: '工作中...', color: '#ca6e24', centerX: 0 }),
  image('selectBox', {
    tint: '#ff5a3c',
    ...look.row,
    skin: 'common/img_select.png',
    visible: false,
    mouseEnabled: false,
  }),
) {}
