import { Container, Graphics, type Matrix, Sprite, Texture } from 'pixi.js';
import type { Rect } from './Rect';

/** A picture that its owner keeps and writes to; the next frame shows it. The matrix moves the position too. */
export class DrawCommand extends Sprite {
  #matrix: Matrix | null = null;
  #seen = [1, 0, 0, 1, 0, 0];

  get matrix(): Matrix | null {
    return this.#matrix;
  }
  set matrix(value: Matrix | null) {
    this.#matrix = value;
    if (value && this.parent instanceof DrawList) this.parent.followMatrices();
  }

  /** Notices that the matrix was written to since the last frame. */
  followMatrix(): void {
    const m = this.matrix;
    const seen = this.#seen;
    if (!m) return;
    if (
      m.a === seen[0] &&
      m.b === seen[1] &&
      m.c === seen[2] &&
      m.d === seen[3] &&
      m.tx === seen[4] &&
      m.ty === seen[5]
    )
      return;
    seen[0] = m.a;
    seen[1] = m.b;
    seen[2] = m.c;
    seen[3] = m.d;
    seen[4] = m.tx;
    seen[5] = m.ty;
    this._onUpdate();
  }

  override updateLocalTransform(): void {
    const before = this['_didLocalTransformChangeId'];
    super.updateLocalTransform();
    if (this.matrix && before !== this['_didLocalTransformChangeId']) this.localTransform.prepend(this.matrix);
  }
}

export interface TextureOptions {
  width?: number;
  height?: number;
  matrix?: Matrix | null;
  alpha?: number;
}

export interface ShapeOptions {
  alpha?: number;
  /** Colour of an outline one pixel wide. */
  line?: string | number;
}

/** The ordered draw commands of a node. Callers keep a command and write its fields; no call draws it again. */
export class DrawList extends Container {
  /** From now on each frame looks at the matrices of its commands. Most lists have none. */
  followMatrices(): void {
    this.onRender ??= () => {
      for (const command of this.children) if (command instanceof DrawCommand) command.followMatrix();
    };
  }

  /** Draws a texture, at its own size unless told otherwise. */
  texture(texture: Texture, x = 0, y = 0, options: TextureOptions = {}): DrawCommand {
    const command = this.addChild(new DrawCommand(texture));
    command.position.set(x, y);
    if (options.width !== undefined) command.width = options.width;
    if (options.height !== undefined) command.height = options.height;
    command.matrix = options.matrix ?? null;
    command.alpha = options.alpha ?? 1;
    return command;
  }

  /** A filled rectangle. It is a texture command too, so its place, size and alpha can be written. */
  rect(area: Rect, color: string | number, alpha = 1): DrawCommand {
    const command = this.texture(Texture.WHITE, area.x, area.y, { width: area.width, height: area.height, alpha });
    command.tint = color;
    return command;
  }

  circle(x: number, y: number, radius: number, color: string | number, options: ShapeOptions = {}): Graphics {
    return this.#shape(new Graphics().circle(0, 0, radius), x, y, color, options);
  }

  /** A slice of a disc. Zero degrees point right, angles grow clockwise. */
  pie(x: number, y: number, radius: number, from: number, to: number, color: string | number): Graphics {
    const shape = new Graphics().moveTo(0, 0).arc(0, 0, radius, (from * Math.PI) / 180, (to * Math.PI) / 180);
    return this.#shape(shape.closePath(), x, y, color, {});
  }

  /** A rectangle with an outline. */
  outline(area: Rect, color: string | number, line: string | number): Graphics {
    return this.#shape(new Graphics().rect(0, 0, area.width, area.height), area.x, area.y, color, { line });
  }

  get last(): Container | undefined {
    return this.children[this.children.length - 1];
  }

  /** Takes one command out; the others keep their order. */
  remove(command: Container): void {
    this.removeChild(command);
  }

  moveTo(command: Container, index: number): void {
    this.addChildAt(command, Math.min(index, this.children.length - 1));
  }

  clear(): void {
    this.removeChildren();
  }

  #shape(shape: Graphics, x: number, y: number, color: string | number, { alpha = 1, line }: ShapeOptions): Graphics {
    shape.fill({ color, alpha });
    if (line !== undefined) shape.stroke({ color: line, width: 1 });
    shape.position.set(x, y);
    return this.addChild(shape);
  }
}
