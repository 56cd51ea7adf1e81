import { Dialog, layoutOf, list } from '#engine';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { mhtml } from '#ui/text/parts';
import { muted, rows } from '../../ui/guildParts';
import { RewardsViewItemUI } from './RewardsViewItemUI';

export class RewardsViewUI extends layoutOf(Dialog)(
  { width: 640, height: 660 },
  ...lightDialog('奖励预览'),
  columnHeads({ y: 84 }, { 妖邪: 80, 击退奖励: 296, 挑战奖励: 502 }),
  list('list', { ...rows, cell: RewardsViewItemUI, x: 33, y: 132, height: 440 }),
  mhtml('lblTip', { ...muted, x: 40, y: 586, width: 560, align: 'center', wordWrap: true }),
) {}
