import { browser } from '#engine';
import { GameParams } from '#launch/GameParams';

/** Sizes that differ by less are the same. */
const NEAR = 10;

/** Notes what the window and the device are like. Tells whether the page has the window to itself. */
export function readWindow(): boolean {
  const width = globalThis.innerWidth || browser.width;
  const height = globalThis.innerHeight || browser.height;
  const isHW2B = height / width > 2;
  const isWholeWindow = Math.abs(width - browser.width) < NEAR && Math.abs(height - browser.height) < NEAR;
  Object.assign(GameParams, {
    screenW: width,
    screenH: height,
    isHW2B,
    isHW2BFullScreen: isHW2B && isWholeWindow,
    onMobile: browser.mobile,
    onPC: browser.pc,
    onAndroid: browser.android,
    /** Whatever is not Android counts. */
    onIOS: !browser.android,
  });
  return isWholeWindow;
}
