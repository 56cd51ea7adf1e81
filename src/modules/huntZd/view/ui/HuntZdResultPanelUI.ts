import { Dialog, image, label, layoutOf, list } from '#engine';
import { closeTip, ground, title } from '#modules/victory/view/ui/resultParts';
import { HuntZdGridUI } from './HuntZdGridUI';

export class HuntZdResultPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 316, mouseThrough: true },
  image('bg', { ...ground, sizeGrid: '229,0,88,0', top: -74, bottom: -50 }),
  image('img_sl', { ...title, y: -59 }),
  list('list', { cell: HuntZdGridUI, centerX: 0, y: 170, maxWidth: 650, repeatY: 1, spaceX: 16 }),
  label('tipBottom', { ...closeTip, height: 46, bottom: -40 }),
) {}
