/*
 * Draws one group of a bracket stage at a time into slots that are made once and refilled. Opening
 * a stage sends its `roleNum` to the module; the reply comes to `onShowPkInfo`, which keeps the
 * groups, picks one and draws it. A new state asks for the selected stage again, and the chosen
 * group survives that.
 */
import { openById } from '#data/openById';
import type { LunDaoPkInfo_C, LunDaoPkVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { SLOTS } from '../bracket';
import { type BracketStage, LunDaoConfig } from '../LunDaoConfig';
import type { LunDaoModule } from '../LunDaoModule';
import { LunDaoHeadItem } from './LunDaoHeadItem';
import { LunDaoPage4UI } from './ui/LunDaoPage4UI';

/** The bracket, one group of eight at a time. */
export class LunDaoPage4 extends LunDaoPage4UI {
  readonly slots = SLOTS.map(slot => this.itemBox.addChild(new LunDaoHeadItem(slot)));

  #groups: readonly LunDaoPkVO[] = [];
  /** That which the player has chosen in this stage. */
  #groupId = 0;

  constructor(private readonly module: LunDaoModule) {
    super();
    for (const line of this.slots.flatMap(({ lines }) => lines)) this.lineBox.addChild(line);
    // Hidden until the first group is drawn, as the slots are empty before.
    this.itemBox.visible = false;
    this.stageTabs.chooseHandler = stage => this.#openStage(stage);
    this.cmbGroup.selectHandler = index => {
      // Keeps the id and not the place, since a later reply may list the groups differently. 0
      // stands for no choice.
      this.#groupId = this.#groups[index]?.zuId ?? 0;
      this.#drawGroup();
    };
    this.btn_jc.on('click', this, () => openById(FunctionUIConst.UI_LUN_DAO_CAI));
    // Index 0 selects no tab, so the next `showInfo` opens the newest unlocked stage.
    this.on('enter', this, () => this.stageTabs.select(0));
  }

  showInfo(): void {
    const config = LunDaoConfig.getInstance();
    const { stageTabs } = this;
    if (!stageTabs.stages.length) stageTabs.show(config.getTabData(), stage => config.isLocked(stage));
    if (stageTabs.selected) this.module.onLunDaoPkInfo_S(stageTabs.selected.roleNum);
    else if (stageTabs.newest) this.#openStage(stageTabs.newest);
  }

  /** The reply for a stage that has been left meanwhile is dropped. The player's own group is shown first. */
  onShowPkInfo(reply: LunDaoPkInfo_C): void {
    const { val, rankList, myZuId } = reply;
    if (Object.hasOwn(reply, 'val') && val !== this.stageTabs.selected?.roleNum) return;
    this.#groups = rankList;
    this.cmbGroup.visible = rankList.length > 1;
    this.cmbGroup.labels = rankList.map(({ zuId }) => `第${zuId}级`);
    // With groups 1, 2 and 3, nothing chosen and `myZuId` 2, the places are [-1, 1], so group 2 is
    // shown. If neither is found, the first group is.
    const places = [this.#groupId, myZuId].map(id => rankList.findIndex(({ zuId }) => zuId === id));
    this.cmbGroup.intSelectIndex = places.find(place => place >= 0) ?? 0;
    this.#drawGroup();
  }

  #openStage({ index, roleNum }: BracketStage): void {
    // A choice of group holds only within its stage.
    this.#groupId = 0;
    this.stageTabs.select(index);
    this.module.onLunDaoPkInfo_S(roleNum);
  }

  #drawGroup(): void {
    const entrants = this.#groups[this.cmbGroup.selectedIndex]?.list ?? [];
    this.itemBox.visible = true;
    for (const slot of this.slots) slot.show(entrants, this.stageTabs.selected!.roleNum);
  }
}
