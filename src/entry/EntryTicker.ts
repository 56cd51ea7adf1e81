import { type Box, type HtmlText, textures, timers } from '#engine';

const STRIP = { skin: 'createRole1/enterNameBg.png', x: -3, width: 265, height: 22 };
const LINE_HEIGHT = 24;
const PAUSE_MS = 1000;

/** Tells who enters the game, a line every second or two, from the foot of its box upwards. It rests in a hidden box. */
export class EntryTicker {
  readonly #box: Box;
  readonly #text: HtmlText;
  readonly #nextName: () => string;
  #lines: string[] = [];

  /** The text stands on the foot of the box. */
  constructor(box: Box, text: HtmlText, nextName: () => string) {
    this.#box = box;
    this.#text = text;
    this.#nextName = nextName;
  }

  start(): void {
    if (this.#box.visible) this.#add();
  }

  stop(): void {
    timers.clear(this, this.#add);
    this.#lines = [];
    this.#text.text = '';
    this.#box.graphics.clear();
  }

  #add(): void {
    const room = Math.ceil(this.#box.height / LINE_HEIGHT);
    if (this.#lines.length < room) this.#drawStrip(this.#lines.length + 1);
    const line = `玩家 <font color='#f5bf50'>${this.#nextName()}</font> 正在进入游戏`;
    this.#lines = [...this.#lines, line].slice(-room);
    this.#text.text = this.#lines.join('<br/>');
    timers.once(PAUSE_MS * (1 + Math.random()), this, this.#add);
  }

  #drawStrip(fromBelow: number): void {
    const picture = textures.find(STRIP.skin);
    if (picture) this.#box.graphics.texture(picture, STRIP.x, this.#box.height - fromBelow * LINE_HEIGHT + 1, STRIP);
  }
}
