/*
 * Captions a row from its entry, so that skill 1001 of level 2 begins with `1001-`, and lights a
 * background under the pointer; missing attributes read as empty.
 */
import { MagicEntryUI } from './ui/MagicEntryUI';

/** A skill or a buff in the editor's list. */
export class MagicEntry extends MagicEntryUI {
  constructor() {
    super();
    this.on('over', this, () => (this.overBox.visible = true)).on('out', this, () => (this.overBox.visible = false));
  }

  protected override onData(): void {
    const [skillId, name, runId] = ['skillId', 'fullName', 'runId'].map(key => this.dataSource.get(key) ?? '');
    this.lblName.text = `${skillId}-${name}(${runId}级)`;
  }
}
