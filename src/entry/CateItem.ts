import { CateItemUI } from './ui/CateItemUI';

/** A category of servers. */
export class CateItem extends CateItemUI {
  protected override onData(): void {
    const { text, selected } = this.dataSource;
    this.btnCate.label = text;
    this.btnCate.selected = selected;
  }
}
