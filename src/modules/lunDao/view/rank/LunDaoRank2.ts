/*
 * Shows the bracket ranking as four tiers in one column, the best tier first. A reply is split by
 * inTiers, and each group takes the part at its own index, so groups and bounds must keep the same
 * order. The column and the last tier's list scroll in turn, which #handOver arranges on each
 * change of either bar.
 */
import type { ScrollBar } from '#engine';
import { LunDaoConfig } from '../../LunDaoConfig';
import { GroupChooser } from '../GroupChooser';
import { LunDaoRank2UI } from '../ui/rank/LunDaoRank2UI';
import { LunDaoRank2Group } from './LunDaoRank2Group';
import { inTiers } from './rankings';

/** How far everybody has come in the bracket. */
export class LunDaoRank2 extends LunDaoRank2UI {
  readonly tiers: readonly LunDaoRank2Group[];
  readonly #groups: GroupChooser;

  constructor(chooseGroup: (grade: string) => void) {
    super();
    // The bounds must rise, as a row goes to the first one that its rank fits: rank 3 lands under
    // 4, not 8. Ranks beyond the last bound appear in no tier.
    const bounds = [1, 4, 8, LunDaoConfig.getInstance().getKnownStages()[1]!.roleNum];
    this.tiers = bounds.map(bound => this.boxTiers.addChild(new LunDaoRank2Group(bound)));
    this.#groups = new GroupChooser(this.cmbGroup, grade => {
      // Scrolling up before the request leaves the inner bar at 0, so onData does not push the
      // column to its end.
      this.#scrollUp();
      chooseGroup(grade);
    });
    this.on('enter', this, this.#scrollUp);
    for (const bar of [this.column.vScrollBar, this.#innerBar]) bar.on('change', this, this.#handOver);
  }

  protected override onData(): void {
    const { list: rows, rank } = this.dataSource;
    const tiers = inTiers(
      rows,
      this.tiers.map(({ bound }) => bound),
    );
    this.#groups.show(this.dataSource);
    for (const [index, tier] of this.tiers.entries()) tier.show(tiers[index]!);
    this.lblMyRank.text = `我的名次：${rank || '暂未上榜'}`;
    // With the inner bar above 0 and the column short of its end, #handOver would disable both
    // bars. Moving the column to its end first prevents that.
    if (this.#innerBar.value > 0) this.column.vScrollBar.value = this.column.vScrollBar.max;
    this.#handOver();
  }

  get #innerBar(): ScrollBar {
    return this.tiers.at(-1)!.list.scrollBar;
  }

  #scrollUp(): void {
    this.#innerBar.value = this.column.vScrollBar.value = 0;
  }

  /** The last tier scrolls once the column is at its end, and the column again once that tier is back at its top. */
  #handOver(): void {
    // With the column at its end and the tier at its top, both bars are enabled, so scrolling can
    // go on either way.
    const [outer, inner] = [this.column.vScrollBar, this.#innerBar];
    inner.touchEnabled = inner.wheelEnabled = outer.value >= outer.max;
    outer.touchEnabled = outer.wheelEnabled = inner.value <= 0;
  }
}
