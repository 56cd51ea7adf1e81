import { box, image, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { chatLine, digging, hubs, overScene, strip } from './buttonRows';
import { companions, equipBox, growthRows, taskBox } from './roleRows';
import { topBar } from './topBar';

export class MainUIViewUI extends layout(
  { width: 720, top: 0, bottom: 0, centerX: 0, mouseThrough: true },
  topBar,
  box(
    'boxDown',
    { width: 720, height: 548, bottom: 0, mouseThrough: true },
    image('', { skin: 'mainUI/img_downBg.png', y: 56, width: 720, height: 492 }),
    taskBox,
    ...overScene,
    ...companions,
    ...growthRows,
    equipBox,
    ...strip,
    chatLine,
    ...digging,
    ...hubs,
  ),
  movieBitmap('mainUpgradeEff', { rateGapTime: 90, mouseEnabled: false }),
) {}
