import { button, image, label, layout, list } from '#engine';
import { YaoWangItemUI } from './YaoWangItemUI';

export class YaoWangPanelUI extends layout(
  { width: 614, height: 900 },
  image('', { skin: 'yaoWang/img_banner.png', width: 614, height: 160 }),
  button('tanHao', { skin: 'common/img_notice.png', stateNum: 1, x: 12, y: 10 }),
  list('_list', { cell: YaoWangItemUI, x: 20, y: 174, width: 574, height: 672, spaceY: 8, vScrollBarSkin: '' }),
  label('', { text: '扫荡次数和消耗每日0时重置', fontSize: 21, color: '#74848e', centerX: 0, bottom: 16 }),
) {}
