import { single } from '#core/Singleton';
import { FrameManager } from '#core/schedule/FrameManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { Banner } from './Banner';

const SIZE = { width: 720, height: 40 };
const MOST_WAITING = 5;

/** News for the whole server, which runs through a bar at the top. The newest comes first. */
export class BroadcastNotice extends Banner {
  static getInstance(): BroadcastNotice {
    return single(BroadcastNotice);
  }

  constructor() {
    super();
    Object.assign(this, { ...SIZE, y: LayerManager.cutTop + 90 });
    Object.assign(this.ground, { ...SIZE, skin: 'res/ui/mainUI/bgBroadcast.png', sizeGrid: '0,230,0,230' });
    Object.assign(this.html, { fontSize: 22, color: '#fbf9fa' });
    this.slot.clip = { x: 0, y: 0, ...SIZE };
  }

  override DDMessage(text: string): void {
    super.DDMessage(text);
    if (this.waiting.length > MOST_WAITING) this.waiting.shift();
  }

  protected override takeText(): string | undefined {
    return this.waiting.pop();
  }

  protected override run(): void {
    this.html.move(SIZE.width, (SIZE.height - this.html.textHeight) >> 1);
    FrameManager.instance.addFrameHandler(this.#scroll, this);
  }

  protected override halt(): void {
    FrameManager.instance.removeFrameHandler(this.#scroll, this);
  }

  #scroll(): void {
    if (this.html.x + this.html.textWidth >= 0) this.html.x--;
    else this.showNext();
  }
}
