import { type DisplayNode, loader } from '#engine';
import { inAppShell } from '#launch/appShell';
import { LayerManager } from '#ui/layers/LayerManager';
import { BuffTipData, type IconBuff } from '../BuffTipData';
import { BuffTipUI } from './ui/BuffTipUI';

const ATLAS = 'res/ui/mainUI_mobile.json';
const SMALLEST = 40;
const MARGINS = { across: 20, down: 16 };

/** The tooltip of a buff's icon. */
export class BuffTipView extends BuffTipUI {
  /** Has an icon show it while the pointer rests there. */
  static attachTo(icon: DisplayNode & { readonly dataSource?: IconBuff }): void {
    if (inAppShell()) return;
    void loader.request(ATLAS, 'atlas');
    icon.on('over', icon, () => {
      if (icon.dataSource) LayerManager.tip.showToolTip(new BuffTipData(icon.dataSource), BuffTipView, 'topLeft', icon);
    });
    icon.on('out', icon, () => LayerManager.tip.closeAll());
  }

  protected override onData(): void {
    const { bgSkin, bgWidth, contentStr } = this.dataSource;
    const width = Math.max(SMALLEST, bgWidth);
    this.text.width = width - MARGINS.across;
    this.text.text = contentStr;
    const height = Math.max(SMALLEST, this.text.textHeight + MARGINS.down);
    this.ground.skin = bgSkin;
    this.ground.size(width, height);
    this.size(width, height);
  }
}
