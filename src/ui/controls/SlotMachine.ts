import { MathUtil } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { TweenMove } from '#core/tween/TweenMove';
import { type Box, type Callback, type ControlClass, type DisplayNode, eases, runCallback, View } from '#engine';
import { SlotMachineUI } from './ui/SlotMachineUI';

const FRAME_MS = 17;

/** Three reels that spin and stop one after the other at results which are known before. */
export class SlotMachine extends SlotMachineUI {
  /** Shows one symbol. */
  itemRender: ControlClass<View> = View;
  /** What the reels stop at, from left to right. */
  resultData: readonly unknown[] = [];
  /** How many cells a reel has. */
  cacheNum = 5;

  readonly #reels: readonly Box[] = [this.box1, this.box2, this.box3];
  /** How many reels have come to their result, or glide to it. */
  #stopped = 0;
  #speed = 0;
  #maxSpeed = 0;
  #addSpeed = 0;
  #nextStop = 0;
  #stopMs = 0;
  #callback: Callback = null;

  /** The picture behind each reel. */
  set itemBg(skin: string) {
    for (const image of [this.img1, this.img2, this.img3]) image.skin = skin;
  }

  /** The symbols that run past. */
  override get dataSource(): readonly unknown[] {
    return (super.dataSource as readonly unknown[] | undefined) ?? [];
  }
  override set dataSource(symbols: readonly unknown[]) {
    super.dataSource = symbols;
  }

  setItemSize(width: number, height: number, cells = 5): void {
    this.cacheNum = cells;
    for (const window of [this.panel1, this.panel2, this.panel3]) window.size(width, height);
    for (const reel of this.#reels) reel.size(width, height * cells);
  }

  /** Spins for some ms until the first reel stops; each takes `stopMs` to settle. Without spinning the results show at once. */
  startPlay(spinMs = 2000, stopMs = 1000, callback: Callback = null): void {
    this.#halt();
    this.#callback = callback;
    if (spinMs <= 0) {
      this.#reels.forEach((reel, index) => {
        reel.y = 0;
        this.#showSymbol(reel, 0, this.resultData[index]);
      });
      runCallback(callback);
      return;
    }
    this.#stopMs = stopMs;
    this.#maxSpeed = ((2 * this.box1.height) / stopMs) * FRAME_MS;
    this.#speed = this.#addSpeed = ((2 * this.#maxSpeed) / stopMs) * FRAME_MS;
    this.#nextStop = FrameManager.currentTimer + spinMs;
    for (const reel of this.#reels) {
      reel.y = this.#top;
      this.#shuffle(reel, 0);
    }
    FrameManager.getInstance().addFrameHandler(this.#spin, this);
  }

  protected override destroyed(): void {
    super.destroyed();
    this.#halt();
  }

  /** Where a reel stands that shows its last cell. */
  get #top(): number {
    return this.panel1.height - this.box1.height;
  }

  #halt(): void {
    FrameManager.getInstance().removeFrameHandler(this.#spin, this);
    for (const reel of this.#reels) TweenMove.kill(reel);
    this.#stopped = 0;
  }

  #spin(now: number): void {
    if (now >= this.#nextStop) this.#stopNext();
    if (this.#stopped === this.#reels.length) {
      FrameManager.getInstance().removeFrameHandler(this.#spin, this);
      return;
    }
    for (const reel of this.#reels.slice(this.#stopped)) reel.y = reel.y > 0 ? this.#top : reel.y + this.#speed;
    this.#speed = Math.min(this.#speed + this.#addSpeed, this.#maxSpeed);
  }

  #stopNext(): void {
    const index = this.#stopped++;
    const reel = this.#reels[index]!;
    this.#nextStop += this.#stopMs / 2;
    reel.y = this.#top;
    this.#shuffle(reel, 1);
    this.#showSymbol(reel, 0, this.resultData[index]);
    const move = TweenMove.newTweenVO(undefined, 0).init(eases.Linear.easeOut);
    if (this.#stopped === this.#reels.length) move.setComplete(this.#finish, this);
    TweenMove.to(reel, this.#stopMs, move);
  }

  #finish(): void {
    runCallback(this.#callback);
  }

  #shuffle(reel: Box, from: number): void {
    const symbols = this.dataSource;
    for (let cell = from; cell < this.cacheNum; cell++) {
      this.#showSymbol(reel, cell, symbols[Math.floor(MathUtil.random(0, symbols.length))]);
    }
  }

  #showSymbol(reel: Box, index: number, symbol: unknown): void {
    while (reel.numChildren <= index) reel.addChild(new this.itemRender());
    const cell = reel.childAt(index) as DisplayNode & View;
    const { width, height } = this.panel1;
    cell.dataSource = symbol;
    cell.move((width - cell.width) / 2, index * height + (height - cell.height) / 2);
  }
}
