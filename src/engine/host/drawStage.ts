import { type Renderer, Sprite, Texture, type WebGLRenderer } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { textures } from '../loading/textures';
import { glyphPages } from '../text/GlyphPages';
import { frames } from '../time/frames';
import type { ScreenFit } from './screen';

/**
 * Sizes a stage and what draws it. The density counts the device's pixels in one of the page: PixiJS knows only the
 * device's, and so has nothing to do when the page is zoomed.
 */
export function fitStage(stage: Stage, renderer: Pick<Renderer, 'resize'>, fit: ScreenFit, density: number): void {
  const { turn } = fit;
  const scale = fit.scale * density;
  // A last pixel whose middle is not clearly on the stage would be left out by what ends at the stage's edge.
  const [width, height] = [fit.width, fit.height].map(length => Math.floor(length * scale + 0.4)) as [number, number];
  if (turn) renderer.resize(height, width);
  else renderer.resize(width, height);
  glyphPages.resolution = scale;
  stage.scale(scale).move(turn === 90 ? height : 0, turn === -90 ? width : 0);
  stage.resize(fit.width, fit.height, turn);
}

/** The driver prepares its programs at the first drawing. This way it does so while the first pictures are on their way. */
export function warmUp(renderer: WebGLRenderer): void {
  renderer.render(new Sprite(Texture.WHITE));
  renderer.gl.flush();
}

/** Every frame ends with drawing this stage, once something has been put on it. `begin` runs before the first drawing. */
export function drawStage(stage: Stage, renderer: WebGLRenderer, begin?: () => void): void {
  textures.upload = source => source.upload(renderer);
  // PixiJS would take its empty texture for still bound in a restored context, and draw it black.
  renderer.runners.contextChange.add({ contextChange: () => renderer.texture.resetState() });
  let hasBegun = false;
  frames.draw = () => {
    if (!stage.rendering || !(hasBegun || stage.numChildren)) return;
    if (!hasBegun) begin?.();
    hasBegun = true;
    renderer.render(stage.surface);
  };
}
