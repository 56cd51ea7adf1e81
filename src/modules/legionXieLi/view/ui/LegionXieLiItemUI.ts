import { data, label, layoutOf } from '#engine';
import type { GuildCooperationVO } from '#proto';
import { TaskRow } from '#ui/rewards/TaskRow';

export class LegionXieLiItemUI extends layoutOf(TaskRow)(
  { width: 574 },
  data<GuildCooperationVO>(),
  label('txt_wdc', { text: '未达成', font: 'KaiTi', fontSize: 28, color: '#6f7d80', right: 49, y: 74 }),
) {}
