import { box, image, label, layout, list, part } from '#engine';
import { PersonRankItemUI } from './PersonRankItemUI';
import { PersonRankTopItemUI } from './PersonRankTopItemUI';

const place = part(PersonRankTopItemUI);
const bar = { centerX: 0, width: 598 } as const;

export class PersonRankUI extends layout(
  { width: 614, height: 974 },
  image('bg', { skin: 'res/bg/img_publicBg.png', left: 0, right: 0, top: 0, bottom: 12 }),
  image('', { skin: 'res/bg/img_podium.png', left: 0, right: 0, height: 388 }),
  place('rankItem2', { x: 4, y: 66 }),
  place('rankItem3', { x: 400, y: 66 }),
  place('rankItem1', { x: 202, y: 38 }),
  image('listBg', { ...bar, skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12', top: 392, bottom: 62 }),
  image(
    'gridTitleBg',
    { ...bar, skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', y: 392, height: 40 },
    label('', { text: '排名', x: 30, centerY: 0 }),
    label('', { text: '玩家', x: 200, centerY: 0 }),
    label('lblContent', { text: '进度', right: 28, width: 170, centerY: 0, align: 'center' }),
  ),
  list('list', { cell: PersonRankItemUI, centerX: 0, width: 581, top: 438, bottom: 68, vScrollBarSkin: '' }),
  box(
    'bottomBg',
    { ...bar, bottom: 16, height: 40 },
    label('myRank', { x: 30, centerY: 0 }),
    label('myGkId', { right: 28, width: 170, centerY: 0, align: 'center' }),
  ),
) {}
