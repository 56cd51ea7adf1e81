import { button, data, image, layout, list } from '#engine';
import type { DTUserInfoVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';
import { DongTianGrid } from './DongTianGrid';
import { rowButton } from './landParts';

/** Shrunk, so that all six of a land are seen. */
const treasures = { x: 120, y: 58, width: 430, height: 70, scaleX: 0.79, scaleY: 0.79 } as const;

export class DongTianTanXunItemUI extends layout(
  { width: 596, height: 135 },
  data<DTUserInfoVO>(),
  image('', look.row),
  portrait('head', { x: 14, y: 20, width: 94, height: 94 }),
  image('badge', { skin: 'dongTian/img_collecting.png', x: 14, y: 94, width: 94, height: 28 }),
  mhtml('txt_name', { x: 122, y: 12, width: 330, height: 28, fontSize: 24 }),
  image('', { skin: 'common/img_line.png', x: 118, y: 42, width: 340 }),
  list('_list', { cell: DongTianGrid, ...treasures, spaceX: 2, hScrollBarSkin: '' }),
  button('btn_go', { ...look.mainButton, ...rowButton, label: '前 往', right: 12, centerY: 0 }),
) {}
