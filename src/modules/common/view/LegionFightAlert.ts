import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { LegionFightAlertUI } from './ui/LegionFightAlertUI';

const LEAST_HEIGHT = 260;

/** The rules of a feature, in rich text that scrolls when it is long. A link in it closes it, like a click beside it. */
export class LegionFightAlert extends LegionFightAlertUI {
  readonly #fullHeight = this.height;

  constructor() {
    super();
    this.txtContent.on('link', this, this.#followLink);
  }

  showInfo(html: string): void {
    this.txtContent.text = html;
    const needed = this.box.top! + this.txtContent.textHeight + this.box.bottom!;
    this.height = Math.min(Math.max(needed, LEAST_HEIGHT), this.#fullHeight);
    this.infoBox.scrollTo(0, 0);
    LayerManager.subPanel.addChild(this);
  }

  onCloseClick(): void {
    this.removeSelf();
  }

  #followLink(href: string): void {
    DispatchManager.dispatchEvent2(ModuleCommand.ALERT_LINK_EVENT, href);
    this.onCloseClick();
  }
}
