import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { ClientConst } from '#tables/ClientConst';
import type { CountdownLine } from '#ui/text/CountdownLine';
import type { TargetEvent } from '../targetRules';

export const red = (text: string | number) => HtmlUtil.fontColor(text, ClientConst.RED);
export const green = (text: string | number) => HtmlUtil.fontColor(text, ClientConst.GREEN);

/** Lets a line count to the end of an event. */
export function countToEnd(line: CountdownLine, { endTime }: TargetEvent): void {
  line.format = seconds => green(`剩余时间：${TimeUtil.getTime13(seconds)}`);
  line.endText = red('已结束');
  line.countTo(endTime);
}
