import { MiFaConfig } from '#data/skills/MiFaConfig';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { growthText, isReadyToGrow } from '../miFaRules';
import { FRAGMENT_BAR, MiFaTypeSubItemUI } from './ui/MiFaCellsUI';

/** An art in the list, with the fragments that it has of those that its next stage costs. */
export class MiFaTypeSubItem extends MiFaTypeSubItemUI {
  protected override onData(): void {
    const { msgVO, pzVO } = this.dataSource;
    if (pzVO) this.art.showArt(pzVO, { isOwned: !!msgVO });
    this.art.showSeals(msgVO);
    this.infoBox.gray = !msgVO;
    this.imgNew.visible = msgVO?.isNew === 1;
    this.txt_lv.text = growthText(msgVO);
    RedPointUtil.showRedOn(this.infoBox, isReadyToGrow(msgVO));

    const held = msgVO?.num ?? 0;
    const needed = MiFaConfig.getInstance().stageDic.get(msgVO?.stage ?? 1)?.debrisCsm ?? 1;
    this.process.width = Math.floor(FRAGMENT_BAR * (held >= needed ? 1 : held / needed));
    this.process.visible = this.process.width > 0;
    this.txt_jd.text = `${held}/${needed}`;
  }
}
