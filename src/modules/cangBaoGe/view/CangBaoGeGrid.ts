import { CangBaoGeGridUI } from './ui/CangBaoGeGridUI';

const AROUND_COUNT = 11;

/** One of the goods on its stand. */
export class CangBaoGeGrid extends CangBaoGeGridUI {
  protected override onData(): void {
    this.grid.showItem(this.dataSource, { type: 2 });
    this.grid.bgVisible = false;
    this.txt_num.text = this.dataSource.count;
    this.numBg.width = this.txt_num.textWidth + AROUND_COUNT;
  }
}
