/*
 * Lays out a title and, to its right, a green text that wraps in its own column.
 */
import { htmlText, layout } from '#engine';
import { ClientConst } from '#tables/ClientConst';

export class BaoJiaSuitDescItemUI extends layout(
  { width: 550 },
  htmlText('zong', { width: 133, fontSize: 20, color: '#9a5b1e' }),
  htmlText('zongAttr', { x: 137, width: 413, wordWrap: true, fontSize: 20, color: ClientConst.GREEN }),
) {}
