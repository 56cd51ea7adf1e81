import { LegionXieLiNameItemUI } from './ui/LegionXieLiNameItemUI';

/** A member who has taken part. */
export class LegionXieLiNameItem extends LegionXieLiNameItemUI {
  protected override onData(): void {
    this.txt_name.text = this.dataSource;
  }
}
