import './navigator';
import { createCanvas, Image } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';
import { afterEach, beforeEach } from 'vitest';
import { loadFonts } from '../text/fonts';
import { diskFonts } from './diskFonts';
import { failOnFaults, startHeadless } from './headless';

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height),
  createImage: () => new Image(),
  getCanvasRenderingContext2D: () => createCanvas(1, 1).getContext('2d').constructor,
  getWebGLRenderingContext: () => class {},
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch,
  parseXML: () => null,
} as never);

await loadFonts(diskFonts);

/** Monsters, skills and orbs are drawn by lot. Each test gets the same draws every time, so a failure can be repeated. */
function fixChance(): void {
  let state = 20_240_415;
  Math.random = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
}

beforeEach(fixChance);
beforeEach(startHeadless);
afterEach(failOnFaults);
