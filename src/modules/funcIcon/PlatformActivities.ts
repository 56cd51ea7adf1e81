import { log } from '#core/globals';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { later } from '#engine';
import { PageUtil } from '#platform/PageUtil';
import type { PlatformActivityInfoVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { FuncIconModule } from './FuncIconModule';
import type { FuncIcon } from './view/FuncIcon';

/** Of an icon's red point or ring. */
const SHOWN = 1;
const ENDS_AT_CLICK = 2;
const DOT = [47, 22] as const;

/** The activities of the platform: each has an icon until its time is over, which leads to its page. */
export class PlatformActivities {
  #list: readonly PlatformActivityInfoVO[] = [];

  constructor(private readonly module: FuncIconModule) {}

  /** What a new list leaves out has ended, maybe while the player was away. */
  take(list: readonly PlatformActivityInfoVO[]): void {
    const ended = this.#running.filter(({ funcId }) => !list.some(one => one.funcId === funcId));
    this.#list = list;
    for (const { funcId } of ended) this.module.updateFunc(false, funcId);
    this.open();
    for (const { funcId, time } of this.#running) {
      const seconds = time - TimeUtil.getServerTime();
      TimerManager.startCountDown(`PlatformActivity_Icon${funcId}`, seconds, this, null, this.dynamicCompleteFunc);
    }
  }

  /** Opens what runs: anew at each entrance, since what the server lists there as open leaves the platform's out. */
  open(): void {
    FuncOpenManager.getInstance().addFuncOpen(this.#running.map(({ funcId }) => ({ id: funcId })));
    if (this.#list.length) later.add(this, this.refreshIconShow);
  }

  /** The server may end one before its time. */
  end(id: number): void {
    this.#list = this.#list.filter(({ funcId }) => funcId !== id);
  }

  refreshIconShow(): void {
    if (this.#list.length) this.module.refreshIcon();
    for (const { funcId, redStatus, roundEffect } of this.#list) {
      const icon = this.module.getIconBySysId(funcId);
      if (!icon) continue;
      if (redStatus === SHOWN) RedPointUtil.addRedToUI(icon, ...DOT);
      log('平台动态图标', `redStatus:${redStatus}  | roundEffect:${roundEffect}`);
      if (roundEffect === SHOWN) icon.delayInitView(true);
    }
  }

  visit(icon: FuncIcon): void {
    const activity = this.#list.find(({ funcId }) => funcId === icon.functionId);
    if (!activity) return;
    PageUtil.openWebPage(activity.url);
    if (activity.redStatus === ENDS_AT_CLICK) RedPointUtil.removeRedFromUI(icon);
    if (activity.roundEffStatus === ENDS_AT_CLICK) icon.hideEffect(true);
  }

  get #running(): PlatformActivityInfoVO[] {
    return this.#list.filter(({ time }) => time > TimeUtil.getServerTime());
  }

  private dynamicCompleteFunc(): void {
    const over = this.#list.filter(({ time }) => time <= TimeUtil.getServerTime());
    for (const { funcId } of over) this.module.updateFunc(false, funcId);
  }
}
