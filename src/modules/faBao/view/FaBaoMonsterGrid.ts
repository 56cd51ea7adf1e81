import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FaBaoBaseGrid } from './FaBaoBaseGrid';
import { FaBaoMonsterGridUI } from './ui/FaBaoGridUI';

/** A treasure with the shards that the bag holds of those that its next step costs. */
export class FaBaoMonsterGrid extends FaBaoMonsterGridUI {
  readonly grid = this.addChildAt(Object.assign(new FaBaoBaseGrid(), { centerX: 0, y: 6, mouseEnabled: false }), 0);

  protected override onData(): void {
    const cell = this.dataSource;
    const config = FaBaoConfig.getInstance();
    const [have, need] = [ItemConfig.getNumByTempId(cell.pzVO.upProp), config.shardCost(cell)];
    this.grid.dataSource = cell;
    this.txt_jd.text = `${have}/${need}`;
    ClipUtil.setRectMask(this.process, this.process, have >= need ? 1 : have / need);
    if (cell.checkRed && config.canGrow(cell)) RedPointUtil.addRedToUI(this, 98, 14);
    else RedPointUtil.removeRedFromUI(this);
  }
}
