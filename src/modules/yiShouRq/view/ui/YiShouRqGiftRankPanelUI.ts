import { image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { YiShouRqGiftRankItemUI } from '#ui/rows/ui/YiShouRqGiftRankItemUI';

export class YiShouRqGiftRankPanelUI extends layout(
  { width: 614, height: 770 },
  image('bg', { ...look.inset, left: 10, right: 10, top: 10, bottom: 52 }),
  list('_list', { cell: YiShouRqGiftRankItemUI, x: 20, y: 20, width: 574, height: 688, spaceY: 8, vScrollBarSkin: '' }),
  label('', { text: '奖励将在结束后以邮件发放', fontSize: 21, color: '#74848e', centerX: 0, bottom: 16 }),
) {}
