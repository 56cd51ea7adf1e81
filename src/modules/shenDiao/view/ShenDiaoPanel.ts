import { notice1 } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ShendiaoMain_C, ShendiaoNumVO } from '#proto';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { DrawLock } from '#ui/raffle/DrawLock';
import { oddsOfItem } from '#ui/raffle/raffleRules';
import { turnPointer } from '#ui/raffle/turnPointer';
import { CLAIMED, isWaiting, rareOf, trackEntries } from '../milestoneRules';
import type { ShenDiaoModule } from '../ShenDiaoModule';
import { ShenDiaoChoosePanel } from './ShenDiaoChoosePanel';
import { ShenDiaoGrid } from './ShenDiaoGrid';
import { ShenDiaoJdItem } from './ShenDiaoJdItem';
import { ShenDiaoPanelUI } from './ui/ShenDiaoPanelUI';

/** The corners of the slots, clockwise from the top. */
const RING_X = [304, 410, 478, 475, 413, 305, 196, 127, 128, 197];
const RING_Y = [107, 149, 242, 355, 449, 489, 448, 358, 245, 149];

/** The wheel, the track of its milestones, and the button that spins. */
export class ShenDiaoPanel extends ShenDiaoPanelUI {
  readonly slots = RING_X.map((x, index) =>
    this.circleBox.addChild(Object.assign(new ShenDiaoGrid(), { x, y: RING_Y[index], visible: false })),
  );
  readonly lock: DrawLock = new DrawLock(() => this.#showButton());
  chooseFrame: TabFrame2<ShenDiaoChoosePanel> | undefined;

  constructor(private readonly module: ShenDiaoModule) {
    super();
    this._list.cell = ShenDiaoJdItem;
    this._list.follow(({ vo }) => `${module.msg?.fid},${vo.num}`, {
      top: entries => entries.findIndex(entry => entry && isWaiting(entry)),
    });
    this._list.onButton(
      cell => cell.itemBox2,
      ({ vo, spins }) => vo.num <= spins && module.onShendiaoGetNumReward_S(vo.num),
    );
    this.itemBox6.on('click', this, this.#pressRare);
    this.cjBox.clickHandler = () => this.#spin();
    this.btn_gl.clickHandler = () => this.#showOdds();
    this.txt_time.format = left => `${HtmlUtil.font(TimeUtil.getTime3(left), '#2c925b', 23)}后结束`;
    this.txt_time.endText = HtmlUtil.font('活动已结束', '#e74444', 23);
    this.txt_cd.endText = '';
    this.txt_cd.endHandler = () => this.#showButton();
    this.on('leave', this, this.#end);
  }

  /** The server has told how all stands. */
  showInfo(wheel: ShendiaoMain_C): void {
    this.txt_time.countTo(wheel.endTime);
    this.lock.stopWaiting();
    this.#startCooldown(wheel);
    this.refresh(false);
  }

  /** It plays to its end also when the window closes. */
  playSpin(wheel: ShendiaoMain_C, place: number, onEnd: () => void): void {
    this.lock.run();
    this.#startCooldown(wheel);
    turnPointer(this.zhen, place, this.btn_check.selected, () => {
      Object.assign(this.selectImg, {
        rotation: this.zhen.rotation,
        visible: this.onStage && wheel === this.module.msg,
      });
      onEnd();
      this.lock.release();
      this.refresh(false);
    });
  }

  /** With `scroll` the track goes to the first reward that waits. */
  refresh(scroll: boolean): void {
    const wheel = this.module.msg;
    if (!wheel) return;
    const entries = trackEntries(wheel);
    this.txt_ci.text = `赐福次数:${wheel.gnum}/${wheel.dayNum}`;
    this.txt_ci.color = wheel.gnum > 0 ? '#2d3f48' : '#e74444';
    this.txt_count.text = wheel.tnum;
    if (scroll && entries.some(isWaiting)) this._list.startOver();
    this._list.array = entries;
    this.#showRare(rareOf(wheel));
    for (const [index, slot] of this.slots.entries()) slot.showInfo(wheel.rewards[index]);
  }

  #showRare(rare: ShendiaoNumVO | undefined): void {
    this.box6.visible = !!rare;
    if (!rare) return;
    this.rareItem.showItem(rare.selItem, { type: 2, ticked: rare.state === CLAIMED });
    this.btn_add.visible = this.bg6.gray = !rare.selItem;
    this.gou6.visible = rare.state === CLAIMED;
    this.txt_num6.text = rare.num;
  }

  #startCooldown({ gnum, remainTime }: ShendiaoMain_C): void {
    this.txt_cd.countDown(gnum > 0 ? remainTime : 0);
    this.#showButton();
  }

  #showButton(): void {
    const isCooling = this.txt_cd.secondsLeft > 0;
    this.txt_lb.visible = !isCooling;
    this.cjBox.disabled = isCooling || this.lock.isLocked || this.module.msg?.gnum === 0;
  }

  #spin(): void {
    const wheel = this.module.msg;
    if (!wheel) return;
    const rare = rareOf(wheel);
    if (rare && !rare.selItem) this.#openChoice(rare);
    else if (wheel.gnum <= 0) notice1('次数不足');
    else if (this.module.onShendiaoTurn_S()) {
      this.selectImg.visible = false;
      this.lock.wait();
    }
  }

  /** A reward that was never chosen can be chosen also after its milestone has been reached. */
  #pressRare(): void {
    const wheel = this.module.msg;
    const rare = wheel && rareOf(wheel);
    if (!wheel || !rare) return;
    if (rare.num > wheel.tnum || !rare.selItem) this.#openChoice(rare);
    else this.module.onShendiaoGetNumReward_S(rare.num);
  }

  #openChoice(rare: ShendiaoNumVO): void {
    this.chooseFrame ??= new TabFrame2({
      titleSkin: 'shenDiao/img_title2.png',
      panelView: new ShenDiaoChoosePanel((num, index) => {
        this.chooseFrame!.removeSelf();
        this.module.onShendiaoSetNumReward_S(num, index);
      }),
    });
    LayerManager.subPanel.addChild(this.chooseFrame).panelView.showInfo(rare);
  }

  #showOdds(): void {
    const items = ItemConfig.getInstance();
    const odds = this.module.msg?.rewards.flatMap(slot =>
      slot.item ? oddsOfItem(items.getItemVoByPropsVO(slot.item), slot.odds) : [],
    );
    if (odds) OddsPopup.getInstance().showInfo(odds);
  }

  #end(): void {
    this.selectImg.visible = false;
    this.lock.stopWaiting();
    this.chooseFrame?.removeSelf();
  }
}
