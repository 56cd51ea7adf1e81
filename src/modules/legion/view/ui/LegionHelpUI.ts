import { data, image, label, layout, list } from '#engine';
import type { GuildAssistVO } from '#proto';
import { accent, rows } from './guildParts';
import { LegionHelpRenderUI } from './LegionHelpRenderUI';

export class LegionHelpUI extends layout(
  { width: 614, height: 840 },
  data<readonly GuildAssistVO[]>(),
  image('', { skin: 'legion/img_helpHead.png', x: 20, y: 14, width: 574, height: 130 }),
  image('imgKong', { skin: 'res/bg/img_kong.png', centerX: 0, centerY: 40, visible: false }),
  list('list', { ...rows, cell: LegionHelpRenderUI, y: 156, height: 624 }),
  label('', { ...accent, text: '每协助1次可为对方减少5分钟藏兵阁升级时间', centerX: 0, bottom: 20 }),
) {}
