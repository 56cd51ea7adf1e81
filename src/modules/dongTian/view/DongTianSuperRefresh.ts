import { DispatchManager } from '#core/schedule/DispatchManager';
import { ADType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DongTianSuperRefreshUI } from './ui/DongTianSuperRefreshUI';

/** Offers a special treasure for watching a video. */
export class DongTianSuperRefresh extends DongTianSuperRefreshUI {
  constructor() {
    super();
    this.btn_cancl.on('click', this, this.removeSelf);
    this.btn_watch.on('click', this, this.#watch);
  }

  #watch(): void {
    this.close();
    DispatchManager.dispatchEventN(ModuleCommand.PLAY_AD, ADType.DONGTIAN_REF);
  }
}
