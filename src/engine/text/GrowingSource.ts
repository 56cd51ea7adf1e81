import { DOMAdapter, ExtensionType, extensions, type GlTexture, type ICanvas, ImageSource } from 'pixi.js';

const UPLOAD_METHOD = 'growing';

let band: ICanvas | undefined;

/** A canvas that is filled from the top. Only the rows that have changed go to the graphics memory again. */
export class GrowingSource extends ImageSource {
  override uploadMethodId = UPLOAD_METHOD;
  /** The first row that is still empty. */
  #filled = 0;
  /** The rows that have changed, if there are any. */
  #changed?: { top: number; end: number };

  /** Something has been drawn into these rows. */
  touch(y: number, height: number): void {
    const { top, end } = this.#changed ?? { top: y, end: 0 };
    this.#changed = { top: Math.min(top, y), end: Math.max(end, y + height) };
    this.#filled = Math.max(this.#filled, y + height);
  }

  /** Hands the changes to the renderer. */
  flush(): void {
    if (this.#changed) this.update();
    this.#changed = undefined;
  }

  /** Writes into the texture that is bound. A new one gets all rows that are filled. */
  uploadTo(texture: GlTexture, gl: WebGLRenderingContext): void {
    const { target, internalFormat, format, type } = texture;
    const { pixelWidth: width, pixelHeight: height } = this;
    const isNew = texture.width !== width || texture.height !== height;
    if (isNew) gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    Object.assign(texture, { width, height });
    const { top, end } = (!isNew && this.#changed) || { top: 0, end: this.#filled };
    if (end <= top) return;
    band ??= DOMAdapter.get().createCanvas();
    Object.assign(band, { width, height: end - top });
    band.getContext('2d')!.drawImage(this.resource as HTMLCanvasElement, 0, -top);
    gl.texSubImage2D(target, 0, 0, top, format, type, band as HTMLCanvasElement);
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD },
  upload: (source: GrowingSource, texture: GlTexture, gl: WebGLRenderingContext) => source.uploadTo(texture, gl),
});
