import { GameEvent } from '#core/schedule/GameEvent';
import type { DisplayNode } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { TabFrame2UI } from './ui/TabFrame2UI';

export interface FrameOptions<Panel> {
  titleSkin?: string;
  /** The window id by which the layers know it. */
  windowId?: number;
  /** What the frame shows. */
  panelView?: Panel;
}

/** What the frame takes above and below its content. */
const AROUND = 106;

/** A window with a title. It is as high as its content. */
export class TabFrame2<Panel extends DisplayNode | undefined = undefined> extends TabFrame2UI {
  /** The window id by which the layers know it. */
  _param: number;
  readonly panelView: Panel;

  constructor({ titleSkin = '', windowId = 0, panelView }: FrameOptions<Panel> = {}) {
    super();
    this._param = windowId;
    this.panelView = panelView as Panel;
    this.title.skin = titleSkin;
    this.btn_close.visible = GameGlobal.onMiniGame;
    for (const button of [this.btnClose, this.btn_close]) button.on('click', this, this.removeSelf);
    this.boxUI.on(GameEvent.CHILDREN_ADDED, this, this.#fitContent);
    this.on('enter', this, this.onDisplay);
  }

  /** Hook: the window comes up. */
  protected onDisplay(): void {
    if (this.panelView) this.boxUI.addChild(this.panelView);
  }

  #fitContent(content: DisplayNode): void {
    this.height = content.height + AROUND;
  }
}
