import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { SettingPanel } from './SettingPanel';

/** The window of the settings. */
export class SettingWindow extends BaseTitleFrame<SettingPanel> {
  constructor() {
    super({ titleSkin: 'setting/title1.png', panelView: new SettingPanel() });
  }
}
