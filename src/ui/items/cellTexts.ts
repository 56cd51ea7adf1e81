/*
 * Turns a cell's record into the words on and around it: the count, the corner level, the name
 * below and the tip of a click. The functions keep no state, and those that write on the cell give
 * "" when there is nothing to write.
 */
import { ConvertUtil } from '#core/text/ConvertUtil';
import { green } from '#core/text/wording';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { AttrConfig } from '#data/roles/AttrConfig';
import { PetModeVO } from '#data/roles/PetModeVO';
import type { Handler } from '#engine';
import { ClientConst } from '#tables/ClientConst';

const { COIN, DIAMOND, DIAMOND_BIND } = ClientConst;

const levelText = (level: string | number) => `${level}级`;

function amountText(tempId: number, count: number): string {
  if (tempId === COIN) return ConvertUtil.tranGold(count);
  return tempId === DIAMOND || tempId === DIAMOND_BIND ? ConvertUtil.tranStone(count) : ConvertUtil.tranNum(count);
}

/** How many there are, or "" when the cell does not say. */
export function countText({ itemVO: item, num, zeroState, showNum }: ItemGridVO): string {
  // A single item is counted on `showNum` or on a `zeroState` above 0; the latter lets even 0 be
  // written.
  const isSaid = num > 1 || zeroState > 0 || (showNum && num > 0);
  return item && isSaid ? amountText(item.tempId, num) : '';
}

/** The level of a piece of equipment or of a hero, or "". */
export function cornerLevelText({ strengthLv, itemVO: item }: ItemGridVO): string {
  // A given `strengthLv` goes before the item's own level, so 12 hides a level of 8.
  if (item instanceof EquipVO && strengthLv !== '') return levelText(strengthLv);
  if (item instanceof EquipVO) return item.level > 0 ? levelText(item.level) : '';
  return item instanceof PetModeVO && item.infoVO ? levelText(item.infoVO.level) : '';
}

/** What stands under the cell. */
export function nameText({ para, name }: ItemVO): string {
  // An item goes by its name only if `para` is an object; else `para` itself is written, or
  // nothing.
  return typeof para === 'object' ? name : `${para ?? ''}`;
}

function attributeTip({ icon, level, para }: ItemVO): string {
  const name = AttrConfig.getAttrName(icon);
  if (!name) return '';
  const title = level > 0 ? name + green(levelText(level)) : name;
  // `para` is in hundredths of a percent: 250 becomes 2.5%.
  return `${title}<br/>${name}+${(Number(para) / 100).toFixed(1)}%`;
}

/** What a click on the cell opens. */
export function tipOf(item: ItemVO): Handler | string | undefined {
  return item.bigType === ItemConfig.EXTRA_ATTR ? attributeTip(item) : ItemConfig.getInstance().getToolTip(item);
}
