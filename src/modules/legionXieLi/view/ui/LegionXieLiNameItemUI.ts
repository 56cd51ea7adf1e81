import { data, label, layout } from '#engine';

export class LegionXieLiNameItemUI extends layout(
  { width: 138, height: 32 },
  data<string>(),
  label('txt_name', { x: 4, width: 130, centerY: 0, fontSize: 20, align: 'center' }),
) {}
