import { single } from '#core/Singleton';
import { Box, type DisplayNode, Label, Picture, timers } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';
import { look } from '../controls/look';

const TURN = 3;

/** A turning circle in the middle of the screen, while a window loads or the connection is made anew. */
export class MiniLoading extends Box {
  static get instance(): MiniLoading {
    return single(MiniLoading);
  }

  readonly #circle = new Picture();
  readonly #label = new Label();
  /** The text is read over whatever lies below. */
  readonly #ground = new Picture();

  constructor() {
    super();
    this.size(0, 0);
    // Whoever writes or reads below it goes on.
    this.mouseEnabled = false;
    this.#ground.visible = false;
    this.centerX = this.centerY = 0;
    Object.assign(this.#circle, { skin: 'common/uiloading.png', anchorX: 0.5, anchorY: 0.5 });
    Object.assign(this.#label, { fontSize: 24, color: '#80ceff', stroke: 1, strokeColor: '#000000' });
    Object.assign(this.#label, { anchorX: 0.5, y: 56 });
    Object.assign(this.#ground, { ...look.darkPlate, anchorX: 0.5, y: 52 });
    for (const part of [this.#circle, this.#ground, this.#label]) this.addChild(part);
    this.on('enter', this, this.#start).on('leave', this, this.#stop);
  }

  show(text?: string, layer: DisplayNode = LayerManager.top): void {
    if (text !== undefined) this.#write(text);
    layer.addChild(this);
  }

  hide(): void {
    this.removeSelf();
  }

  #start(): void {
    timers.frameLoop(1, this, this.#turn);
  }

  #turn(): void {
    this.#circle.rotation += TURN;
  }

  #stop(): void {
    timers.clear(this, this.#turn);
    this.#circle.rotation = 0;
    this.#write('');
  }

  #write(text: string): void {
    this.#label.text = text;
    this.#ground.visible = text !== '';
    this.#ground.size(this.#label.width + 40, 38);
  }
}
