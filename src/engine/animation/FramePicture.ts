import { Texture } from 'pixi.js';
import { DisplayNode } from '../display/DisplayNode';
import type { DrawCommand } from '../display/DrawList';
import type { Rect } from '../display/Rect';
import { trimOf } from '../loading/index';

const NOWHERE: Rect = { x: 0, y: 0, width: 0, height: 0 };

const offset = (middle: number | undefined, size: number) => (middle === undefined ? 0 : Math.round(middle - size / 2));

/** Shows one of several frames, each in its place in the whole picture whose empty edges were cut away. */
export class FramePicture extends DisplayNode {
  #frames: readonly Texture[] = [];
  #frame = 0;
  #middleX: number | undefined;
  #middleY: number | undefined;
  #command?: DrawCommand;

  get frames(): readonly Texture[] {
    return this.#frames;
  }
  set frames(value: readonly Texture[]) {
    this.#frames = value;
    this.resized();
    this.#show();
  }

  /** Which frame is shown, from 0. One that is not there shows nothing. */
  get frame(): number {
    return this.#frame;
  }
  set frame(value: number) {
    this.#frame = value;
    this.#show();
  }

  /** Where the middle of the first whole picture lies. Undefined puts its left edge to 0. */
  get middleX(): number | undefined {
    return this.#middleX;
  }
  set middleX(value: number | undefined) {
    this.#middleX = value;
    this.#show();
  }
  /** The same from top to bottom. */
  get middleY(): number | undefined {
    return this.#middleY;
  }
  set middleY(value: number | undefined) {
    this.#middleY = value;
    this.#show();
  }

  /** Where the node draws a frame: offset and size of what is left of it. */
  placeOf(frame: number): Rect {
    const texture = this.#frames[frame];
    if (!texture) return NOWHERE;
    const { x, y } = trimOf(texture);
    const { width, height } = texture;
    return {
      x: x + offset(this.#middleX, this.measureWidth()),
      y: y + offset(this.#middleY, this.measureHeight()),
      width,
      height,
    };
  }

  protected override measureWidth(): number {
    const [first] = this.#frames;
    return first ? trimOf(first).width : 0;
  }
  protected override measureHeight(): number {
    const [first] = this.#frames;
    return first ? trimOf(first).height : 0;
  }

  #show(): void {
    const command = (this.#command ??= this.graphics.texture(Texture.EMPTY));
    const { x, y } = this.placeOf(this.#frame);
    command.texture = this.#frames[this.#frame] ?? Texture.EMPTY;
    command.position.set(x, y);
  }
}
