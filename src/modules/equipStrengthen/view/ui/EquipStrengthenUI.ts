import { box, button, data, image, label, layout } from '#engine';
import type { EquipStrengthenMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';

const FIRE = { x: 307, y: 292 };
const RADIUS = 240;
const CELL = 98;

/** Clockwise round the fire, from the left of the top. */
function slot(number: number) {
  const angle = ((30 * number - 135) * Math.PI) / 180;
  const corner = (middle: number, share: number) => Math.round(middle + RADIUS * share - CELL / 2);
  return { name: `${number}`, x: corner(FIRE.x, Math.cos(angle)), y: corner(FIRE.y, Math.sin(angle)) };
}

const side = { width: 240, align: 'center' } as const;
const head = { ...side, y: 14, font: 'KaiTi', fontSize: 26 } as const;
const mainButton = { ...look.mainButton, x: 222, y: 958, width: 170 } as const;

export class EquipStrengthenUI extends layout(
  { width: 614, height: 1034 },
  data<EquipStrengthenMain_C>(),
  image('', { skin: 'res/bg/img_equipStrengthBg.png', width: 614, height: 584 }),
  image('', { skin: 'equipStrengthen/img_ring.png', x: FIRE.x - 246, y: FIRE.y - 246, width: 492, height: 492 }),
  movieBitmap('effFire', { ...FIRE, scaleX: 1.2, scaleY: 1.2, alignCenter: true, mouseEnabled: false }),
  image('', { skin: 'equipStrengthen/img_anvil.png', centerX: 0, y: 316, width: 150, height: 150 }),
  itemGrid('item1', slot(1)),
  itemGrid('item2', slot(2)),
  itemGrid('item3', slot(3)),
  itemGrid('item4', slot(4)),
  itemGrid('item5', slot(5)),
  itemGrid('item6', slot(6)),
  itemGrid('item7', slot(7)),
  itemGrid('item8', slot(8)),
  itemGrid('item9', slot(9)),
  itemGrid('item10', slot(10)),
  itemGrid('item11', slot(11)),
  itemGrid('item12', slot(12)),
  image('imgSelect', {
    skin: 'common/img_select.png',
    sizeGrid: '10,10,10,10',
    width: 108,
    height: 108,
    tint: 0x66ffd8,
    visible: false,
    mouseEnabled: false,
  }),

  label('', { text: '更换装备不影响淬炼效果', centerX: 0, y: 598, fontSize: 21, color: '#556067' }),
  button('btnHelp', { skin: 'common/img_notice.png', stateNum: 1, x: 434, y: 591, width: 36, height: 36 }),
  image(
    '',
    { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', x: 20, y: 636, width: 574, height: 48 },
    label('lblStage', { x: 40, centerY: 0, font: 'KaiTi', fontSize: 28, color: '#f7e6b5' }),
    label('lblParam', { right: 40, centerY: 0, color: '#fbf9fa' }),
  ),
  box(
    '',
    { x: 20, y: 692, width: 574, height: 164 },
    image('', look.inset),
    label('lblOldStage', { ...head, x: 20 }),
    label('lblNewStage', { ...head, x: 314, color: ClientConst.GREEN }),
    attributeList('params', {
      x: 20,
      y: 54,
      width: 534,
      height: 100,
      columns: 2,
      spaceX: 54,
      spaceY: 8,
      align: 'center',
    }),
  ),
  label('lblBottom', { centerX: 0, y: 872, fontSize: 22, color: '#9a5b1e' }),
  button('btnUpgrade', { ...mainButton, label: '淬 炼' }),
  button('btnUpstage', { ...mainButton, label: '进 阶', visible: false }),
  button('btnGongming', {
    skin: 'equipStrengthen/btn_gongming.png',
    stateNum: 1,
    x: 20,
    y: 926,
    width: 92,
    height: 92,
  }),
) {}
