import type { WebGLRenderer } from 'pixi.js';
import { pointer } from '../display/Pointer';
import type { Stage } from '../display/Stage';
import { timers } from '../time/Timers';
import { browser } from './browser';
import { fitStage } from './drawStage';
import { KeyboardRoom } from './KeyboardRoom';
import { fitScreen, type ScreenMode, turnOf } from './screen';

export type PageRenderer = WebGLRenderer<HTMLCanvasElement>;

interface PageFit {
  /** The page element that holds the canvas in its middle. */
  readonly parent: HTMLElement;
  /** Design size. */
  readonly width: number;
  readonly height: number;
  mode: ScreenMode;
}

/** Keeps the stage fitted to its part of the page, and upright on a phone that is turned. */
export function followPage(stage: Stage, renderer: PageRenderer, fit: PageFit): void {
  const { canvas } = renderer;
  stage.frame = () => {
    const { left, top, width } = canvas.getBoundingClientRect();
    return { left, top, pixel: width / canvas.width };
  };
  const keyboard = new KeyboardRoom(stage);
  let isLate = false;
  let density = 0;
  const apply = () => {
    // What the player taps to end his typing stays under his finger, also when the keyboard goes at once.
    if (keyboard.height && pointer.pressing) return;
    const left = { width: fit.parent.clientWidth, height: fit.parent.clientHeight };
    const page = browser.mobile ? keyboard.addTo(left) : left;
    density = window.devicePixelRatio;
    let turn = browser.mobile ? turnOf(page, window) : 0;
    // What is being typed stays where the player looks, and so does what he taps to end it.
    isLate = turn !== stage.turn && (!!stage.focus || (isLate && pointer.pressing));
    if (isLate) turn = stage.turn;
    // Whoever hears of the stage's new size asks where the page shows it.
    const resize = (width: number, height: number) => {
      renderer.resize(width, height);
      Object.assign(canvas.style, { width: `${width / density}px`, height: `${height / density}px` });
    };
    fitStage(stage, { resize }, fitScreen(fit.mode, fit, page, turn), density);
    keyboard.showField(canvas, density);
  };
  stage.on('screenMode', fit, (mode: ScreenMode) => {
    fit.mode = mode;
    apply();
  });
  new ResizeObserver(apply).observe(fit.parent);
  // A phone that is turned from one side to the other leaves the page its size.
  window.addEventListener('orientationchange', apply);
  // Not every browser tells that nobody types any more, nor that the window has come to a screen of another density.
  const isDue = () => isLate || keyboard.height > 0 || window.devicePixelRatio !== density;
  timers.frameLoop(1, fit, () => isDue() && apply());
  apply();
}
