import { box, image, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { chatLine, digging, hubs, overScene, strip } from './buttonRows';
import { companions, equipBox, growthRows, taskBox } from './roleRows';
import { topBar } from './topBar';

/** Its edges are drawn on to those of the stage, so it lies there twice: once for either side. */
const ground = { skin: 'mainUI/img_downBg.png', y: 56, width: 720, height: 492 };

export class MainUIViewUI extends layout(
  { width: 720, top: 0, bottom: 0, centerX: 0, mouseThrough: true },
  topBar,
  box(
    'boxDown',
    { width: 720, height: 548, bottom: 0, mouseThrough: true },
    image('imgGroundLeft', ground),
    image('imgGround', ground),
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
