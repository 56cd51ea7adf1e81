import { box, button, data, image, label, layout, part } from '#engine';
import type { RuneMainVO } from '#proto';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { costLine, itemGrid, itemList } from '#ui/items/parts';
import { fontImage } from '#ui/text/parts';

export interface Runes {
  /** By slot. */
  readonly inlaid: ReadonlyMap<number, RuneMainVO>;
  readonly bag: readonly RuneMainVO[];
  readonly power: number;
}

const middle = { centerX: 0, centerY: 0 } as const;
const words = { centerY: 0, fontSize: 21 } as const;

export class RuneItemUI extends layout(
  { width: 100, height: 100 },
  image('', { skin: 'rune/img_item.png', width: 100, height: 100 }),
  itemGrid('item', { ...middle, visible: false, mouseEnabled: false, mouseAbled: false }),
  image('lock', { skin: 'common/img_lock2.png', centerX: 0, centerY: -8, visible: false }),
  image('btnAdd', { ...middle, skin: 'rune/img_add.png', visible: false }),
  costLine('cost', { width: 100, bottom: 0, showNeed: true, showNumBg: true, visible: false, mouseEnabled: false }),
) {}

export class RuneAttrItemUI extends layout(
  { width: 198, height: 31 },
  image('', { skin: 'rune/img_attBg.png', width: 198, height: 31 }),
  label('lblName', { ...words, x: 14, width: 84 }),
  label('lblValue', { ...words, right: 14, width: 82, align: 'right', color: '#ca6e24' }),
  label('lblLock', { ...words, centerX: 0 }),
) {}

const slot = part(RuneItemUI);
const row = part(RuneAttrItemUI);

const namePlate = (name: string, x: number, y: number) =>
  box(
    '',
    { x, y, width: 44, height: 64 },
    image('', { skin: 'rune/img_nameBg.png', width: 44, height: 64 }),
    label('', { ...middle, text: [...name].join('\n'), font: 'KaiTi', color: '#f7e6b5' }),
  );

export class RunePanelUI extends layout(
  { width: 615, height: 974 },
  data<Runes>(),
  image('', { skin: 'rune/bg.png', width: 614, height: 384 }),
  slot('item1', { x: 200, y: 8 }),
  slot('item2', { x: 314, y: 8 }),
  slot('item3', { x: 74, y: 86 }),
  slot('item4', { x: 74, y: 198 }),
  slot('item5', { x: 440, y: 86 }),
  slot('item6', { x: 440, y: 198 }),
  slot('item7', { x: 200, y: 276 }),
  slot('item8', { x: 314, y: 276 }),
  image('', { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', centerX: 0, y: 146, width: 220, height: 92 }),
  image('', { skin: 'common/power2.png', centerX: 0, y: 154 }),
  fontImage('fontPower', {
    skin: 'common/numPower.png',
    chars: '0123456789.万亿',
    gap: -14,
    numGap: -32,
    centerX: 0,
    y: 194,
  }),
  button('btnTip', { skin: 'common/img_notice.png', stateNum: 1, x: 14, y: 14 }),
  box(
    '',
    { x: 13, y: 390, width: 589, height: 158 },
    image('', look.row),
    namePlate('朱雀', 30, 12),
    row('attr1', { x: 80, y: 12 }),
    row('attr2', { x: 80, y: 45 }),
    namePlate('青龙', 312, 12),
    row('attr3', { x: 362, y: 12 }),
    row('attr4', { x: 362, y: 45 }),
    namePlate('白虎', 30, 82),
    row('attr5', { x: 80, y: 82 }),
    row('attr6', { x: 80, y: 115 }),
    namePlate('玄武', 312, 82),
    row('attr7', { x: 362, y: 82 }),
    row('attr8', { x: 362, y: 115 }),
  ),
  tabPlus('tab', {
    skin: 'common/tab_plus5.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'rune/lbl1.png,rune/lbl2.png,rune/lbl3.png,rune/lbl4.png',
    centerX: 0,
    y: 552,
    space: 8,
  }),
  itemList('itemlist', {
    x: 13,
    y: 614,
    width: 589,
    height: 292,
    type: 8,
    repeatX: 6,
    repeatY: 3,
    spaceX: 5,
    spaceY: 5,
    isDragEnable: false,
    isDropEnable: false,
  }),
  button('btnRemoveall', { ...look.sideButton, label: '一键卸下', labelSize: 28, centerX: -130, bottom: -2 }),
  button('btnHecheng', { ...look.mainButton, label: '一键合成', labelSize: 28, centerX: 130, bottom: -2 }),
) {}
