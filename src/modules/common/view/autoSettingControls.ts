import { ItemConfig } from '#data/items/ItemConfig';
import type { QualityRow } from '#data/scene/GodStoneConfig';
import type { CheckBox, ComboBox, Label } from '#engine';
import { ClientConst } from '#tables/ClientConst';

const qualityText = ({ qualityNime }: QualityRow) => `【${qualityNime}】或以上`;

/** Offers the qualities from which automatic digging or forging keeps a piece, each in its colour. */
export function offerQualities(combo: ComboBox, rows: readonly QualityRow[]): void {
  combo.labels = rows.map(row => `${qualityText(row)}|${ItemConfig.getQualityColor(row.quality)}`);
}

export function showQuality(combo: ComboBox, row: QualityRow): void {
  Object.assign(combo, { label: qualityText(row), labelColors: ItemConfig.getQualityColor(row.quality) });
}

/** Lets the handler hear of an entry even if it was chosen before. */
export function chooseAnew(combo: ComboBox, index: number): void {
  combo.intSelectIndex = -1;
  combo.selectedIndex = index;
}

/** Ticks "同时" or "或", or neither while there are no two conditions to join. */
export function showJoin(panel: { chkAnd: CheckBox; chkOr: CheckBox }, needsBoth: boolean | undefined): void {
  panel.chkAnd.selected = needsBoth === true;
  panel.chkOr.selected = needsBoth === false;
}

/** Tells that the card which a setting needs is held, or else is a link to it. */
export function showCardLink(link: Label, isHeld: boolean, invitation: string): void {
  const words = isHeld
    ? { text: '（已激活）', color: ClientConst.GREEN }
    : { text: invitation, color: ClientConst.RED };
  Object.assign(link, words, { underline: !isHeld, mouseEnabled: !isHeld });
}
