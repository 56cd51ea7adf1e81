import { timers } from '#engine';
import type { ArcaneDrawVO } from '#proto';
import { MiFaTuiYanItem, REVEAL_DELAY_MS } from './MiFaTuiYanItem';
import { MiFaGetPanelUI } from './ui/MiFaTuiYanUI';

const FLASH_MS = 100;

/** Shows what a single draw has brought. */
export class MiFaGetPanel extends MiFaGetPanelUI {
  readonly cell = this.addChild(new MiFaTuiYanItem());

  constructor() {
    super();
    this.cell.move(257, 279);
  }

  get isComing(): boolean {
    return timers.has(this, this.popUp);
  }

  showInfo([drawn]: readonly ArcaneDrawVO[]): void {
    if (!drawn) return;
    const delay = this.onStage ? 0 : REVEAL_DELAY_MS;
    this.cell.dataSource = drawn;
    this.cell.showEff(FLASH_MS + delay);
    if (delay) timers.once(delay, this, this.popUp);
  }
}
