import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { box, button, data, eases, image, label, layout } from '#engine';
import type { SmallMessageVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SmallMessageStore } from './SmallMessageStore';

const FOLDER = 'res/icon/smallMessage';
const SIZE = { width: 45, height: 45 };
const words = { fontSize: 14, color: '#2c925b', stroke: 1, strokeColor: '#2f2f2f', mouseEnabled: false };
const MIDDLE = 21;
const TURNS = [10, -10, 10, -10];

/** A small message in the bar, with its count or its time. */
export class SmallMessageIcon extends layout(
  SIZE,
  data<SmallMessageVO>(),
  box(
    'holder',
    { ...SIZE, x: MIDDLE, y: MIDDLE, pivotX: MIDDLE, pivotY: MIDDLE },
    button('btnIcon', { ...SIZE, stateNum: 1 }),
    label('txtTime', { ...words, centerX: 0, y: 45 }),
    image(
      'imgNumBg',
      { skin: `${FOLDER}/numBg.png`, right: 0, y: -9, width: 22, height: 22 },
      label('txtCnt', { ...words, centerX: 0, centerY: 0 }),
    ),
  ),
) {
  #seconds = 0;

  constructor() {
    super();
    this.on('click', this, () =>
      DispatchManager.dispatchEventN(ModuleCommand.CLICK_SMALL_MESSAGE_ICON, this.dataSource),
    );
  }

  /** Jumps, and shakes its head. */
  shake(): void {
    this.#rest();
    tweenTo(this.holder, 150, { y: MIDDLE - 10 });
    tweenTo(this.holder, 100, { y: MIDDLE }, { delay: 200 });
    this.#turn(TURNS, 500);
  }

  dispose(): void {
    this.#showTime(0);
    this.#rest();
    this.removeSelf();
  }

  protected override onData(): void {
    const message = this.dataSource;
    const count = SmallMessageStore.getLeaveCnt(message);
    this.btnIcon.skin = `${FOLDER}/${message.type}.png`;
    this.imgNumBg.visible = count > 0;
    this.txtCnt.text = count > 0 ? count : '';
    this.#showTime(SmallMessageStore.getLeaveTime(message));
  }

  #showTime(seconds: number): void {
    this.#seconds = seconds;
    this.txtTime.text = seconds > 0 ? TimeUtil.getTime3(seconds) : '';
    if (seconds > 0) TimerManager.addToSecond(this.#tick, this);
    else TimerManager.removeFromSceond(this.#tick, this);
  }

  #tick(): void {
    this.#showTime(this.#seconds - 1);
    if (this.#seconds <= 0) DispatchManager.dispatchEventN(ModuleCommand.REMOVE_SMALL_MESSAGE, this.dataSource.type);
  }

  #turn([rotation, ...others]: readonly number[], delay = 0): void {
    if (rotation === undefined) this.holder.rotation = 0;
    else tweenTo(this.holder, 50, { rotation }, { delay, ease: eases.Strong.easeIn, done: () => this.#turn(others) });
  }

  #rest(): void {
    TweenMin.kill(this.holder);
    Object.assign(this.holder, { y: MIDDLE, rotation: 0 });
  }
}
