import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { growthText, isReadyToGrow, openArt } from '../miFaRules';
import { MiFaTypeItemUI } from './ui/MiFaCellsUI';

/** The place of the art that is worn of one type. */
export class MiFaTypeItem extends MiFaTypeItemUI {
  constructor(readonly type: number) {
    super();
    this.imgKind.skin = `miFa/img_name${type}.png`;
    this.infoBox.on('click', this, this.#open);
  }

  protected override onData(): void {
    const { msgVO, pzVO } = this.dataSource;
    this.infoBox.visible = !!msgVO;
    this.addBox.visible = !msgVO;
    if (pzVO) this.art.showArt(pzVO);
    this.art.showSeals(msgVO);
    this.txt_lv.text = growthText(msgVO);
    RedPointUtil.showRedOn(this.infoBox, isReadyToGrow(msgVO));
  }

  #open(): void {
    openArt(this.dataSource);
  }
}
