import { ItemConfig } from '#data/items/ItemConfig';
import { ItemVO } from '#data/items/ItemVO';
import type { PetInfo } from '#data/roles/PetModeVO';
import type { PetExtAttrVO } from '#proto';
import type { ItemGridHBox } from '#ui/items/ItemGridHBox';

const PER_ROW = 4;

const FIRST_WITH_TWO_ROWS = 5;

export const hasSecondRow = ({ quality }: PetInfo) => quality >= FIRST_WITH_TWO_ROWS;

/** An extra attribute as cells show it. Without one it is a free place. */
export function attributeItem(attribute: Omit<PetExtAttrVO, 'id'> | undefined, freeIcon = 'wenhui'): ItemVO {
  const { key: icon = freeIcon, quality = 0, level = 0, value: para } = attribute ?? {};
  return Object.assign(new ItemVO(), { bigType: ItemConfig.EXTRA_ATTR, icon, quality, level, para });
}

/** The same, marked when it is not the one that stood in its place. */
export function changedItem(attribute: PetExtAttrVO, before: PetExtAttrVO | undefined): ItemVO {
  const isNew = before?.key !== attribute.key || before.quality !== attribute.quality;
  return Object.assign(attributeItem(attribute), { isNew });
}

/** Fills the two rows of a view with the extra attributes of a hero. A single row stands in the middle. */
export function showExtraAttributes(view: Record<'itemBox1' | 'itemBox2', ItemGridHBox>, hero: PetInfo): void {
  const row = (first: number, freeIcon: string) =>
    Array.from({ length: PER_ROW }, (_, place) => attributeItem(hero.extAttrs[first + place], freeIcon));
  view.itemBox1.dataSource = row(0, 'wenhui');
  view.itemBox2.dataSource = row(PER_ROW, 'wen');
  view.itemBox2.visible = hasSecondRow(hero);
  view.itemBox1.y = hasSecondRow(hero) ? 0 : view.itemBox2.y / 2;
}
