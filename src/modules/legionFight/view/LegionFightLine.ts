import { LegionFightLineUI } from './ui/LegionFightLineUI';

/** A cell of rich text, for the lists of attributes and of participants. */
export class LegionFightLine extends LegionFightLineUI {
  protected override onData(): void {
    this.txt_line.text = this.dataSource;
  }
}
