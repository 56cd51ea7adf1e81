// Not in the engine's index: pages shall not load it.
import 'pixi.js/unsafe-eval';
import 'pixi.js/filters';
import {
  DOMAdapter,
  EventSystem,
  ExtensionType,
  extensions,
  FederatedPointerEvent,
  type ICanvas,
  WebGLRenderer,
} from 'pixi.js';
import { Stage, useStage } from '../display/Stage';
import { frames } from '../time/frames';
import { drawStage, fitStage } from './drawStage';
import { extendRenderer } from './extendRenderer';
import { fitScreen } from './screen';

/** A finger, in the points by which the screen is measured. */
export interface Finger {
  readonly identifier: number;
  readonly clientX: number;
  readonly clientY: number;
}

export type FingerMove = 'pointerdown' | 'pointermove' | 'pointerup' | 'pointerupoutside';

/** A screen that a host gives without a page round it. */
export interface BareScreen {
  /** In points. */
  readonly width: number;
  readonly height: number;
  /** Pixels in one point. */
  readonly density: number;
  /** The first one is the screen's. */
  createCanvas(): ICanvas;
  followFingers(listener: (move: FingerMove, finger: Finger, timeStamp: number) => void): void;
}

const LOOK = { alpha: false, antialias: false, premultipliedAlpha: true, stencil: true };

/** PixiJS gets its canvases from the host, and leaves out all that would reach for a page. */
function adapt(screen: BareScreen, context: WebGLRenderingContext): void {
  DOMAdapter.set({
    ...DOMAdapter.get(),
    createCanvas: (width = 1, height = 1) => Object.assign(screen.createCanvas(), { width, height }),
    getWebGLRenderingContext: () => context.constructor as typeof WebGLRenderingContext,
  });
  extensions.remove(EventSystem).add({
    extension: { type: ExtensionType.Environment, name: 'bare', priority: 1 },
    test: () => true,
    load: async () => {},
  });
}

function touch({ boundary, frame }: Stage, type: FingerMove, finger: Finger, timeStamp: number): void {
  const event = new FederatedPointerEvent(boundary);
  const nativeEvent = { type, timeStamp };
  Object.assign(event, { type, pointerId: finger.identifier, pointerType: 'touch', button: 0, nativeEvent });
  const { pixel } = frame();
  event.global.set(finger.clientX / pixel, finger.clientY / pixel);
  event.screen.copyFrom(event.global);
  boundary.mapEvent(event);
}

function runFrames(): void {
  requestAnimationFrame(runFrames);
  frames.step();
}

/** Opens a stage that fills a host's screen, and keeps drawing it for as long as the host gives frames. */
export async function startWithoutPage(screen: BareScreen, design: { width: number; height: number }): Promise<void> {
  const canvas = screen.createCanvas();
  canvas.addEventListener ??= () => {};
  const context = canvas.getContext('webgl', LOOK) as WebGLRenderingContext | null;
  if (!context) throw new Error('The host has no WebGL');
  adapt(screen, context);
  extendRenderer();
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, context: context as WebGL2RenderingContext });
  const stage = useStage(new Stage(design.width, design.height));
  // Whoever drives the game from outside finds the controls through its canvas.
  Object.assign(canvas, { stage });
  stage.frame = () => ({ left: 0, top: 0, pixel: 1 / screen.density });
  fitStage(stage, renderer, fitScreen('fill', design, screen), screen.density);
  drawStage(stage, renderer);
  screen.followFingers((move, finger, timeStamp) => touch(stage, move, finger, timeStamp));
  runFrames();
}
