import { button, data, image, layoutOf } from '#engine';
import type { GuildAdVO, MissionVO } from '#proto';
import { look } from '#ui/controls/look';
import { TaskRow } from '#ui/rewards/TaskRow';

export class LegionTaskRenderUI extends layoutOf(TaskRow)(
  { width: 574 },
  data<MissionVO | GuildAdVO>(),
  button(
    'btnVideo',
    {
      ...look.mainButton,
      label: '领取',
      labelSize: 28,
      labelPadding: '0,0,0,34',
      right: 20,
      y: 64,
      width: 142,
      height: 52,
    },
    image('imgVideo', { skin: 'common/img_video.png', x: 16, centerY: 0, width: 34, height: 34, mouseEnabled: false }),
  ),
) {}
