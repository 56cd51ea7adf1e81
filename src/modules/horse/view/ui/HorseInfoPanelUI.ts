import { box, button, image, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';
import { bandHeading } from '#ui/text/headings';
import { StageLineUI } from './StageLineUI';

/** How the mount's popups compare two stages. */
export const comparison = { fontSize: 22, space: 2, isShowRightName: false, nameSuffix: '&nbsp;'.repeat(4) } as const;

const heading = { font: 'KaiTi', color: '#74848e', anchorX: 0.5 } as const;
const columns = [
  label('', { ...heading, text: '当前', x: 190 }),
  label('', { ...heading, text: '下阶', x: 380 }),
] as const;
const rows = { ...comparison, type: 3, x: 60, y: 86 } as const;

export class HorseInfoPanelUI extends layout(
  { width: 614, height: 640 },
  part(StageLineUI)('lvBox', { centerX: 0, y: 20 }),
  label('txt_tip', { centerX: 0, y: 68, fontSize: 22, color: '#ca6e24' }),
  box(
    '',
    { x: 20, y: 108, width: 574, height: 140 },
    image('', look.inset),
    bandHeading('稀有属性加成', 10),
    box('box1', { y: 54 }, ...columns),
    part(AttrCompareBox)('specialAttribute', rows),
    label('txt_wu', { text: '无特殊属性', centerX: 0, y: 76, color: '#74848e', visible: false }),
  ),
  box(
    '',
    { x: 20, y: 260, width: 574, height: 230 },
    image('', look.inset),
    bandHeading('基础属性加成', 10),
    box('box2', { y: 54 }, ...columns),
    part(AttrCompareBox)('baseAttributes', { ...rows, width: 500, height: 132 }),
  ),
  costLine('cost', { centerX: 0, y: 512, width: 210, format: String, visible: false }),
  button('btn_active', { ...look.mainButton, label: '进 阶', centerX: 0, bottom: 24, visible: false }),
) {}
