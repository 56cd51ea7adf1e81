import { box, data, layout } from '#engine';
import type { PropsVO } from '#proto';
import { rewardCell } from '#ui/rewards/parts';
import type { TrackStep } from '../../xianTuRules';

export class XianTuGrid1UI extends layout(
  { width: 140, height: 135 },
  data<{ readonly item: PropsVO; readonly step: TrackStep }>(),
  rewardCell('cell', { centerX: 0, centerY: 0, sway: 30 }),
  box('btn_claim', { centerX: 0, centerY: 0, width: 84, height: 84 }),
) {}
