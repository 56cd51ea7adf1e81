import 'pixi.js/unsafe-eval';
import 'pixi.js/events';
import 'pixi.js/filters';
import { type EventSystem, type Renderer, WebGLRenderer } from 'pixi.js';
import { Stage, useStage } from '../display/Stage';
import { frames } from '../time/frames';
import { drawStage, warmUp } from './drawStage';
import { extendRenderer } from './extendRenderer';
import { followPage, type PageRenderer } from './followPage';
import { holdPage } from './holdPage';
import type { ScreenMode } from './screen';

export interface EngineOptions {
  /** The page element that the canvas is put into. */
  parent: HTMLElement;
  /** Design size. Default 720 × 1280. */
  width?: number;
  height?: number;
  /** Default "fill". */
  mode?: ScreenMode;
  antialias?: boolean;
  /** False for devices whose drivers are at fault with it. Default true. */
  webgl2?: boolean;
  background?: string;
}

/** A hidden page gets no animation frames, but the game goes on there. */
const HIDDEN_FRAME_MS = 100;

function runFrames(): void {
  let next = 0;
  let timer = 0;
  const step = () => {
    next = requestAnimationFrame(step);
    frames.step();
  };
  const follow = () => {
    cancelAnimationFrame(next);
    clearInterval(timer);
    if (document.hidden) timer = window.setInterval(() => frames.step(), HIDDEN_FRAME_MS);
    else next = requestAnimationFrame(step);
  };
  document.addEventListener('visibilitychange', follow);
  follow();
}

/** A timer would do, but a hidden page gets one a second at most. */
function nextTask(): Promise<void> {
  return new Promise(resolve => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });
}

function listenToPage(stage: Stage): void {
  document.addEventListener('visibilitychange', () => stage.setShown(!document.hidden));
  window.addEventListener('blur', () => stage.raise('blur'));
  // The system has taken a touch over. PixiJS does not know that case: for it the finger is lifted outside.
  window.addEventListener('pointercancel', event => window.dispatchEvent(new PointerEvent('pointerup', event)));
  for (const type of ['keydown', 'keyup'] as const) {
    window.addEventListener(type, event => stage.raise(type === 'keydown' ? 'keyDown' : 'keyUp', event));
  }
}

/** Players tap the margins that the page keeps beside the canvas, too. */
function listenBeside(stage: Stage, margins: HTMLElement): void {
  let pressed: EventTarget | null = null;
  margins.addEventListener('pointerdown', ({ target }) => {
    pressed = target;
  });
  margins.addEventListener('click', ({ target }) => {
    // A drag out of the canvas ends in a click too.
    if (target === margins && pressed === margins) stage.raise('clickBeside');
  });
}

/** Left to choose, PixiJS would open a context on trial, and then fetch its renderer and its extensions in turn. */
async function makeRenderer({ webgl2, antialias, background }: Required<EngineOptions>): Promise<PageRenderer> {
  extendRenderer();
  const renderer = new WebGLRenderer<HTMLCanvasElement>();
  await renderer.init({ antialias, background, skipExtensionImports: true, preferWebGLVersion: webgl2 ? 2 : 1 });
  return renderer;
}

/** Opens a stage in the page and keeps drawing it. Gives what draws it. Fails without WebGL: figures and filters need it. */
export async function startEngine(options: EngineOptions): Promise<PageRenderer> {
  const all = {
    width: 720,
    height: 1280,
    mode: 'fill',
    antialias: false,
    webgl2: true,
    background: '#000',
    ...options,
  } as const;
  const renderer = await makeRenderer(all);
  const events = (renderer as Renderer & { events: EventSystem }).events;
  const stage = useStage(new Stage(all.width, all.height, events.rootBoundary));
  // Whoever drives the page from outside finds the controls through its canvas.
  const canvas = all.parent.appendChild(Object.assign(renderer.canvas, { stage }));
  followPage(stage, renderer, all);
  // While the canvas is hidden the page does not wait for the driver.
  canvas.style.visibility = 'hidden';
  warmUp(renderer);
  drawStage(stage, renderer, () => canvas.style.removeProperty('visibility'));
  listenToPage(stage);
  listenBeside(stage, all.parent);
  holdPage(canvas, stage);
  frames.nextTask = nextTask;
  runFrames();
  return renderer;
}
