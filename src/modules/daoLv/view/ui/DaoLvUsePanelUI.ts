import { button, Dialog, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { smallWindow } from '#ui/controls/plates';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

/** A dialog for using an item. The travels take the shop's dialog instead. */
export class DaoLvUsePanelUI extends layoutOf(Dialog)(
  { width: 540, height: 380, centerX: 0, centerY: 0 },
  ...smallWindow('txt_title', '道具信息'),
  itemGrid('item', { x: 50, y: 96 }),
  mhtml('txt_desc', { x: 170, y: 100, width: 320, height: 116, wordWrap: true }),
  label('txt_num', { text: '数量：1', centerX: 0, y: 226 }),
  button('btn_use', { ...look.mainButton, label: '使 用', centerX: 0, bottom: 36 }),
) {}
