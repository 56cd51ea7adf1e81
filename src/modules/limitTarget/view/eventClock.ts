import { TimeUtil } from '#core/text/TimeUtil';
import { green, red } from '#core/text/wording';
import type { CountdownLine } from '#ui/text/CountdownLine';
import type { TargetEvent } from '../targetRules';

/** Lets a line count to the end of an event. */
export function countToEnd(line: CountdownLine, { endTime }: TargetEvent): void {
  line.format = seconds => green(`剩余时间：${TimeUtil.getTime13(seconds)}`);
  line.endText = red('已结束');
  line.countTo(endTime);
}
