import { HuntMiBaoBtnUI } from './ui/HuntMiBaoBtnUI';

/** A page of the treasure shop. */
export class HuntMiBaoBtn extends HuntMiBaoBtnUI {
  protected override onData(): void {
    const { pzVO, isLocked } = this.dataSource;
    this.btn.label = this.selectBox.label = pzVO.tagName ?? '';
    this.btn.gray = this.lock.visible = isLocked;
  }
}
