import { box, button, image, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import { barDigits } from '#ui/text/barDigits';
import { bandHeading } from '#ui/text/headings';
import { fontImage } from '#ui/text/parts';
import { levelDigits, meritNote, RankFigureUI, SuppressionBadgeUI } from './rankParts';

const bar = { x: 38, y: 784, width: 538, height: 24 } as const;
const lines = { y: 58, height: 116, spaceY: 10, align: 'center', isCentred: true } as const;

export class JunXianLevelPanelUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'res/bg/img_junXianBg.png', width: 614, height: 330 }),
  image('bg2', { centerX: 0, y: 10, width: 320, height: 320, visible: false }),
  part(RankFigureUI)('body', { centerX: 0, y: 130 }),
  image('', { skin: 'junXian/img_mzd.png', centerX: 0, y: 314, width: 320, height: 68 }),
  image('imgJx', { x: 307, y: 348, anchorX: 0.5, anchorY: 0.5 }),
  part(SuppressionBadgeUI)('box3', { right: 20, y: 20 }),
  box(
    '',
    { x: 20, y: 396, width: 574, height: 112 },
    image('', look.inset),
    bandHeading('特殊效果', 12),
    label('txt_desc', { centerX: 0, y: 66, fontSize: 22 }),
  ),
  box(
    '',
    { x: 20, y: 520, width: 574, height: 186 },
    image('', look.inset),
    bandHeading('属性加成', 12),
    attributeList('txt_attr1', { ...lines, x: 30, width: 514, columns: 2, spaceX: 60, separator: '+' }),
    attributeList('txt_attr3', { ...lines, x: 157, width: 260, columns: 1, visible: false }),
  ),
  fontImage('txt_lv', { ...levelDigits, centerX: 0, y: 728 }),
  image('jdBg', { ...bar, skin: 'junXian/img_jdBg.png' }),
  image('jd', { ...bar, skin: 'junXian/img_jd.png' }),
  fontImage('txt_jd', { ...barDigits, centerX: 0, y: 785 }),
  image('max', { skin: 'junXian/img_max.png', centerX: 0, y: 828, visible: false }),
  button('btn_get', { ...look.mainButton, label: '获取军功', labelSize: 28, centerX: 0, y: 846 }),
  label('txt_tip', meritNote),
) {}
