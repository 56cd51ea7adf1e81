import { MiFaConfig } from '#data/skills/MiFaConfig';
import { CheckInfoMiFaItemUI } from './ui/CheckInfoMiFaItemUI';

/** A secret art that a body fights with. */
export class CheckInfoMiFaItem extends CheckInfoMiFaItemUI {
  protected override onData(): void {
    const { id, level } = this.dataSource;
    const row = MiFaConfig.getInstance().miFaDic.get(id);
    if (!row) return;
    this.art.showArt(row);
    this.txt_lv.text = `${level}级`;
  }
}
