import { HtmlUtil } from '#core/text/HtmlUtil';
import type { GongMingGroupVO } from '#data/growth/FaBaoConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { ClientConst } from '#tables/ClientConst';

const SIZE = 22;

/** Whether all members of a group have reached a treasure level, and "(2/3)" as markup. */
export function progressOf({ gridArr }: GongMingGroupVO, needed: number): { isMet: boolean; text: string } {
  const have = gridArr.filter(({ vo }) => vo && vo.level >= needed).length;
  const isMet = have >= gridArr.length;
  const color = isMet ? ClientConst.GREEN : ClientConst.RED;
  return { isMet, text: HtmlUtil.font(`(${have}/${gridArr.length})`, color, SIZE) };
}

/** The bonus of a resonance level, as markup. A group that is not active shows that of level 1. */
export function bonusOf({ pzVO }: GongMingGroupVO, level: number, color: string): string {
  const attributes = AttrUtil.atLevel(pzVO.att, level, pzVO.upAtt);
  return AttrUtil.getAttrDes(attributes, color, color, true, { separator: '', nameSize: SIZE, valueSize: SIZE });
}
