import type { Texture } from 'pixi.js';
import { Skinned } from './Skinned';

/** A picture at its natural size, or stretched to the size that it is given. Raises "loaded" when it appears. */
export class Picture extends Skinned {
  /** It lies over another picture, which the placeholder would darken: until its own is there it shows nothing. */
  isOverlay = false;
  #given: Texture | null = null;

  override get skin(): string {
    return super.skin;
  }
  override set skin(value: string) {
    if (this.#given) this.#give(null);
    super.skin = value;
  }

  /** What is shown. A texture that the caller holds may be set in place of a skin. */
  get texture(): Texture | null {
    return this.#given ?? this.skinTexture;
  }
  set texture(value: Texture | null) {
    super.skin = '';
    this.#give(value);
  }

  /** Whether the picture itself is there, not its placeholder. */
  get loaded(): boolean {
    return this.texture !== null;
  }

  /** Colours the picture; white leaves it as it is. */
  get tint(): string | number {
    return this.skinPlate.tint;
  }
  set tint(value: string | number) {
    this.skinPlate.tint = value;
  }

  protected override skinChanged(): void {
    if (this.isOverlay) this.skinPlate.texture = this.texture;
    else this.drawSkin(this.texture);
    this.resized();
    if (this.loaded) this.raise('loaded');
  }

  protected override measureWidth(): number {
    return this.texture?.width ?? 0;
  }
  protected override measureHeight(): number {
    return this.texture?.height ?? 0;
  }

  protected override destroyed(): void {
    this.texture = null;
  }

  #give(texture: Texture | null): void {
    this.#given?.off('destroy', this.#lose, this);
    this.#given = texture;
    texture?.once('destroy', this.#lose, this);
    this.skinChanged();
  }

  #lose(): void {
    this.#give(null);
  }
}
