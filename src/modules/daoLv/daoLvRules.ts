import { catalogText } from '#core/globals';
import { entriesOf, numbersOf } from '#core/resources/rows';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { AttrUtil } from '#data/roles/AttrUtil';
import type { TaoistCoupleVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { type CompanionRow, DaoLvConfig, type TalentRow } from './DaoLvConfig';

/** The most gifts or travels at one press. */
export const BATCH = 10;

/** Nothing for a template that the tables do not know. */
export function knownItem(tempId: number | undefined): ItemVO | undefined {
  const item = tempId ? ItemConfig.getInstance().itemVO(tempId) : undefined;
  return item?.bigType ? item : undefined;
}

export const headOf = (row: CompanionRow | undefined): string => (row ? `res/ui/daolv/h${row.resId}.png` : '');
export const giftsOf = (row: CompanionRow | undefined): number[] => entriesOf(row?.prop).map(([id]) => Number(id));
export const isHeld = (tempId: number): boolean => ItemConfig.getNumByTempId(tempId) > 0;

export function explain(textId: number): void {
  CommonDescPanel.getInstance().showInfo(catalogText(textId), '道侣');
}

/** Whether she can be fought, unlocked or given something. */
export function wantsAttention({ id, canFight, unlock, needVal, needMax, favorability }: TaoistCoupleVO): boolean {
  const { baseDic, maxLv } = DaoLvConfig.getInstance();
  const takesGifts = favorability > 0 && favorability < maxLv;
  return canFight || (!unlock && needVal >= needMax) || (takesGifts && giftsOf(baseDic.get(id)).some(isHeld));
}

/** Attributes as a gain, in green. */
export function gainText(attributes: string | undefined, size = 22, valuePrefix = '+'): string {
  const { GREEN } = ClientConst;
  const options = { separator: '', valuePrefix, nameSize: size, valueSize: size };
  return AttrUtil.getAttriDes(attributes, GREEN, GREEN, true, options);
}

const percent = (value = 0) => Number((value / 100).toFixed(1));

type Filling = readonly (string | number | undefined)[];
const shareOfItem = ([value, tempId]: number[]): Filling => [percent(value), knownItem(tempId)?.name];

/** By the kind of a talent: what stands for "{0}" and "{1}" in its text. */
const FILLINGS: Readonly<Record<number, (fields: number[], factor: string | number) => Filling>> = {
  1: ([value = 0]) => [value / 100],
  2: shareOfItem,
  3: ([tempId, count = 1]) => [knownItem(tempId)?.name, count],
  4: ([value]) => [percent(value)],
  5: (_, factor) => [factor],
  6: shareOfItem,
};
const ATTRIBUTES = 7;

/** What a talent does, as markup. One that names an unknown item keeps its bare text. */
export function getDesc({ specialEffectsType: kind, effectsText, effectsFactor }: TalentRow): string {
  if (kind === ATTRIBUTES) return gainText(`${effectsFactor}`);
  const filling = FILLINGS[kind]?.(numbersOf(effectsFactor), effectsFactor) ?? [];
  if (filling.includes(undefined)) return effectsText;
  return filling.reduce<string>((text, word, index) => text.replace(`{${index}}`, `${word}`), effectsText);
}
