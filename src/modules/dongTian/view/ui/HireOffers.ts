import { DispatchManager } from '#core/schedule/DispatchManager';
import { cashText } from '#data/bag/cashPrice';
import { DongTianData } from '#data/home/DongTianData';
import { box, button, image, label, layout } from '#engine';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { look } from '#ui/controls/look';

const card = { width: 230, height: 130 } as const;
const period = { centerX: 0, y: 10, width: 214, align: 'center', font: 'KaiTi', fontSize: 27 } as const;
const price = { ...look.mainButton, centerX: 0, y: 56 } as const;

/** The two periods for which the manager can be hired. */
export class HireOffers extends layout(
  { width: 490, height: 130 },
  box('moneyBox1', card, image('', look.inset), label('txt_day1', period), button('money1', price)),
  box(
    'moneyBox2',
    { ...card, x: 260 },
    image('', look.inset),
    label('txt_day2', { ...period, centerX: -30, width: 150 }),
    button('money2', price),
    box(
      '',
      { right: 12, y: 14 },
      label('money3', { fontSize: 20, color: '#e74444' }),
      box('', { left: 0, right: 0, centerY: 0, height: 2, backColor: '#e74444' }),
    ),
  ),
) {
  constructor() {
    super();
    const [short, long] = DongTianData.getInstance().buyData;
    const offers = [
      [short, this.moneyBox1, this.txt_day1, this.money1],
      [long, this.moneyBox2, this.txt_day2, this.money2],
    ] as const;
    for (const [row, offer, caption, buy] of offers) {
      offer.visible = !!row;
      if (!row) continue;
      caption.text = row.text;
      buy.label = cashText(row.rmb);
      offer.on('click', this, () =>
        DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.DONG_TIAN, row.id, row.rmb),
      );
    }
    if (long) this.money3.text = cashText(long.price);
  }
}
