import { catalogText } from '#core/globals';
import { type DisplayNode, Picture } from '#engine';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { type FrameOptions, TabFrame2 } from './TabFrame2';

/** Right of the title, in the frame's head. */
const HELP = { x: 410, y: 31, width: 42, height: 42 };
const BETWEEN = 8;

/** A window with a title and, if it wants one, a "?" that explains it. It is empty while it is closed. */
export class BaseTitleFrame<Panel extends DisplayNode | undefined = undefined> extends TabFrame2<Panel> {
  #help?: Picture;
  #helpId = 0;
  #helpTitle = '';

  constructor(options?: FrameOptions<Panel>) {
    super(options);
    this.on('leave', this.boxUI, this.boxUI.removeChildren);
  }

  /** Shows the "?", behind which stands a text of the catalogue. */
  showTipImg(langId: number, title: string): void {
    this.#helpId = langId;
    this.#helpTitle = title;
    this.#help ??= this.#makeHelp();
  }

  /** Hook: the window comes up; a title that changes is set here. */
  protected setTitle(): void {}

  protected override onDisplay(): void {
    super.onDisplay();
    this.setTitle();
  }

  #makeHelp(): Picture {
    const help = this.addChild(new Picture());
    Object.assign(help, { skin: 'common/img_notice.png', ...HELP });
    Object.assign(this.title, { x: HELP.x - BETWEEN, anchorX: 1 });
    help.on('click', this, this.#explain);
    return help;
  }

  #explain(): void {
    CommonDescPanel.getInstance().showInfo(catalogText(this.#helpId), this.#helpTitle);
  }
}
