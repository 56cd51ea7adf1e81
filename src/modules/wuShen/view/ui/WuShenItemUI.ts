import { data, layoutOf } from '#engine';
import type { MissionVO } from '#proto';
import { TaskRow } from '#ui/rewards/TaskRow';

export class WuShenItemUI extends layoutOf(TaskRow)(
  { width: 596, height: 143 },
  data<{ readonly mission: MissionVO; readonly lock: string }>(),
) {}
