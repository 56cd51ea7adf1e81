import { inUnits } from '#core/text/wording';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { rowSpace } from '#ui/items/rowSpace';
import { bootyCells, HuntZdGrid } from './HuntZdGrid';
import { HuntZdItemUI } from './ui/HuntZdItemUI';

const CELL_WIDTH = 84;
const SPACE = 8;

/** A rival, and what he carries. */
export class HuntZdItem extends HuntZdItemUI {
  constructor() {
    super();
    this.list.cell = HuntZdGrid;
  }

  protected override onData(): void {
    const { rival, count } = this.dataSource;
    this.txt_name.text = rival.name;
    this.power.text = inUnits(rival.power);
    this.win.visible = rival.win;
    this.btn_fight.visible = !rival.win;
    RedPointUtil.showRedOn(this.btn_fight, count > 0);
    const booty = bootyCells(rival.props, rival.rare, rival.win);
    this.list.spaceX = rowSpace(booty.length, CELL_WIDTH, SPACE, this.list.width);
    this.list.array = booty;
  }
}
