import { ConvertUtil } from '#core/text/ConvertUtil';
import { type Label, textDefaults } from '#engine';

/** Writes amounts in their own form, or with 万 and 亿 where they would be too long to stand still in the room. */
export function writeAmounts(text: Label, room: number, write: (inUnits?: (amount: number) => string) => string): void {
  text.text = write();
  if (text.textWidth * textDefaults.leastShare > room) text.text = write(ConvertUtil.tranWanAndYi);
}
