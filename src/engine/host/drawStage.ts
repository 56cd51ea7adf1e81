import type { Renderer } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { glyphPages } from '../text/GlyphPages';
import { frames } from '../time/frames';
import type { ScreenFit } from './screen';

/** Sizes a stage and what draws it. The density counts the device's pixels in one of the page. */
export function fitStage(stage: Stage, renderer: Renderer, fit: ScreenFit, density: number): void {
  glyphPages.resolution = fit.scale * density;
  stage.surface.scale.set(fit.scale);
  renderer.resize(fit.width * fit.scale, fit.height * fit.scale, density);
  stage.resize(fit.width, fit.height);
}

/** Every frame ends with drawing this stage. */
export function drawStage(stage: Stage, renderer: Renderer): void {
  frames.draw = () => {
    if (stage.rendering) renderer.render(stage.surface);
  };
}
