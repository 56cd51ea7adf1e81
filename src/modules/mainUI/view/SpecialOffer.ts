import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { FunctionConst } from '#tables/FunctionConst';
import type { MainUIViewUI } from './ui/MainUIViewUI';

const OFFER = FunctionConst.FUNCTION_SPECIAL_OFFER_GIFT;
const COUNTDOWN = 'TeHuiGiftBtnTime';
const BESIDE_OFFER = 508;

/** The button of the special offer, while its time lasts. Without it the ascension's button takes its place. */
export class SpecialOffer {
  constructor(private readonly view: MainUIViewUI) {}

  show(): void {
    const { btn_teHui, btnFeisheng, teHuiTime, teHuiTimeBg } = this.view;
    const functions = FuncOpenManager.getInstance();
    const isOpen = functions.checkFuncOpen(OFFER);
    const seconds = (functions.getFuncIconTime(OFFER) - TimeUtil.getMilliseconds()) / 1000;
    btn_teHui.visible = isOpen;
    btnFeisheng.x = isOpen ? BESIDE_OFFER : btn_teHui.x;
    teHuiTime.visible = teHuiTimeBg.visible = isOpen && seconds > 0;
    TimerManager.stopCoundDown(COUNTDOWN);
    if (!teHuiTime.visible) return;
    this.#showTime(Math.ceil(seconds));
    TimerManager.startCountDown(COUNTDOWN, seconds, this, this.#showTime, this.#end);
  }

  #showTime(seconds: number): void {
    this.view.teHuiTime.text = TimeUtil.getTime0(seconds);
  }

  #end(): void {
    FuncIconModule.getInstance().updateFunc(false, OFFER);
  }
}
