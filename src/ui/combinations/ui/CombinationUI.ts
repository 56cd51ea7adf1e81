/*
 * Lays out two popups and their list cells, with no behaviour of its own. `CombinationEditor` and
 * `CombinationSwitch` extend the dialogs and fill the lists in their render handlers. They reach
 * the parts by the names given here, so both sides must change together.
 */
import { box, button, Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import { filled, look } from '#ui/controls/look';

/** One of the player's combinations, with a record for the cell of each of its places. */
export interface ShownCombination {
  /**
   * Sorts the rows, picks the picture `img_<number>.png` and is what `choose` receives.
   */
  readonly number: number;
  readonly isActive: boolean;
  /**
   * Its length becomes the row's `repeatX`, one column for each record.
   */
  readonly places: readonly object[];
}

const screen = { width: 720, height: 1280 } as const;
const closeArea = label('txt_close', { ...screen, name: 'close' });
const ground = image('', { ...filled, skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12' });

/** A cell of the editor. Its class puts the picture of what can be ticked beneath the tick. */
export class TickCellUI extends layout(
  { width: 99, height: 99 },
  image('img_gou', { skin: 'common/img_gou.png', x: 20, y: 16, visible: false, mouseEnabled: false }),
) {}

/**
 * Five cells of 99 with four gaps of 8 fill the width of 527 exactly, so a wider cell would not
 * fit.
 */
export class CombinationEditorUI extends layoutOf(Dialog)(
  screen,
  closeArea,
  box(
    'box',
    { centerX: 0, centerY: 0, width: 579, height: 500 },
    ground,
    label('txt_tip', { centerX: 0, y: 24, font: 'KaiTi', fontSize: 25, color: '#f7e6b5' }),
    list('_list', {
      cell: TickCellUI,
      x: 26,
      y: 72,
      width: 527,
      height: 320,
      repeatX: 5,
      spaceX: 8,
      spaceY: 8,
      vScrollBarSkin: '',
    }),
    button('btn_yes', { ...look.mainButton, name: 'yes', label: '确 定', centerX: 0, bottom: 24 }),
  ),
) {}

/**
 * `txt_now` and `btn_xieDai` share the right end; `isActive` decides which one shows.
 */
class CombinationRowUI extends layout(
  { width: 684, height: 116 },
  data<ShownCombination>(),
  image('', look.row),
  image('rank', { x: 46, anchorX: 0.5, centerY: 0 }),
  list('_list', { x: 88, centerY: 0, repeatY: 1, spaceX: 4 }),
  label('txt_now', { text: '当前', font: 'KaiTi', fontSize: 30, color: '#2c925b', right: 58, centerY: 0 }),
  button('btn_xieDai', { ...look.mainButton, skin: 'common/btn_157.png', label: '携 带', right: 12, centerY: 0 }),
) {}

/**
 * Three rows of 116 with two gaps of 8 make the height of 364.
 */
export class CombinationSwitchUI extends layoutOf(Dialog)(
  screen,
  closeArea,
  box(
    'box',
    { centerX: 0, centerY: 0, width: 708, height: 390 },
    ground,
    list('_list', { cell: CombinationRowUI, x: 12, y: 13, width: 684, height: 364, spaceY: 8, vScrollBarSkin: '' }),
  ),
) {}
