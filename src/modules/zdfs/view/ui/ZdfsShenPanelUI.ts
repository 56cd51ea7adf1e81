import { box, button, image, label, layout } from '#engine';
import {
  cellAt,
  heroSlot,
  mountSlot,
  powerBar,
  SLOT,
  slot,
  spareSlot,
  treasureSlot,
  wornArts,
  wornPieces,
} from '#modules/checkInfo/view/ui/bodyParts';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

/** The large cells fit into the slots. */
const fitted = { scaleX: SLOT / 98, scaleY: SLOT / 98 };

export class ZdfsShenPanelUI extends layout(
  { width: 614, height: 965 },
  image('', { skin: 'res/bg/img_zdfsShenBg.jpg', width: 614, height: 394 }),
  image('dz', { skin: 'res/bg/img_dz.png', centerX: 0, y: 256 }),
  box('bodySp', { x: 317, y: 304, scaleX: 1.3, scaleY: 1.3 }),
  powerBar({ x: 177, y: 338 }),
  label('txt_ip', { x: 24, y: 12, width: 300, fontSize: 21, color: '#fbf9fa', stroke: 4, strokeColor: '#1d2b2e' }),
  box('boxTreasures', { x: 24, y: 40 }),
  button('btn_lh', { skin: 'zdfs/btn_lh.png', stateNum: 1, right: 16, y: 16, width: 92, height: 92 }),
  image(
    'btn_xxtx',
    { skin: 'zdfs/btn_xxtx.png', right: 24, y: 132, width: 76, height: 76 },
    label('txt_linkName', {
      text: '修仙特性',
      centerX: 0,
      y: 72,
      fontSize: 21,
      color: '#fbf9fa',
      stroke: 4,
      strokeColor: '#1d2b2e',
      underline: true,
    }),
  ),

  wornPieces({ x: 20, y: 454 }),
  box(
    '',
    { x: 400, y: 454, width: 194, height: 284 },
    image('', look.inset),
    heroSlot(cellAt(0, 0)),
    treasureSlot(cellAt(1, 0)),
    image('btn_xueMai', { ...slot, ...cellAt(0, 1) }),
    mountSlot(cellAt(1, 1)),
    spareSlot({ ...cellAt(0, 2), x: 55 }),
    itemGrid('itemPet', { ...cellAt(0, 0), ...fitted }),
    itemGrid('itemLZ', { ...cellAt(0, 1), ...fitted }),
  ),
  wornArts({ x: 20, y: 744 }),
  button(
    'btn_sz',
    { ...look.mainButton, centerX: 0, bottom: 6 },
    image('', { skin: 'zdfs/img_sz.png', centerX: 0, centerY: -2 }),
  ),
  image('ysz', { skin: 'zdfs/img_ysz.png', centerX: 0, bottom: 14 }),

  box(
    'panleAttr',
    { y: 400, width: 614, height: 27 },
    image('', { ...look.row, top: -4, bottom: -4 }),
    box('boxBase', { x: 8, y: -2 }),
    box(
      'boxAttr',
      { x: 8, y: 34, width: 600, visible: false },
      box('boxFight', {}),
      label('lblMoreAttr', { text: '查看更多', centerX: 0, fontSize: 21, color: '#2c925b', underline: true }),
    ),
  ),
  button('btnAttr', {
    skin: 'zdfs/btn_fold.png',
    stateNum: 1,
    x: 307,
    y: 442,
    width: 90,
    height: 24,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
) {}
