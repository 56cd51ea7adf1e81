/*
 * Lets the player set the least quality and the attributes to be warned of for one sub-type.
 * Changes go into TianDaoData at once, and are saved by the button or when the popup leaves the
 * stage. showInfo fills the popup, and the rows below handle their own conditions.
 */
import { goodNews } from '#core/globals';
import { entriesOf } from '#core/resources/rows';
import { bringUp } from '#ui/layers/bringUp';
import { frameOf } from '#ui/rows/ComboListItem';
import { type SubTypeVO, TianDaoData } from '../TianDaoData';
import { TianDaoLanJieItem } from './TianDaoLanJieItem';
import { TianDaoBomBoxItem1UI, TianDaoLanJieUI } from './ui/TianDaoLanJieUI';

/**
 * No more than this many entries of the odds become choices.
 */
const QUALITIES = 6;
/** The picture of the quality lies over the blanks. */
const AND_ABOVE = '     及以上';

const qualitySkin = (quality: number) => `tianDao/img_p${quality}.png`;

class TianDaoBomBoxItem1 extends TianDaoBomBoxItem1UI {
  protected override onData(): void {
    const { label, index, len } = this.dataSource;
    this.frame.frame = frameOf(index, len);
    this.lbl.text = label;
    // Entries count from 0 and qualities from 1.
    this.img_p.skin = qualitySkin(index + 1);
  }
}

/** Where the player says which new attributes he wants to be warned of before they are discarded. */
export class TianDaoLanJie extends TianDaoLanJieUI {
  readonly #data = TianDaoData.getInstance();
  #sub: SubTypeVO | undefined;

  constructor() {
    super();
    this.combox.cell = TianDaoBomBoxItem1;
    this.combox.labels = entriesOf(this.#data.baseObj.showWeight)
      .slice(0, QUALITIES)
      .map(() => AND_ABOVE);
    this.combox.selectHandler = index => this.#setThreshold(index + 1);
    this.infoPanel.cell = TianDaoLanJieItem;
    // Reads the sub-type at rendering time, so the reused rows follow the one on view. Rows are
    // numbered from 1.
    this.infoPanel.renderHandler = (row: TianDaoLanJieItem, place) => row.showInfo(this.#sub!, place + 1);
    this.btn_save.clickHandler = () => {
      this.#data.saveData();
      goodNews('保存成功');
    };
    this.on('leave', this.#data, this.#data.saveData);
  }

  showInfo(sub: SubTypeVO): void {
    const threshold = this.#data.thresholdOf(sub);
    // Must be set before the rows are filled, as their renderer passes it on.
    this.#sub = sub;
    this.txt_pz.text = `${sub.name}品质`;
    this.img_p.skin = qualitySkin(threshold);
    this.combox.intSelectIndex = threshold - 1;
    this.infoPanel.array = this.#data.interceptsOf(sub);
    bringUp(this);
  }

  #setThreshold(quality: number): void {
    // Index -1, no selection, arrives here as 0 and is not stored.
    if (!this.#sub || quality < 1) return;
    this.img_p.skin = qualitySkin(quality);
    // The threshold is kept in row 1 for the whole sub-type.
    this.#data.changeSet(this.#sub, 1, { quality });
  }
}
