/*
 * Fills a two-column frame from the piece in `dataSource`: base amounts go left, and up to two
 * effect rows, worded by the attribute config, go right.
 */
import { AttrConfig } from '#data/roles/AttrConfig';
import type { AttributeEntry } from '#data/roles/AttrUtil';
import { effectRow, fillColumns, frameHeight } from './attributeRows';
import { EquipAttrBoxUI } from './ui/EquipAttrBoxUI';

function describe(entry: AttributeEntry) {
  const { name = '', text = '' } = AttrConfig.getAttrCfg(entry.key) ?? {};
  return effectRow(name, AttrConfig.getAttrFormat(entry), text);
}

/** The attributes of a piece of equipment. */
export class EquipAttrBox extends EquipAttrBoxUI {
  protected override onData(): void {
    const { baseAttrs = [], combatAttrs, resAttrs } = this.dataSource;
    // Either entry may be missing, and `describe` reads `entry.key`, so gaps must go first.
    const effects = [combatAttrs, resAttrs].filter(entry => !!entry);
    fillColumns(this, baseAttrs, effects.map(describe));
  }

  protected override measureHeight(): number {
    return frameHeight(this);
  }
}
