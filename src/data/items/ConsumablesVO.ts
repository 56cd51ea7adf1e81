import { ItemVO } from './ItemVO';

/** An item that is used up. */
export class ConsumablesVO extends ItemVO {
  override readonly className = 'ConsumablesVO';

  parameter: readonly string[] = [];
  /** Up to this day since the server's opening the bag marks it. */
  tssybs = 0;
  /** It is used by itself as soon as the role's level and stage allow it. */
  autoUse = false;
  /** In the bag: it bears the mark of the server's opening. */
  isShowServerLogo = false;

  override dispose(): void {
    this.parameter = [];
  }
}
