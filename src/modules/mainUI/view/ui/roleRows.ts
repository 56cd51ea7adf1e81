import { box, button, type FreeName, hbox, image, label, part } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { filled } from '#ui/controls/look';
import { CellLayer } from '#ui/items/CellLayer';
import { itemGrid } from '#ui/items/parts';
import { fontImage, mhtml } from '#ui/text/parts';
import { flyDigits, smallDigits } from './mainDigits';
import { darkPlate, light } from './mainLook';

const cellLayer = part(CellLayer);
const BAR = { x: 232, y: 70, width: 472, height: 22 };

/** Realm, level and experience, and under them the base attributes. */
export const growthRows = [
  hbox(
    '',
    { x: 14, y: 64, height: 34, space: -12, align: 'middle' },
    image('lq', { width: 76, height: 34 }),
    image('lqStage', { width: 76, height: 34 }),
  ),
  fontImage('fontLevel', { ...smallDigits, x: 150, y: 70, width: 78, align: 'center' }),
  image('xwBg', { ...BAR, skin: 'mainUI/img_xwBg.png' }),
  image('xwProcess', { ...BAR, skin: 'mainUI/img_xwProcess.png' }),
  box(
    'xwBox',
    { ...BAR, mouseEnabled: false },
    fontImage('xwNum', { ...smallDigits, centerX: 0, centerY: 0 }),
    fontImage('lblFlyExp', { ...flyDigits, right: 40 }),
  ),
  movieBitmap('xwEff', { alignCenter: true, visible: false }),
  box('boxBase', { x: 30, y: 108, width: 620, height: 30, mouseEnabled: false }),
  button('btn_sx', { skin: 'common/btn_xiang.png', x: 666, y: 104, width: 38, height: 38 }),
] as const;

const STEP = { x: 71, y: 84 };
const column = (slot: number) => ((slot - 1) % 6) * STEP.x;
const row = (slot: number) => Math.floor((slot - 1) / 6) * STEP.y;

function slot<const Slot extends number>(number: Slot) {
  const [x, y] = [column(number), row(number)];
  return [
    image('', { skin: `mainUI/img_slot${number}.png`, x, y, width: 64, height: 64 }),
    itemGrid<`grid${Slot}`, []>(`grid${number}` as FreeName<`grid${Slot}`>, { x, y, width: 64, height: 64 }),
    label<`txt_grid${Slot}`, []>(`txt_grid${number}` as FreeName<`txt_grid${Slot}`>, {
      x: x - 4,
      y: y + 65,
      width: 72,
      align: 'center',
      fontSize: 15,
    }),
  ] as const;
}

export const equipBox = box(
  'equipBox',
  { x: 150, y: 146, width: 420, height: 168 },
  ...slot(1),
  ...slot(2),
  ...slot(3),
  ...slot(4),
  ...slot(5),
  ...slot(6),
  ...slot(7),
  ...slot(8),
  ...slot(9),
  ...slot(10),
  ...slot(11),
  ...slot(12),
  cellLayer('itemIconLay', {}),
  cellLayer('itemEffLay', {}),
  cellLayer('txtLayer', {}),
);

/** They shrink about their middle while they are pressed. */
const niche = { y: 228, width: 132, height: 164, anchorX: 0.5, anchorY: 0.5 };
const nicheGround = image('', { skin: 'mainUI/img_niche.png', width: 132, height: 164 });
const caption = { ...light, color: '#ffe9a8', font: 'KaiTi', x: 10, y: 6, width: 118, align: 'center' } as const;

/** The mount and the fighting hero, on both sides of the equipment. */
export const companions = [
  box(
    'horseBox',
    { ...niche, x: 76 },
    nicheGround,
    box('horseBody', { x: -14, y: 58, mouseEnabled: false }),
    label('imgTipHorseFight', { ...light, text: '骑乘中', fontSize: 20, centerX: 0, y: 72, visible: false }),
    label('lblHorse', { ...caption, text: '坐骑', x: 7 }),
    image('', { ...darkPlate, x: 4, y: 132, width: 124, height: 28 }),
    mhtml('txt_horseAttr', { x: 8, y: 134, width: 116, color: '#fbf9fa', align: 'center' }),
  ),
  box(
    'xiakeBox',
    { ...niche, x: 644 },
    nicheGround,
    box('xiakeBody', { y: 62, mouseEnabled: false }),
    label('lblXiake', { ...caption, text: '侠客', x: 7 }),
  ),
] as const;

/** The main mission. */
export const taskBox = box(
  'taskBox',
  { x: 6, y: -22, width: 290, height: 72 },
  image('', { skin: 'mainUI/img_taskBg.png', ...filled }),
  itemGrid('giftIcon', { x: 8, y: 8, scaleX: 0.7, scaleY: 0.7, showCount: false, mouseEnabled: false }),
  label('txt_taskLv', { ...light, x: 4, y: 46, width: 58, align: 'right', fontSize: 16 }),
  label('txt_taskInfo', { x: 76, y: 10, width: 200 }),
  label('txt_taskJd', { bold: true, x: 76, y: 40, fontSize: 20 }),
  movieBitmap('effComplete', { x: 145, y: 36, alignCenter: true, visible: false }),
);
