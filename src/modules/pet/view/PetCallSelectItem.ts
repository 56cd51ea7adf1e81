import { ClientConst } from '#tables/ClientConst';
import { PetCallSelectItemUI } from './ui/petCall/PetCallSelectItemUI';

/** A hero whom the dragon gift adds to the targets. */
export class PetCallSelectItem extends PetCallSelectItemUI {
  protected override onData(): void {
    const { item, activated, text } = this.dataSource;
    this.grid.dataSource = item;
    this.txt_desc.text = text;
    this.txt_desc.color = activated ? ClientConst.GREEN : ClientConst.RED;
    this.btn_go.visible = !activated;
  }
}
