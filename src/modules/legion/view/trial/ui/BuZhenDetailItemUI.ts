import { data, label, layout } from '#engine';
import type { GuildTrialBZInfoVO } from '#proto';

const column = { anchorX: 0.5, width: 160, align: 'center', centerY: 0, color: '#fbf9fa' } as const;

export class BuZhenDetailItemUI extends layout(
  { width: 540, height: 44 },
  data<GuildTrialBZInfoVO>(),
  label('lblName', { ...column, x: 110, width: 190 }),
  label('lblJiezhen', { ...column, x: 290 }),
  label('lblTime', { ...column, x: 450 }),
) {}
