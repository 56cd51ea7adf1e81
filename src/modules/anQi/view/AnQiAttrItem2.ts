import { AnQiAttrItem2UI } from './ui/AnQiAttrItem2UI';

/** What a weapon gives at one of its levels. */
export class AnQiAttrItem2 extends AnQiAttrItem2UI {
  protected override onData(): void {
    this.track.show(this.dataSource);
    this.txt_desc.owner = this.dataSource.level;
    this.txt_desc.text = this.dataSource.text;
  }
}
