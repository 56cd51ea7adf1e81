// Runs in a page ahead of its own scripts, and notes when it is complete.
import type { DisplayNode, Stage } from '#engine';

export interface Arrival {
  /** Since the first request, in ms. */
  readonly time: number;
  /** What has been asked for by then. */
  readonly files: number;
  readonly bytes: number;
}

declare global {
  var arrival: Promise<Arrival>;
}

let fontsAwaited = 0;

/** A font is awaited from the request for its file until the page can draw with it. */
function countFonts(): void {
  const { fetch } = globalThis;
  const { load } = FontFace.prototype;
  globalThis.fetch = (...request) => {
    if (String(request[0]).endsWith('.woff2')) fontsAwaited++;
    return fetch(...request);
  };
  FontFace.prototype.load = function () {
    return load.call(this).finally(() => fontsAwaited--);
  };
}

const shownNodes = (node: DisplayNode): DisplayNode[] =>
  node.visible ? [node, ...node.children.flatMap(shownNodes)] : [];

/** The login page is complete with all its pictures and the fonts of all its texts. */
function isComplete(canvas: HTMLCanvasElement & { stage?: Stage }): boolean {
  if (!canvas.stage) return canvas.id === 'bare';
  const nodes: (DisplayNode & { skin?: string; loaded?: boolean })[] = shownNodes(canvas.stage);
  const lacksPicture = nodes.some(({ skin, loaded }) => skin && loaded === false);
  return nodes.some(({ name }) => name === 'btnStart') && !lacksPicture && !fontsAwaited;
}

/** Reading a pixel waits for all that is still to be drawn. */
function finishDrawing(canvas: HTMLCanvasElement): void {
  const gl = canvas.getContext('webgl2')!;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** It looks ahead of the page's own frame, and again when that has drawn what it saw. */
async function arrive(): Promise<Arrival> {
  for (;;) {
    await new Promise(requestAnimationFrame);
    const canvas = document.querySelector('canvas');
    if (!canvas || !isComplete(canvas)) continue;
    await new Promise(resolve => setTimeout(resolve));
    if (!isComplete(canvas)) continue;
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    finishDrawing(canvas);
    const bytes = files.reduce((sum, file) => sum + file.encodedBodySize, 0);
    return { time: performance.now(), files: files.length, bytes };
  }
}

countFonts();
globalThis.arrival = arrive();
