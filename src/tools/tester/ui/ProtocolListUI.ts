/*
 * Lays out the page of captured messages: a list under its column titles, a read-only field for
 * text, then the filters and the controls of the capture.
 */
import { button, checkBox, input, label, layout, list } from '#engine';
import { small, smallArea, smallCheck, smallInput, wideButton } from '#tools/ui/toolLook';
import { ItemListUI } from './ItemListUI';

/**
 * Here x counts from the page, but in a row from the list, which stands at 10. So the titles are
 * at 10 + 24 = 34, 10 + 66 = 76 and 10 + 212 = 222, and a column moved in ItemListUI needs its
 * title moved too.
 */
const title = (text: string, x: number) => label('', { ...small, bold: true, text, x, y: 4 });

/**
 * The list's height of 375 holds fifteen rows of 25.
 */
export class ProtocolListUI extends layout(
  { width: 320, height: 650 },
  title('ID', 34),
  title('类名', 76),
  title('时间', 222),
  list('list', { cell: ItemListUI, x: 10, y: 26, width: 300, height: 375, vScrollBarSkin: '' }),
  input('txtMessage', { ...smallArea, editable: false, x: 10, y: 408, width: 300, height: 120 }),
  checkBox('hideHeart', { ...smallCheck, label: '屏蔽心跳', x: 10, y: 538 }),
  checkBox('hideRecive', { ...smallCheck, label: '屏蔽接收', x: 114, y: 538 }),
  checkBox('hideSend', { ...smallCheck, label: '屏蔽发送', x: 218, y: 538 }),
  checkBox('onlySelected', { ...smallCheck, label: '只显示勾选', x: 10, y: 570 }),
  checkBox('hideSelected', { ...smallCheck, label: '屏蔽勾选', x: 114, y: 570 }),
  button('btnClear', { ...wideButton, label: '清理', x: 10, y: 610 }),
  button('btnPause', { ...wideButton, label: '暂停抓包', x: 88, y: 610, width: 86 }),
  label('', { ...small, text: '记录', x: 194, y: 615 }),
  input('txtLimit', { ...smallInput, x: 228, y: 611, width: 60 }),
  label('', { ...small, text: '条', x: 294, y: 615 }),
) {}
