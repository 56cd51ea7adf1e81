import { DispatchManager } from '#core/schedule/DispatchManager';
import { type DisplayNode, timers } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ArrowScrollPanel } from '#ui/controls/ArrowScrollPanel';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { MainUIViewUI } from './ui/MainUIViewUI';

const CHECK_MS = 1500;

function mark(arrow: DisplayNode, isRed: boolean, y: number): void {
  if (isRed) RedPointUtil.addRedToUI(arrow, undefined, y);
  else RedPointUtil.removeRedFromUI(arrow);
}

/** The arrows of the strip of features: they lead to its ends, and tell of red points that lie out of sight. */
export class FunStrip {
  constructor(private readonly view: MainUIViewUI) {
    const bar = view.panelFun.hScrollBar;
    bar.on('change', this, this.#showArrows);
    view.btnLeftFun.on('click', this, () => (bar.value = 0));
    view.btnRightFun.on('click', this, () => (bar.value = bar.max));
    DispatchManager.addEventListener(ModuleCommand.RED_POINT_CHANGE, this.checkRedLater, this);
  }

  checkRedLater(): void {
    if (!timers.has(this, this.#markArrows)) timers.once(CHECK_MS, this, this.#markArrows);
  }

  #showArrows(): void {
    const { panelFun, btnLeftFun, btnRightFun } = this.view;
    const { value, max } = panelFun.hScrollBar;
    btnLeftFun.visible = value > 0;
    btnRightFun.visible = value < max;
    this.#markArrows();
  }

  #markArrows(): void {
    const { panelFun, boxFun, btnLeftFun, btnRightFun } = this.view;
    const { value, room } = panelFun.hScrollBar;
    const { before, behind } = ArrowScrollPanel.checkChildRedPoint(boxFun, Math.round(value), value + room, false);
    mark(btnLeftFun, before, -7);
    mark(btnRightFun, behind, 7);
  }
}
