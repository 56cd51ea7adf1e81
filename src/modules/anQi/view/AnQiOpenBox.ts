import { numberOf } from '#core/resources/rows';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameData } from '#data/GameData';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import type { HiddenWeaponBoxVO } from '#proto';
import type { AnQiModule } from '../AnQiModule';
import { showDiamonds } from './showDiamonds';
import { AnQiOpenBoxUI } from './ui/AnQiOpenBoxUI';

export const BOXES = 3;

/** The time and the price share a plate; either stands in its middle when it is alone. */
const TIME_Y = { alone: 145, shared: 130 };
const PRICE_Y = { alone: 140, shared: 154 };

/** A box of weapons: how many are held, when the next one comes, and what one costs. */
export class AnQiOpenBox extends AnQiOpenBoxUI {
  #record: HiddenWeaponBoxVO | undefined;

  constructor(
    readonly gridId: number,
    module: AnQiModule,
  ) {
    super();
    this.visible = false;
    this.txt_time.endText = '';
    this.txt_time.askHandler = () => module.onHiddenWeaponMain_S();
    this.on('click', this, () => this.#record && module.openBox(this.#record));
    this.on('leave', this.txt_time, this.txt_time.stop);
  }

  showInfo(record: HiddenWeaponBoxVO | undefined): void {
    // Counting anew in the moment that the time runs out would swallow its end.
    if (record !== this.#record) this.txt_time.countTo(record?.time ?? 0);
    this.#record = record;
    this.visible = !!record;
    if (!record) return;
    const price = numberOf(AnQiConfig.getInstance().bxDic.get(record.id)?.csm);
    this.bx.skin = `anQi/img_${this.gridId + BOXES * (record.type - 1)}.png`;
    this.txt_num.text = `${record.num}`;
    this.bg.visible = record.time > 0 || price > 0;
    this.needBox.visible = price > 0;
    showDiamonds(this.txt_need, price, `${ConvertUtil.tranStone(Math.min(GameData.roleVO.diamonds, price))}/`);
    this.txt_time.y = price ? TIME_Y.shared : TIME_Y.alone;
    this.needBox.y = this.txt_time.secondsLeft ? PRICE_Y.shared : PRICE_Y.alone;
  }
}
