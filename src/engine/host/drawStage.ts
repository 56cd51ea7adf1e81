import type { Renderer, WebGLRenderer } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { textures } from '../loading/textures';
import { glyphPages } from '../text/GlyphPages';
import { frames } from '../time/frames';
import type { ScreenFit } from './screen';

/** Sizes a stage and what draws it. The density counts the device's pixels in one of the page. */
export function fitStage(stage: Stage, renderer: Renderer, fit: ScreenFit, density: number): void {
  glyphPages.resolution = fit.scale * density;
  stage.surface.scale.set(fit.scale);
  // A last pixel whose middle is not clearly on the stage would be left out by what ends at the stage's edge.
  const whole = (length: number) => Math.floor(length * fit.scale * density + 0.4) / density;
  renderer.resize(whole(fit.width), whole(fit.height), density);
  stage.resize(fit.width, fit.height);
}

/** Every frame ends with drawing this stage, once something has been put on it. */
export function drawStage(stage: Stage, renderer: WebGLRenderer): void {
  textures.upload = source => source.upload(renderer);
  let hasBegun = false;
  frames.draw = () => {
    hasBegun ||= stage.numChildren > 0;
    if (hasBegun && stage.rendering) renderer.render(stage.surface);
  };
}
