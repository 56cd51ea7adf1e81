import { ItemVO } from './ItemVO';

/** An item that serves a feature, such as a rune. */
export class FunctionalItemVO extends ItemVO {
  override readonly className = 'FunctionalItemVO';

  /** Texts when the table parts them by "|", else numbers. */
  parameter: readonly (string | number)[] = [];
  /** What its use opens, as the end of a text link. */
  link = '';

  override dispose(): void {
    this.parameter = [];
  }
}
