import { DispatchManager } from '#core/schedule/DispatchManager';
import { stage, timers } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { WelcomePanelUI } from './ui/WelcomePanelUI';

const SHINE_AFTER_MS = 100;
const SHOWN_MS = 10_000;

/** A picture over the whole screen. When it has gone, by its button or by itself, the missions go on. */
export class WelcomePanel extends WelcomePanelUI {
  constructor() {
    super();
    this.btnStart.on('click', this, this.removeSelf);
    this.on('enter', this, this.#open).on('leave', this, this.#close);
  }

  #open(): void {
    this.#fillStage();
    stage.on('resize', this, this.#fillStage);
    timers.once(SHINE_AFTER_MS, this, this.#shine);
    timers.once(SHOWN_MS, this, this.removeSelf);
  }

  #close(): void {
    stage.off('resize', this, this.#fillStage);
    timers.clear(this);
    this.shine.destroy();
    DispatchManager.dispatchEventN(ModuleCommand.CHECK_NEXT_MISIION_EVENT, 1);
  }

  #shine(): void {
    this.shine.source = 'login/res/atlas1/eff/btnEnter.json';
  }

  /** The picture was drawn for wide screens. */
  #fillStage(): void {
    this.size(stage.width, stage.height);
    this.boxPicture.scale(Math.min(1, stage.width / this.boxPicture.width));
  }
}
