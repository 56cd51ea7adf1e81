import { ExtensionType, extensions, type GlTexture, ImageSource, type WebGLRenderer } from 'pixi.js';
import { frames } from '../time/frames';

const UPLOAD_METHOD = 'bands';
/** A megabyte. An atlas has ten of them, which in one go would hold the game up for several frames. */
const BAND_PIXELS = 512 * 512;

/** A loaded picture. A large one goes to the graphics memory band by band, and lets frames pass in between. */
export class PictureSource extends ImageSource {
  /** The rows that are next. */
  #band = { top: 0, bottom: 0 };

  /** Only WebGL 2 takes a part of a picture, and only of a bitmap without decoding all of it again. */
  async upload({ context, texture }: WebGLRenderer): Promise<void> {
    const { pixelWidth: width, pixelHeight: height, uploadMethodId } = this;
    const takesParts = context.webGLVersion === 2 && 'close' in this.resource;
    if (!takesParts || width * height <= BAND_PIXELS) return texture.initSource(this);
    const rows = Math.ceil(BAND_PIXELS / width);
    this.uploadMethodId = UPLOAD_METHOD;
    texture.initSource(this);
    for (let top = 0; top < height; top += rows) {
      await frames.giveWay();
      this.#band = { top, bottom: Math.min(top + rows, height) };
      this.update();
    }
    this.uploadMethodId = uploadMethodId;
  }

  /** Writes the band into the texture that is bound. A new one gets the rows above it too. */
  uploadTo(texture: GlTexture, gl: WebGL2RenderingContext): void {
    const { target, internalFormat, format, type } = texture;
    const { pixelWidth: width, pixelHeight: height } = this;
    const isNew = texture.width !== width || texture.height !== height;
    if (isNew) gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    Object.assign(texture, { width, height });
    const top = isNew ? 0 : this.#band.top;
    const rows = this.#band.bottom - top;
    if (!rows) return;
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
    gl.texSubImage2D(target, 0, 0, top, width, rows, format, type, this.resource as ImageBitmap);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD },
  upload: (source: PictureSource, texture: GlTexture, gl: WebGL2RenderingContext) => source.uploadTo(texture, gl),
});
