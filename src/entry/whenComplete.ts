import { fontsLoading, loader, timers } from '#engine';

/** A file that hangs holds nothing up for longer. */
const MOST_FRAMES = 180;
/** One frame draws what has come last, and may ask for more. */
const QUIET_FRAMES = 2;

const nextFrame = () => new Promise<void>(resolve => timers.frameOnce(1, resolve, () => resolve()));

/** Settles when what is on the stage has been drawn with its pictures and fonts. What is loaded ahead waits for that. */
export async function whenComplete(): Promise<void> {
  for (let frame = 0, quiet = 0; quiet < QUIET_FRAMES && frame < MOST_FRAMES; frame++) {
    await nextFrame();
    quiet = loader.running || fontsLoading() ? 0 : quiet + 1;
  }
}
