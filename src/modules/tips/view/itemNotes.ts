import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { ConsumablesVO } from '#data/items/ConsumablesVO';
import type { ItemVO } from '#data/items/ItemVO';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';

/** Consumables of which one may use only so many in all, and so many a day. */
const ELIXIR = 40;
const EXPERIENCE = 32;

const GREEN = '#6ef76e';
const RED = '#ff0000';

/** Until when the item can be used, as markup. */
export function expiryNote({ mode, time, timestamp }: ItemVO): string {
  if (mode <= 0 || !time || timestamp <= 0) return '';
  const isValid = timestamp > TimeUtil.getMilliseconds();
  const text = isValid ? `物品在${TimeUtil.transData2(timestamp)}后失效` : '物品已过期';
  return HtmlUtil.br(HtmlUtil.fontColor(text, isValid ? GREEN : RED));
}

/** How often the player can still use it, as markup. */
export function usesNote(item: ItemVO): string {
  const held = BagData.getInstance().getBagItemVOBytemplateId(item.tempId);
  if (!held || !(item instanceof ConsumablesVO)) return '';
  if (item.type === EXPERIENCE) {
    if (held.canUseNum < 0) return '';
    return HtmlUtil.br(HtmlUtil.fontColor(`今日剩余使用次数：${held.canUseNum}`, '#fcff00'));
  }
  if (item.type !== ELIXIR) return '';
  const left = Math.max(0, held.canUseNum);
  const most = RoleGradeConfig.getInstance().getProUseMaxNum(item.type);
  const count = HtmlUtil.fontColor(`${left}/${most}`, left > 0 ? GREEN : RED);
  return HtmlUtil.br(HtmlUtil.fontColor('剩余使用次数：', '#fca300') + count);
}
