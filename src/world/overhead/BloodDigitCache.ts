/*
 * Hands out ready numbers on the layer given as topLayer, and once init has run, destroys cached
 * textures that have gone unused for too long. Without a layer no number is made, and callers get
 * undefined.
 */
import type { Texture } from 'pixi.js';
import { single } from '#core/Singleton';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { textures } from '#engine';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BloodPrefixDigit } from './BloodPrefixDigit';
import type { HurtTextLayer } from './HurtTextLayer';
import type { NumberLook } from './numberLooks';

const KEEP_MS = 10_000;

/** Makes numbers on the fight scene for callers with pictures of their own, and lets unused pictures go. */
export class BloodDigitCache {
  static getInstance(): BloodDigitCache {
    return single(BloodDigitCache);
  }

  topLayer: HurtTextLayer | undefined;
  readonly cache = new Map<string, { readonly cacheBmpd: Texture; preUseTime: number }>();

  init(): void {
    TimerManager.setInterval(this.checkAndDispose, this, KEEP_MS);
  }

  getPrefixBloodUI(
    prefixUrl: string,
    cellsUrl: string,
    value: number,
    spacing?: NumberLook['spacing'],
  ): BloodPrefixDigit | undefined {
    const number = this.topLayer?.getObject(BloodPrefixDigit);
    if (!number) return undefined;
    // The pictures and spacing must be in place before num is set, because num lays the number out
    // from them.
    number.setDataProvider(textures.find(prefixUrl), SharedTextures.getDigitalVect(cellsUrl), spacing);
    number.num = value;
    return number;
  }

  checkAndDispose(): void {
    for (const [key, { cacheBmpd, preUseTime }] of this.cache) {
      // The check itself runs only every KEEP_MS, so a texture last used just after one check can
      // stay for almost twice that time.
      if (FrameManager.currentTimer - preUseTime <= KEEP_MS) continue;
      cacheBmpd.destroy();
      this.cache.delete(key);
    }
  }
}
