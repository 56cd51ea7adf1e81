import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';

export const ATTRIBUTE_SIZE = 22;

/** What the present level gives is written in ink, what the next one will in green. */
export const levelColor = (next = false): string => (next ? '#2c925b' : '#2d3f48');

/** Attributes as markup, "name+value" on a line each. */
export function attributeLines(attributes: readonly AttributeEntry[] | undefined, color: string): string {
  const options = { separator: '+', nameSize: ATTRIBUTE_SIZE, valueSize: ATTRIBUTE_SIZE };
  return AttrUtil.getAttrDes(attributes, color, color, true, options);
}
