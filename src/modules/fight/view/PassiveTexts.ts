import { FrameManager } from '#core/schedule/FrameManager';
import { RunScope, type Stop } from '#core/schedule/RunScope';
import { SettingManager } from '#data/SettingManager';
import type { DisplayNode } from '#engine';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

export const Senses = {
  gain: { sign: '+', color: '#2fdc7e', strokeColor: '#144e37' },
  loss: { sign: '-', color: '#e74444', strokeColor: '#870000' },
} as const;

/** Whether something does good or harm. */
export type Sense = (typeof Senses)[keyof typeof Senses];

interface Shown {
  readonly html: MHTMLDivElement;
  readonly showTime: number;
  readonly takeBack: Stop;
}

const RISE = { pixels: 30, ms: 200 };
/** How long a text is seen, from its first moment: when another one waits, and alone. */
const Stay = { least: 800, most: 2400 };
const STROKE = 3;

const { getTime } = SettingManager;

/** The passive skills of one side. They rise into one line and out of it, one after the other. */
export class PassiveTexts {
  readonly #lineY: number;
  readonly #style: Partial<MHTMLDivElement>;
  #scope = new RunScope();
  #waiting: (readonly [text: string, sense: Sense])[] = [];
  #current: Shown | undefined;

  /** The first of the spare texts stands on the line, and gives the look of all. */
  constructor(
    private readonly holder: DisplayNode,
    private readonly spare: MHTMLDivElement[],
  ) {
    const { x, y, width, height, fontSize, align } = spare[0]!;
    this.#lineY = y;
    this.#style = { x, width, height, fontSize, align, stroke: STROKE, mouseEnabled: false };
    for (const html of spare) html.removeSelf();
  }

  show(text: string, sense: Sense): void {
    this.#waiting.push([text, sense]);
    const left = this.#current ? this.#current.showTime + getTime(Stay.least) - FrameManager.currentTimer : -1;
    if (left < 0) this.#next();
    else this.#scope.after(left, () => this.#next(), 'next');
  }

  clear(): void {
    this.#scope.end();
    this.#scope = new RunScope();
    this.#waiting = [];
    this.#current = undefined;
  }

  #next(): void {
    const scope = this.#scope;
    const [last, entry] = [this.#current, this.#waiting.shift()];
    scope.stop('next');
    if (last) scope.tween(last.html, { y: this.#lineY - RISE.pixels }, getTime(RISE.ms), { complete: last.takeBack });
    this.#current = entry && this.#enter(...entry);
    if (entry) scope.after(getTime(this.#waiting.length ? Stay.least : Stay.most), () => this.#next(), 'next');
  }

  #enter(text: string, { color, strokeColor }: Sense): Shown {
    const html = this.holder.addChild(this.spare.pop() ?? new MHTMLDivElement());
    Object.assign(html, this.#style, { color, strokeColor, text, y: this.#lineY + RISE.pixels });
    this.#scope.tween(html, { y: this.#lineY }, getTime(RISE.ms));
    const takeBack = this.#scope.onEnd(() => {
      html.removeSelf();
      this.spare.push(html);
    });
    return { html, takeBack, showTime: FrameManager.currentTimer };
  }
}
