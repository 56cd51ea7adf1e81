import { numbersOf } from '#core/resources/rows';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import type { HuntingBookVO } from '#proto';
import { type BookEntryRow, HuntZdConfig } from '../huntZd/HuntZdConfig';

export interface Piece {
  readonly id: number;
  readonly held: number;
  readonly needed: number;
}

/** The pieces that an entry's next step takes. Activating it takes as many as the step from level 1. */
export function piecesOf({ id, lv, vos }: HuntingBookVO): Piece[] {
  const { tuJianAddDic, tuJianUpDic } = HuntZdConfig.getInstance();
  const needed = tuJianUpDic.get(lv || 1)?.csm ?? 0;
  return numbersOf(tuJianAddDic.get(id)?.combination).map(piece => ({
    id: piece,
    needed,
    held: vos.find(one => one.id === piece)?.num ?? 0,
  }));
}

export const isComplete = ({ lv }: HuntingBookVO) => lv >= HuntZdConfig.getInstance().maxLv;

export const isReady = (entry: HuntingBookVO) =>
  !isComplete(entry) && piecesOf(entry).every(({ held, needed }) => held >= needed);

export function attributesAt({ att, upAtt }: BookEntryRow, level: number): AttributeEntry[] {
  const first = AttrUtil.attributeAdd(AttrUtil.getAttrVOs(att) ?? []);
  return first.map(({ key, value }) => ({ key, value: Number(value) + Math.max(level - 1, 0) * upAtt }));
}
