import { timers } from '#engine';
import type { DTTreasureVO } from '#proto';
import type { DongTianModule } from '../DongTianModule';
import { endsFirst, isMe, secondsUntil } from '../landRules';
import { DongTianRoleItemUI } from './ui/DongTianRoleItemUI';

const STEP_MS = 100;
/** Where the treasure's box rests, how far a tug takes it, and where either side has it. */
const BOX = { rest: 228, reach: 133, owner: 27, robber: 361 };
/** The ropes begin in the box, and end in the workers' hands. */
const ROPE = { url: 'res/animation/dongTianLineEff.json', width: 109, inBox: 60, top: 80, bottom: 460 };

function startOf({ pos }: DTTreasureVO): number {
  const way = Math.floor(BOX.reach * Math.min(Math.abs(pos) / 100, 1));
  return pos < 0 ? BOX.rest + way : BOX.rest - way;
}

/** A treasure between the owner's workers above and the robber's below. It moves to those who finish first. */
export class DongTianRoleItem extends DongTianRoleItemUI {
  #goal = 0;
  /** In pixels. */
  #step = 0;

  constructor(private readonly module: DongTianModule) {
    super();
    this.grid.on('click', this, () => (module.windows.detail.open().panelView.dataSource = this.dataSource));
    this.txt_time1.endHandler = () => this.#end(true);
    this.txt_time2.endHandler = () => this.#end(this.dataSource.specialTime <= 0);
    this.on('leave', this, this.#rest);
  }

  /** Whether its time runs out within a second. */
  get isEnding(): boolean {
    return this.onStage && [this.txt_time1, this.txt_time2].some(time => time.displayed && time.secondsLeft <= 1);
  }

  protected override onData(): void {
    const slot = this.dataSource;
    this.#rest();
    this.grid.show(slot.item?.templateId, slot.level);
    this._eff1.visible = this.role1.visible = this.upBox.visible = slot.myFuwaNum > 0;
    this._eff2.visible = this.role2.visible = this.downBox.visible = slot.robFuwaNum > 0;
    this.txt_num1.text = `${slot.myFuwaNum}`;
    this.txt_num2.text = `${slot.robFuwaNum}`;
    this.me1.visible = isMe(slot.userId);
    this.me2.visible = isMe(slot.robUserId);
    this.headBg1.visible = !this.me1.visible;
    this.headBg2.visible = !this.me2.visible;
    this.#count(slot);
    this.#place(startOf(slot));
    if (slot.myRemainTime > 0 || slot.robRemainTime > 0) this.#pull(slot);
  }

  #count({ myRemainTime, myFuwaNum, robRemainTime, robFuwaNum, specialTime }: DTTreasureVO): void {
    const [own, rob] = [secondsUntil(myRemainTime), secondsUntil(robRemainTime)];
    const ownerLeads = myFuwaNum > 0 && endsFirst(own, rob);
    const robberLeads = robFuwaNum > 0 && endsFirst(rob, own);
    this.timeBg1.visible = ownerLeads;
    this.timeBg2.visible = robberLeads || (!ownerLeads && secondsUntil(specialTime) > 0);
    if (ownerLeads) this.txt_time1.countTo(myRemainTime);
    else if (this.timeBg2.visible) this.txt_time2.countTo(robberLeads ? robRemainTime : specialTime);
  }

  #pull({ myRemainTime, robRemainTime, myFuwaNum, robFuwaNum }: DTTreasureVO): void {
    const robberLeads = endsFirst(robRemainTime, myRemainTime);
    const seconds = Math.max(1, secondsUntil(robberLeads ? robRemainTime : myRemainTime));
    this.#goal = robberLeads ? BOX.robber : BOX.owner;
    this.#step = ((this.#goal - this.itemBox.y) * STEP_MS) / (seconds * 1000);
    if (myFuwaNum > 0 || robFuwaNum > 0) timers.loop(STEP_MS, this, this.#move);
    this.#move();
    for (const rope of [this._eff1, this._eff2].filter(({ visible }) => visible)) {
      rope.source = ROPE.url;
      rope.play();
    }
  }

  #move(): void {
    const hasArrived = Math.abs(this.#goal - this.itemBox.y) <= Math.abs(this.#step);
    this.#place(hasArrived ? this.#goal : this.itemBox.y + this.#step);
    if (hasArrived) timers.clear(this, this.#move);
  }

  #place(y: number): void {
    const knot = y + ROPE.inBox;
    const length = (height: number) => ({ x: 0, y: 0, width: ROPE.width, height: Math.max(0, height) });
    this.itemBox.y = y;
    Object.assign(this._eff1, { y: knot, clip: length(knot - ROPE.top) });
    Object.assign(this._eff2, { y: knot, clip: length(ROPE.bottom - knot) });
  }

  /** Only its owner takes a special treasure. */
  #end(isTaken: boolean): void {
    this.#rest();
    if (!isTaken) return;
    this.removeSelf();
    this.module.completeSlot(this.dataSource);
  }

  #rest(): void {
    timers.clear(this, this.#move);
    for (const running of [this.txt_time1, this.txt_time2, this._eff1, this._eff2]) running.stop();
  }
}
