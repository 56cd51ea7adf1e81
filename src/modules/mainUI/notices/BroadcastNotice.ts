import { single } from '#core/Singleton';
import { TweenMove } from '#core/tween/TweenMove';
import { moveTo } from '#ui/effects/moves';
import { LayerManager } from '#ui/layers/LayerManager';
import { Banner } from './Banner';

const SIZE = { width: 720, height: 40 };
const BELOW_NOTCH = 90;
const MOST_WAITING = 5;
/** In pixels a ms: one pixel for each of 60 frames a second. */
const SPEED = 0.06;

/** News for the whole server, which runs through a bar at the top. The newest comes first. */
export class BroadcastNotice extends Banner {
  static getInstance(): BroadcastNotice {
    return single(BroadcastNotice);
  }

  constructor() {
    super();
    Object.assign(this, SIZE);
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
    const { html } = this;
    this.y = LayerManager.cutTop + BELOW_NOTCH;
    html.move(SIZE.width, (SIZE.height - html.textHeight) >> 1);
    moveTo(html, (SIZE.width + html.textWidth) / SPEED, { x: -html.textWidth }, () => this.showNext());
  }

  protected override halt(): void {
    TweenMove.kill(this.html);
  }
}
