import { data, image, label, layout, list } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { podium } from '#modules/contest/view/ui/podium';
import type { LunDaoRank_C } from '#proto';
import { look } from '#ui/controls/look';
import { groupBox } from '../groupBox';
import { LunDaoRankItemUI } from './LunDaoRankItemUI';

export class LunDaoRankUI extends layout(
  { width: 614, height: 962 },
  data<LunDaoRank_C>(),
  image('', { skin: 'lunDao/img_rankStage.png', x: 8, y: 4, width: 598, height: 420 }),
  podium({ y: 34, width: 598 }),
  groupBox({ x: 16, y: 14 }),
  image('', { ...look.inset, left: 8, right: 8, top: 430, bottom: 80 }),
  image(
    '',
    { ...contestLook.heads, x: 8, y: 430, width: 598 },
    label('', { text: '排名', x: 36, centerY: 0 }),
    label('', { text: '玩家', x: 208, centerY: 0 }),
    label('', { text: '问道积分', right: 36, centerY: 0 }),
  ),
  list('list', { cell: LunDaoRankItemUI, x: 16, y: 476, width: 582, height: 398, spaceY: 4, vScrollBarSkin: '' }),
  label('lblMyRank', { x: 30, y: 890 }),
  label('lblMyScore', { right: 30, y: 890 }),
  label('lblNote', { centerX: 0, y: 924, fontSize: 20, color: '#b5541c' }),
) {}
