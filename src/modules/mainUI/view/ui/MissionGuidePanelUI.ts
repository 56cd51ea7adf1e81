import { image, label, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

export class MissionGuidePanelUI extends layout(
  { width: 634, height: 203, centerX: 0, bottom: 248 },
  image('bg', { skin: 'mainUI/img_pop.png', sizeGrid: '30,30,30,30', width: 634, height: 202 }),
  label('txt_name', { x: 34, y: 26, color: '#ed8907', font: 'KaiTi' }),
  mhtml('txt_desc', { x: 34, y: 66, width: 566, height: 112, wordWrap: true, leading: 8 }),
  image('jt', { skin: 'mainUI/img_jt.png', right: 30, bottom: 22 }),
) {}
