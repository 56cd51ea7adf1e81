import { image, layout, list } from '#engine';
import { DailyPackRow } from '#ui/rewards/DailyPackRow';
import { countdown } from '#ui/text/parts';
import { page, timeGround } from './pageLook';

export class LotteryGiftPanelUI extends layout(
  page,
  image('', { skin: 'lottery/title3.png', centerX: 0, y: 56, width: 420, height: 104 }),
  timeGround('lottery/img_timeBg.png', 168),
  countdown('txt_time3', { centerX: 0, y: 173, color: '#fff60f' }),
  list('_list3', { cell: DailyPackRow, x: 20, width: 680, top: 230, bottom: 0, spaceY: 8, vScrollBarSkin: '' }),
) {}
