/*
 * Shows the attributes gained by quenching on the left and, from the first level on, the bonus of
 * the reached stage on the right.
 */
import { NumberUtil } from '#core/text/NumberUtil';
import { EquipQuenchConfig } from '#data/items/EquipQuenchConfig';
import { effectRow, fillColumns, frameHeight } from './attributeRows';
import { EquipTitleAttrBoxUI } from './ui/EquipTitleAttrBoxUI';

/**
 * Must equal the `top` of the box round the frame in `EquipTitleAttrBoxUI`, or the measured height
 * is off.
 */
const TITLE_HEIGHT = 40;

/** What quenching has added to a piece of equipment. */
export class EquipTitleAttrBox extends EquipTitleAttrBoxUI {
  protected override onData(): void {
    const { refineAttrs = [], refineLv = 0 } = this.dataSource ?? {};
    // Level 0 has no stage, so the right column stays empty.
    const grade = refineLv > 0 ? EquipQuenchConfig.getInstance().getStageMode(refineLv) : undefined;
    const bonus = grade && `所有装备基础属性+${NumberUtil.performat(grade.gradeAttribute2)}`;
    fillColumns(this, refineAttrs, bonus ? [effectRow(`淬炼${refineLv}阶`, '', bonus)] : []);
  }

  protected override measureHeight(): number {
    return TITLE_HEIGHT + frameHeight(this);
  }
}
