import { Picture } from '#engine';
import { JianFaBaseItem } from './JianFaBaseItem';

/** A manual in the low rows of the change panel: its name lies on its picture. */
export class JianFaChangeBaseItem extends JianFaBaseItem {
  readonly #underlay = Object.assign(new Picture(), { skin: 'jianFa/img_d1.png', x: 1, y: 64, mouseEnabled: false });

  constructor() {
    super();
    this.height = 90;
    this.bg.y = this.icon.y = 8;
    this.xxBox.y = 36;
    this.selectBox.y = 0;
    this.txt_name.y = 64;
    this.addChildAt(this.#underlay, this.children.indexOf(this.txt_name));
  }

  protected override onData(): void {
    super.onData();
    this.#underlay.visible = this.dataSource.showName;
  }
}
