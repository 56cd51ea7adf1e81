import { catalogText } from '#core/globals';
import { eases, Tween } from '#engine';
import type { HolidayRaffleMain_C } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { CELLS, isCell, prizesInOrder } from '#ui/raffle/raffleRules';
import type { HolidayRaffleModule } from '../HolidayRaffleModule';
import { LotteryConfig } from '../LotteryConfig';
import { LotteryGrid } from './LotteryGrid';
import { LotteryPanelUI } from './ui/LotteryPanelUI';

/** Clockwise, from the middle of the left column. */
const RING_X = [145, 145, 255, 364, 474, 474, 474, 364, 255, 145];
const RING_Y = [188, 70, 70, 70, 70, 188, 306, 306, 306, 306];
const LAPS = 3;

/** The frame slows down as it runs. */
const msOfMove = (made: number) => (made < 10 ? 50 : made * (made < 20 ? 6 : 7));

/** The raffle's board, round which a frame runs to the prize. */
export class LotteryPanel extends LotteryPanelUI {
  readonly cells = RING_X.map((x, index) =>
    this.gridBox.addChild(Object.assign(new LotteryGrid(), { x, y: RING_Y[index] })),
  );
  /** The cell to which the next run moves first. */
  #start = 1;

  constructor(module: HolidayRaffleModule) {
    super();
    this.desk.requests = {
      draw: times => module.onHolidayRaffle_S(times),
      claim: draws => module.onHolidayNumRewardGet_S(draws),
    };
    this.btn_gl.clickHandler = () => OddsPopup.getInstance().showInfo(LotteryConfig.getInstance().getGaiLvData());
    this.btn_dh.clickHandler = () => module.dispatch(ModuleCommand.OPEN_LOTTERY_EXCHANGE);
    this.tanHao.on('click', this, () => CommonDescPanel.getInstance().showInfo(catalogText(7000406), '说明'));
    RedPointUtil.regUI(RedID.v3004, this.btn_dh);
    Object.assign(this.kuang, this.#placeOn(1));
    this.on('leave', this, () => (this.kuang.visible = false));
  }

  showInfo(state: HolidayRaffleMain_C): void {
    const prizes = prizesInOrder(state);
    this.txt_time1.text = state.time;
    this.rfreshPoint(state.integral);
    this.desk.show(state, LotteryConfig.getInstance().costItemVO);
    for (const [index, cell] of this.cells.entries()) cell.showInfo(prizes[index], state);
  }

  rfreshPoint(points: number): void {
    this.txt_point.text = `当前积分:${points}`;
  }

  /** It plays to its end also when the page closes. */
  playDraw(gridId: number, onEnd: () => void): void {
    const end = () => {
      this.desk.lock.release();
      onEnd();
    };
    if (!isCell(gridId)) return void end();
    const first = this.#start;
    this.#start = (gridId % CELLS) + 1;
    this.desk.lock.run();
    Tween.clear(this.kuang);
    if (!this.desk.btn_check.selected) return void this.#move(first, gridId + LAPS * CELLS, 0, end);
    Object.assign(this.kuang, this.#placeOn(gridId), { visible: true });
    end();
  }

  #move(step: number, last: number, made: number, end: () => void): void {
    const complete = step < last ? () => this.#move(step + 1, last, made + 1, end) : end;
    this.kuang.visible = true;
    Tween.to(this.kuang, this.#placeOn(step), msOfMove(made), { ease: eases.Strong.easeInOut, complete });
  }

  /** Steps count on round the ring: 11 is the first cell again. */
  #placeOn(step: number): { x: number; y: number } {
    const { x, y, width, height } = this.cells[(step - 1) % CELLS]!;
    return { x: x + ((width - this.kuang.width) >> 1), y: y + ((height - this.kuang.height) >> 1) };
  }
}
