import { AttrConfig } from '#data/roles/AttrConfig';
import type { AttributeEntry } from '#data/roles/AttrUtil';
import type { VBox } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { AttrRender } from '#ui/rows/AttrRender';
import { AttrRender1 } from '#ui/rows/AttrRender1';

/** The two columns of a frame with attributes. */
interface Columns {
  readonly boxBase: VBox;
  readonly boxFight: VBox;
}

const { ORANGE, GREEN } = ClientConst;
const LEAST_HEIGHT = 155;
const PADDING = 14;

function amountRow({ key, value }: AttributeEntry): AttrRender {
  const row = new AttrRender();
  row.txtCurrName.color = row.txtCurrValue.color = ORANGE;
  row.setLinkData(AttrConfig.getAttrName(key), value);
  return row;
}

/** Lines that say what something does. */
export function effectRow(name: string, value: string | number, description: string): AttrRender1 {
  const row = new AttrRender1();
  row.txtCurrName.color = row.txtCurrValue.color = ORANGE;
  row.txtNextValue.color = GREEN;
  row.setLinkData(name, value, description);
  return row;
}

/** Writes plain amounts into the first column, and what they do into the second. */
export function fillColumns(
  { boxBase, boxFight }: Columns,
  amounts: readonly AttributeEntry[],
  effects: readonly AttrRender1[],
): void {
  boxBase.removeChildren();
  boxFight.removeChildren();
  for (const entry of amounts) boxBase.addChild(amountRow(entry));
  for (const row of effects) boxFight.addChild(row);
}

/** How high the frame round the columns is. */
export function frameHeight({ boxBase, boxFight }: Columns): number {
  const ends = [boxBase, boxFight].map(({ y, height }) => y + height + PADDING);
  return Math.max(LEAST_HEIGHT, ...ends);
}
