import { openById } from '#data/openById';
import type { LunDaoPkInfo_C, LunDaoPkVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { SLOTS } from '../bracket';
import { LunDaoConfig } from '../LunDaoConfig';
import type { LunDaoModule } from '../LunDaoModule';
import { LunDaoHeadItem } from './LunDaoHeadItem';
import { LunDaoPage4UI } from './ui/LunDaoPage4UI';

/** The bracket, one group of eight at a time. */
export class LunDaoPage4 extends LunDaoPage4UI {
  readonly slots = SLOTS.map(slot => this.itemBox.addChild(new LunDaoHeadItem(slot)));

  #groups: readonly LunDaoPkVO[] = [];

  constructor(private readonly module: LunDaoModule) {
    super();
    for (const line of this.slots.flatMap(({ lines }) => lines)) this.lineBox.addChild(line);
    this.itemBox.visible = false;
    this.stageTabs.chooseHandler = ({ roleNum }) => module.onLunDaoPkInfo_S(roleNum);
    this.cmbGroup.selectHandler = () => this.#drawGroup();
    this.btn_jc.on('click', this, () => openById(FunctionUIConst.UI_LUN_DAO_CAI));
  }

  showInfo(): void {
    const config = LunDaoConfig.getInstance();
    const { stageTabs } = this;
    if (!stageTabs.stages.length) stageTabs.show(config.getTabData(), stage => config.isLocked(stage));
    const { newest } = stageTabs;
    if (!newest) return;
    stageTabs.select(newest.index);
    this.module.onLunDaoPkInfo_S(newest.roleNum);
  }

  /** The reply for a stage that has been left meanwhile is dropped. */
  onShowPkInfo(reply: LunDaoPkInfo_C): void {
    const { val, rankList, myZuId } = reply;
    if (Object.hasOwn(reply, 'val') && val !== this.stageTabs.selected?.roleNum) return;
    this.#groups = rankList;
    this.cmbGroup.visible = rankList.length > 1;
    this.cmbGroup.labels = rankList.map(({ zuId }) => `第${zuId}级`);
    this.cmbGroup.intSelectIndex = Math.max(
      rankList.findIndex(({ zuId }) => zuId === myZuId),
      0,
    );
    this.#drawGroup();
  }

  #drawGroup(): void {
    const entrants = this.#groups[this.cmbGroup.selectedIndex]?.list ?? [];
    this.itemBox.visible = true;
    for (const slot of this.slots) slot.show(entrants, this.stageTabs.selected!.roleNum);
  }
}
