import { box, data, image, label, layout, list } from '#engine';
import type { GuildTaskMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { rewardTrack } from '#ui/rewards/parts';
import { rows } from './guildParts';
import { LegionTaskRenderUI } from './LegionTaskRenderUI';

export class LegionTaskUI extends layout(
  { width: 614, height: 930 },
  data<GuildTaskMain_C>(),
  image('', { skin: 'legion/img_taskHead.png', x: 20, y: 14, width: 574, height: 130 }),
  box(
    'imgActivation',
    { x: 450, y: 20, width: 130, height: 120 },
    image('', { skin: 'legion/img_activation.png', centerX: 0, width: 84, height: 84 }),
    label('fontToday', { ...look.outlined, fontSize: 30, stroke: 5, centerX: 0, y: 50 }),
    label('', { ...look.outlined, text: '今日活跃度', fontSize: 20, centerX: 0, y: 90 }),
  ),
  rewardTrack('track', { x: 20, y: 152 }),
  list('list', { ...rows, cell: LegionTaskRenderUI, y: 296, height: 618 }),
  image(
    'boxTip',
    { skin: 'common/img_tipsBg.png', sizeGrid: '14,14,14,14', y: 60, width: 280, height: 104, visible: false },
    itemGridHBox('itemgrid', { type: 6, space: 10, align: 'center', left: 12, right: 12, y: 14, height: 76 }),
  ),
) {}
