import { notice1 } from '#core/globals';
import { LegionConfig } from '#data/guild/LegionConfig';
import { flagOf } from '../guildRules';
import { LegionFlagRender } from './LegionFlagRender';
import { LegionFlagUI } from './ui/LegionFlagUI';

/** The choice of a flag. Its record are the ids of those that are owned. */
export class LegionFlag extends LegionFlagUI {
  constructor(private readonly choose: (flag: number) => void) {
    super();
    this.list.cell = LegionFlagRender;
    this.list.selectHandler = () => this.#showSelected();
    this.btnHandler.clickHandler = () => this.#confirm();
    this.on('leave', this, () => (this.list.intSelectIndex = -1));
  }

  protected override onData(): void {
    const { flagVOs, mainMesg } = LegionConfig.getInstance();
    const flags = flagVOs.map(row => ({
      row,
      have: this.dataSource.includes(row.id),
      isInUse: row.id === mainMesg?.guild?.flag,
    }));
    this.list.array = flags;
    const inUse = flags.findIndex(({ isInUse }) => isInUse);
    if (this.list.selectedIndex < 0) this.list.intSelectIndex = Math.max(0, inUse);
    this.#showSelected();
  }

  #showSelected(): void {
    const flag = this.list.selectedItem;
    if (!flag) return;
    this.imgFlag.skin = flagOf({ flag: flag.row.id });
    this.lblDes.text = flag.have ? '' : flag.row.unlockConditionText;
  }

  #confirm(): void {
    const flag = this.list.selectedItem;
    if (!flag) return;
    if (!flag.have) return void notice1('该帮派旗帜未获得');
    this.choose(flag.row.id);
    this.close();
  }
}
