import { iconOf } from '../weapons';
import { AnQiTuJianSubItemUI } from './ui/AnQiTuJianSubItemUI';

/** A weapon of the handbook, grey until it is collected. */
export class AnQiTuJianSubItem extends AnQiTuJianSubItemUI {
  protected override onData(): void {
    this.body.skin = iconOf(this.dataSource.pzVO.id);
    this.gray = !this.dataSource.bool;
  }
}
