import { MiFaConfig } from '#data/skills/MiFaConfig';
import { timers } from '#engine';
import { type ArtEntry, openArt } from '../miFaRules';
import { MiFaTuiYanItemUI } from './ui/MiFaTuiYanUI';

/** Results wait so long for the effect of the draw. */
export const REVEAL_DELAY_MS = 1000;

/** An art that was drawn, or some fragments of it. */
export class MiFaTuiYanItem extends MiFaTuiYanItemUI {
  #entry: ArtEntry = {};

  constructor() {
    super();
    // An animation draws the book.
    this.art.itemBg.visible = false;
    this.on('click', this, this.#open).on('leave', this, this.conceal);
  }

  /** Shows the cell under a flash that lasts some ms. */
  showEff(ms: number): void {
    this.visible = true;
    if (!this.#entry.pzVO) return;
    this._eff.source = `res/animation/miFaQualityEff${this.#entry.pzVO.quality}.json`;
    this._eff.visible = true;
    this._eff.play();
    timers.once(ms, this, this.#endFlash);
  }

  conceal(): void {
    timers.clear(this);
    this.#endFlash();
    this.visible = false;
  }

  protected override onData(): void {
    const { num, arcanes: msgVO } = this.dataSource;
    const pzVO = msgVO && MiFaConfig.getInstance().miFaDic.get(msgVO.id);
    this.#entry = { msgVO, pzVO };
    this.img_numBg.visible = this.sp.visible = num > 0;
    this.txt_lv.text = num > 0 ? `x${num}` : '';
    this.art.showSeals(msgVO);
    for (const look of [this.art.imgType, this.art.imgName, this.bookEff, this.qualityEff]) look.visible = !!pzVO;
    if (!pzVO) return;
    this.art.showArt(pzVO);
    this.bookEff.source = `res/animation/mifa/miFaBookEff${pzVO.quality}.json`;
    this.qualityEff.source = `res/animation/mifa/miFaQualityEff${pzVO.quality}.json`;
    for (const movie of [this.bookEff, this.qualityEff]) movie.play();
  }

  #endFlash(): void {
    this._eff.stop();
    this._eff.visible = false;
  }

  #open(): void {
    openArt(this.#entry);
  }
}
