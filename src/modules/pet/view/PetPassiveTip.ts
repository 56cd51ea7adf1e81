/*
 * Lists the possible extra attributes, one cell for each pair of attribute and quality. The tables
 * in PetDataManager are the source and the tip's own dataSource is not read, so the content does
 * not depend on the hero on show.
 */
import { numberPairsOf } from '#core/resources/rows';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { PetDataManager } from '#data/roles/PetDataManager';
import { highestValue } from '../petRules';
import { attributeItem } from './parts/extraAttributes';
import { PetPassiveTipUI } from './ui/pet/PetPassiveTipUI';

/** Every extra attribute that a hero may get, at its highest level. */
export class PetPassiveTip extends PetPassiveTipUI {
  constructor() {
    super();
    this.list.renderHandler = cell => {
      cell.item.dataSource = cell.dataSource;
    };
  }

  protected override onData(): void {
    const store = PetDataManager.getInstance();
    const level = store.petBase.extAttrMax;
    // An attribute with three quality pairs yields three cells, and flatMap joins them into one
    // flat list.
    this.list.array = store.getExtAttr().flatMap(({ extraAttKey: key, extraAtt, extraAttUp }) =>
      [...numberPairsOf(extraAtt)].map(([quality, first]) => {
        const itemVO = attributeItem({ key, quality, level, value: `${highestValue(first, extraAttUp)}` });
        return Object.assign(new ItemGridVO(), { itemVO });
      }),
    );
  }
}
