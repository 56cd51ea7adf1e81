import { openArt } from '../miFaRules';
import { MiFaBaseGridUI } from './ui/MiFaCellsUI';

/** A place of a combination, as small as an item's cell. */
export class MiFaBaseGrid extends MiFaBaseGridUI {
  constructor() {
    super();
    this.on('click', this, this.#open);
  }

  protected override onData(): void {
    const { msgVO, pzVO } = this.dataSource;
    this.add.visible = !pzVO;
    this.art.visible = !!pzVO;
    if (pzVO) this.art.showArt(pzVO);
    this.art.showSeals(msgVO);
  }

  #open(): void {
    openArt(this.dataSource);
  }
}
