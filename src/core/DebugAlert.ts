import { Box, type DisplayNode, Label, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { single } from './Singleton';

const KEPT = 5;
const GATHER_MS = 100;
const SHOW_MS = 10_000;
const SMALLEST = { width: 400, height: 60 };
const MARGIN = { x: 40, y: 20 };

/** Shows messages for developers in the middle of the stage, in debug mode only. */
export class DebugAlert {
  static init(parent: DisplayNode): void {
    single(DebugAlert).#parent = parent;
  }

  /** Returns the text, so a call can stand inside an expression. With `clear` it replaces the earlier ones. */
  static alert_message(text: string, clear = false): string {
    if (GameParams.debugMode) single(DebugAlert).#add(text, clear);
    return text;
  }

  #parent?: DisplayNode;
  /** The newest first. */
  #messages: string[] = [];
  #box?: Box;
  #label?: Label;

  #add(text: string, clear: boolean): void {
    this.#messages = [text, ...(clear ? [] : this.#messages)].slice(0, KEPT);
    timers.once(GATHER_MS, this, this.#show);
  }

  #show(): void {
    if (!this.#parent) return;
    const box = (this.#box ??= this.#makeBox());
    const label = this.#label!;
    label.text = this.#messages.map(text => `${text}\n`).join('');
    box.width = Math.max(SMALLEST.width, label.width + MARGIN.x);
    box.height = Math.max(SMALLEST.height, label.height + MARGIN.y);
    this.#parent.addChild(box);
    timers.once(SHOW_MS, this, this.#hide);
  }

  #hide(): void {
    this.#messages = [];
    this.#box?.removeSelf();
  }

  #makeBox(): Box {
    const box = new Box();
    Object.assign(box, {
      name: 'debugAlert',
      backColor: '#000000',
      alpha: 0.8,
      mouseEnabled: false,
      centerX: 0,
      centerY: 0,
    });
    const label = new Label();
    const style = { color: '#ffff00', font: 'SimSun', fontSize: 14, align: 'center', wordWrap: true };
    Object.assign(label, style, { width: 400, centerX: 0, centerY: 0 });
    this.#label = box.addChild(label);
    return box;
  }
}
