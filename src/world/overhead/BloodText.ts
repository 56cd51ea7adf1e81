import { TweenMin } from '#core/tween/TweenMin';
import type { DisplayNode } from '#engine';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';
import { BloodUI } from './BloodUI';

const LOOK = { fontSize: 18, color: '#009f13', stroke: 1, strokeColor: '#000000', wordWrap: false };

/** A line of markup over an actor, such as the name of a passive skill. It hangs below its place. */
export class BloodText extends BloodUI {
  static override readonly classType = 'com.scene.sceneElement.blood.BloodText';

  /** It tells of a gain. */
  zengyi = false;
  /** Its first rise has ended. */
  moveEnd = false;
  /** How long it waits before it shows, in ms. */
  moveDelay = 0;

  readonly #line = this.addChild(Object.assign(new MHTMLDivElement(), LOOK));

  override get fading(): DisplayNode {
    return this.#line;
  }

  get text(): string {
    return this.#line.text;
  }
  set text(markup: string) {
    const line = this.#line;
    line.text = markup;
    this.mWidth = line.contextWidth;
    line.move(Math.floor(-this.mWidth / 2), line.contextHeight);
  }

  override dispose(): void {
    TweenMin.kill(this.#line);
    this.#line.alpha = 1;
    super.dispose();
  }
}
