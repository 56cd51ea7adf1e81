import { NumberUtil } from '#core/text/NumberUtil';
import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { MiningMonItemUI } from './ui/MiningMonItemUI';

/** The types of attributes that a monster is known for: one to fight with, one to resist. */
const TYPES = [2, 3];

function strongest(attributes: readonly AttributeEntry[], type: number): string[] {
  const ofType = attributes.filter(({ key }) => AttrConfig.typeOf(key) === type);
  const [best] = ofType.sort((a, b) => Number(b.value) - Number(a.value));
  const definition = best && AttrConfig.getAttrCfg(best.key);
  return definition ? [definition.attText2 || definition.name] : [];
}

/** A monster of a formation, standing at the item's place, with what it is best at. */
export class MiningMonItem extends MiningMonItemUI {
  show(templateId: number, place: number, scale: number): void {
    this.sp.bodyScale = scale;
    this.sp.showMonster(templateId);
    const attributes = AttrUtil.getAttrVOs(this.sp.monster?.attribute) ?? [];
    this.lblNum.text = NumberUtil.toChineseNum(place + 1);
    this.lblAtt.text = TYPES.flatMap(type => strongest(attributes, type)).join('\n');
  }
}
