/*
 * Draws one row of the capture list and passes its tick to the shared module, which keeps ticks by
 * command, so rows of the same command agree once drawn.
 */
import { ProtocalListModule } from './ProtocalListModule';
import { ItemListUI } from './ui/ItemListUI';

/** A captured message. Its tick shows while it is selected or under the pointer. */
export class ProtocolListItem extends ItemListUI {
  #isSelected = false;

  constructor() {
    super();
    this.on('over', this, this.#showTick, [true]).on('out', this, this.#showTick, [false]);
    // Reads `dataSource` at the click, so the tick goes to the record the row holds then.
    this.chk.clickHandler = () => ProtocalListModule.getInstance().tick(this.dataSource.cmdId, this.chk.selected);
  }

  mark(isSelected: boolean): void {
    this.#isSelected = isSelected;
    this.backColor = isSelected ? '#cdcdcd' : '';
    // Applies the new selection to the tick at once, as if the pointer were elsewhere.
    this.#showTick(false);
  }

  protected override onData(): void {
    const { cmdId, name, time } = this.dataSource;
    this.lblId.text = cmdId;
    this.lblName.text = name;
    this.lblTime.text = time;
    this.chk.selected = ProtocalListModule.getInstance().selectedProtoDic.has(cmdId);
  }

  #showTick(isOver: boolean): void {
    this.chk.visible = isOver || this.#isSelected;
  }
}
