import { CheckBox } from './CheckBox';

/** One of several choices. A click selects it; only another choice takes that back. */
export class Radio extends CheckBox {
  override toggle = false;

  protected override get deaf(): boolean {
    return this.selected;
  }

  protected override clicked(): void {
    this.selected = true;
    super.clicked();
  }
}
