import type { DrawList } from '../display/DrawList';
import { GlyphLayer } from './GlyphLayer';
import { linesOf } from './Label';
import { layOut, type TextLayout } from './layOut';
import type { TextStyle } from './TextStyle';
import { plainStyle } from './textDefaults';

/** A text among a node's draw commands. Its place can be written like any command's, and so can its text. */
export class TextCommand extends GlyphLayer {
  readonly #style: TextStyle;
  #text = '';
  #layout: TextLayout = layOut([], plainStyle());

  constructor(style: Partial<TextStyle>) {
    super(() => this.#draw());
    this.#style = { ...plainStyle(), ...style };
  }

  get text(): string {
    return this.#text;
  }
  set text(value: string | number) {
    const text = String(value);
    if (text === this.#text) return;
    this.#text = text;
    this.#draw();
  }

  get textWidth(): number {
    return this.#layout.width;
  }

  #draw(): void {
    this.#layout = layOut(linesOf(this.#text), this.#style);
    this.draw(this.#layout.fragments);
  }
}

/** Puts a text behind the other draw commands of a node. */
export function drawText(
  list: DrawList,
  text: string | number,
  place: { x: number; y: number },
  style: Partial<TextStyle> = {},
): TextCommand {
  const command = list.addChild(new TextCommand(style));
  command.text = text;
  command.position.set(place.x, place.y);
  return command;
}
