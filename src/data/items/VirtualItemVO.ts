import { ItemVO } from './ItemVO';

/** What is shown as an item but never lies in the bag: a currency, a pet. */
export class VirtualItemVO extends ItemVO {
  override readonly className = 'VirtualItemVO';

  /** With type 17 the pet. */
  parameter = '';

  override dispose(): void {
    this.parameter = '';
  }
}
