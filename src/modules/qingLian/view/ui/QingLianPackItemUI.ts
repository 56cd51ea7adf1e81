import { layoutOf } from '#engine';
import { DailyPackRow } from '#ui/rewards/DailyPackRow';

export class QingLianPackItemUI extends layoutOf(DailyPackRow)({ width: 680, stampSkin: 'qingLian/img_yi.png' }) {}
