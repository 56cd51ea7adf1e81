import { DispatchManager } from '#core/schedule/DispatchManager';
import { Box, DOUBLE_TAP_MS, timers } from '#engine';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { changeDigSetting, DigSetting } from './digSettings';
import { GodStoneModule } from './GodStoneModule';

/** Above all that is dug. */
const NO_QUALITY = 10;
const HUNT_MS = 4000;

const raise = DispatchManager.dispatchEventN;

/** The moments of the idle loop. */
export class IdleGallery extends Box {
  static readonly inGame = true;

  readonly cases = {
    hunt: () => {},
    dig: () => this.#wait(HUNT_MS).then(() => raise(ModuleCommand.DIG_STONE, true)),
    offer: () => this.#dig(),
    wear: () => this.#dig().then(() => this.#panel.btnReplace.raise('click')),
    compare: () => this.#digUntilWorn(),
    decompose: () => this.#dig().then(() => this.#decompose()),
    auto: () => {
      changeDigSetting(DigSetting.quality, NO_QUALITY);
      raise(ModuleCommand.AUTO_DIG_START);
    },
  };

  get #panel() {
    return GodStoneModule.getInstance().decisions.equipRelace;
  }

  #wait(ms: number): Promise<void> {
    return new Promise(resolve => timers.once(ms, this, resolve));
  }

  /** Digs, and waits until the panel takes a press. */
  async #dig(): Promise<void> {
    raise(ModuleCommand.DIG_STONE, true);
    await new Promise(resolve => this.#panel.once('enter', this, resolve));
    await this.#wait(DOUBLE_TAP_MS);
  }

  #decompose(): void {
    GodStoneModule.getInstance().sendSocketMessage({ ids: [this.#panel.dataSource!.id] }, Cmd.StoneBreakDown_S);
  }

  /** Until a piece comes for a slot that is taken. */
  async #digUntilWorn(): Promise<void> {
    await this.#dig();
    if (this.#panel.orgSource) return;
    this.#panel.btnReplace.raise('click');
    await this.#wait(1000);
    await this.#digUntilWorn();
  }
}
