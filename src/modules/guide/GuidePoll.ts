import { FrameManager } from '#core/schedule/FrameManager';
import { type DisplayNode, timers } from '#engine';
import { GuideConfig } from './GuideConfig';
import { GuideControls } from './GuideControls';
import type { GuideManager } from './GuideManager';
import type { GuideVO } from './GuideVO';
import { isIdle } from './isIdle';

const POLL_MS = 600;
const IDLE_MS = 3000;

/** Starts the guides that no event starts: when a control has come in sight, and when the player does nothing. */
export class GuidePoll {
  readonly #manager: GuideManager;
  readonly #config = GuideConfig.getInstance();
  readonly #controls = GuideControls.getInstance();
  /** The controls that do not wait for the next round when they come up. */
  readonly #watched = new Set<number>();
  #idleSince: number | undefined;

  constructor(manager: GuideManager) {
    this.#manager = manager;
  }

  start(): void {
    timers.loop(POLL_MS, this, this.#poll);
  }

  /** A control has been registered. */
  notice(id: number, control: DisplayNode): void {
    if (this.#watched.has(id)) control.on('enter', this, this.#appeared, [id]);
  }

  #appeared(id: number): void {
    if (this.#watched.has(id)) this.#poll();
  }

  #poll(): void {
    const config = this.#config;
    this.#watched.clear();
    if (!this.#manager.isBusy) for (const guide of config.guideType4Data) this.#startInSight(guide);
    if (config.guideType7Data.length) this.#startWhenIdle();
    if (!config.guideType4Data.length && !config.guideType7Data.length) timers.clear(this);
  }

  #startInSight(guide: GuideVO): void {
    const manager = this.#manager;
    const left = this.#config.stepsOf(guide).filter(({ step }) => !manager._finishGuideSteps.has(step));
    const waiting = guide.parameter ? left.slice(0, 1) : left.filter(({ control }) => this.#controls.get(control));
    for (const { control } of waiting) {
      this.#watched.add(guide.parameter || control);
      if (!this.#controls.inSight(control) || (!guide.parameter && manager._isGuiding)) continue;
      manager.guidingList = guide;
      return;
    }
  }

  #startWhenIdle(): void {
    const config = this.#config;
    const now = FrameManager.currentTimer;
    this.#idleSince = isIdle() && !this.#manager.isBusy ? (this.#idleSince ?? now) : undefined;
    if (now - (this.#idleSince ?? now) <= IDLE_MS) return;
    config.dropOutgrown();
    this.#manager.guidingList = config.guideType7Data.find(guide => config.stepsOf(guide).length);
  }
}
