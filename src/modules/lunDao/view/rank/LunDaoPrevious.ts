/*
 * Shows one past edition at a time, with a tab for each of its champions. New data and the two
 * arrow buttons lead to #showEdition, which refills the tabs; choosing a tab leads to
 * #showChampion, which draws the figure, pets and treasures. The index and the session number are
 * kept together: the index drives the arrows, while the session finds the same edition again when
 * new data arrive.
 */
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { PetDataManager } from '#data/roles/PetDataManager';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { LunDaoPreviousUI } from '../ui/rank/LunDaoPreviousUI';

/** The champions of the earlier tournaments, one at a time. */
export class LunDaoPrevious extends LunDaoPreviousUI {
  readonly _param = FunctionUIConst.UI_LUN_DAO_WANG_JIE;

  #jieIndex = 0;
  /** The edition that is shown. */
  #session: number | undefined;

  constructor() {
    super();
    new FullScreenAdapter(this);
    this.btnBack.on('click', this, this.removeSelf);
    this.btnLeft.on('click', this, () => this.#showEdition(this.#jieIndex - 1));
    this.btnRight.on('click', this, () => this.#showEdition(this.#jieIndex + 1));
    this.tabChampions.selectHandler = index => this.#showChampion(index);
    // Forgetting the session on leaving makes the next data open the latest edition again.
    this.on('leave', this, () => (this.#session = undefined));
  }

  /** It opens with the latest edition. Later the one that the player has turned to stays, with its champion. */
  protected override onData(): void {
    const editions = this.dataSource.list;
    // The session is looked up instead of the index, because an edition may have moved within the
    // new list. No match gives -1 and leads to the last entry.
    const kept = editions.findIndex(({ session }) => session === this.#session);
    if (kept < 0) this.#showEdition(editions.length - 1);
    else this.#showEdition(kept, this.tabChampions.selectedIndex);
  }

  /**
   * An empty list arrives here as index -1: no edition is found, the waiting text appears and both
   * arrows are hidden.
   */
  #showEdition(index: number, champion?: number): void {
    const editions = this.dataSource.list;
    const { session, users = [] } = editions[index] ?? {};
    const { stageDic } = RoleGradeConfig.getInstance();
    this.#jieIndex = index;
    this.#session = session;
    this.lblJie.text = session ? `第${session}届` : '虚位以待';
    this.btnLeft.visible = index > 0;
    this.btnRight.visible = index < editions.length - 1;
    this.boxChampion.visible = users.length > 0;
    // The old selection is dropped before the labels change, so the index set below differs from
    // it even when the same tab is chosen again.
    this.tabChampions.intSelectIndex = -1;
    this.tabChampions.labels = users.map(({ stage }) => stageDic.get(stage?.stage ?? 0)?.gradeName ?? '');
    this.tabChampions.selectedIndex = champion ?? users.length - 1;
    if (champion !== undefined) return;
    const { tabPanel, tabChampions } = this;
    // A strip narrower than its panel is centred, so 400 in 600 gives x 100. A wider one starts at
    // 0 and is scrolled to its end, where the last tab is the chosen one.
    tabChampions.x = Math.max((tabPanel.width - tabChampions.width) >> 1, 0);
    tabPanel.scrollTo(tabChampions.width, 0);
  }

  #showChampion(index: number): void {
    const champion = this.dataSource.list[this.#jieIndex]?.users[index];
    // Index -1, set while the tabs are refilled, finds nobody and leaves the figures as they were.
    if (!champion) return;
    this.champion.show(champion);
    for (const [place, figure] of [this.pet1, this.pet2].entries()) {
      figure.updateLogo({
        clothesId: Number(PetDataManager.getInstance().getPetMode(champion.petIds[place] ?? 0)?.res ?? 0),
      });
      figure.startPlay();
    }
    for (const [place, picture] of [this.faBao1, this.faBao2, this.faBao3].entries()) {
      const treasure = FaBaoConfig.getInstance().faBaoDic.get(champion.fabaoIds[place] ?? 0);
      picture.skin = treasure ? `res/icon/faBao/${treasure.resId}.png` : '';
    }
  }
}
