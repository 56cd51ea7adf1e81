import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { RenameCardPanel } from './RenameCardPanel';

/** The window for a new name. */
export class RenameWindow extends BaseTitleFrame<RenameCardPanel> {
  constructor() {
    super({ titleSkin: 'setting/title2.png', panelView: new RenameCardPanel() });
  }
}
