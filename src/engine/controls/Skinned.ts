import type { Texture } from 'pixi.js';
import { DisplayNode } from '../display/DisplayNode';
import { Plate, type SizeGrid } from '../display/Plate';
import { Skin, textures } from '../loading/index';

/** What all controls with a skin share: they draw it under their children and are as large as it, unless told otherwise. */
export abstract class Skinned extends DisplayNode {
  protected readonly skinPlate = this.addBack(new Plate());
  readonly #skin = new Skin(() => this.skinChanged());

  /** An atlas frame ("common/btn_1.png") or a file ("res/icon/1.png"). It loads by itself; an empty one clears. */
  get skin(): string {
    return this.#skin.url;
  }
  set skin(value: string) {
    this.#skin.url = value;
  }

  /** "top,right,bottom,left": the edges that keep their size when the skin is stretched. */
  get sizeGrid(): SizeGrid {
    return this.skinPlate.grid;
  }
  set sizeGrid(value: SizeGrid) {
    this.skinPlate.grid = value;
  }

  /** Null while the skin is not loaded. */
  protected get skinTexture(): Texture | null {
    return this.#skin.texture;
  }

  /** Hook: the skin has come or gone. */
  protected skinChanged(): void {
    this.drawSkin(this.skinTexture);
    this.resized();
  }

  /** Shows a texture, or the placeholder while the skin has none. */
  protected drawSkin(texture: Texture | null | undefined): void {
    if (texture || !this.skin) this.skinPlate.texture = texture;
    else this.skinPlate.standIn(textures.placeholder);
  }

  protected override measureWidth(): number {
    return this.skinTexture?.width ?? 0;
  }
  protected override measureHeight(): number {
    return this.skinTexture?.height ?? 0;
  }

  protected override fit(): void {
    this.skinPlate.fill(this.width, this.height);
  }

  protected override destroyed(): void {
    this.#skin.url = '';
  }
}
