import { DisplayNode, Picture } from '#engine';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

/** With this in it a text is the server's order to drop all that waits. */
const CLEAR = '@clear';

/** A bar across the screen that shows texts one after the other. It is hidden while it has none. */
export abstract class Banner extends DisplayNode {
  protected readonly ground = this.addChild(new Picture());
  /** What is seen of the text. */
  protected readonly slot = this.addChild(new DisplayNode());
  readonly html = this.slot.addChild(new MHTMLDivElement());
  protected readonly waiting: string[] = [];

  constructor() {
    super();
    Object.assign(this, { centerX: 0, visible: false, mouseEnabled: false });
  }

  DDMessage(text: string): void {
    bringUp(this, LayerManager.top);
    if (text.includes(CLEAR)) this.waiting.length = 0;
    else this.waiting.push(text);
    if (!this.visible || !this.waiting.length) this.showNext();
  }

  protected showNext(): void {
    const text = this.takeText();
    this.halt();
    this.visible = text !== undefined;
    this.html.text = text;
    if (this.visible) this.run();
  }

  /** Hook: takes the next one of the waiting texts. */
  protected abstract takeText(): string | undefined;
  /** Hook: the text is set. Show it, then call `showNext`. */
  protected abstract run(): void;
  /** Hook: stop what `run` has started. */
  protected abstract halt(): void;
}
