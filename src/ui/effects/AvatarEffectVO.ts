import type { AnimEffect } from './AnimEffect';

/** An effect for a body that is shown in a window: `new AvatarEffectVO('fx_levelup', { playCount: 1, sk: 1 })`. */
export class AvatarEffectVO {
  /** Rounds; 0 without end. */
  playCount = 0;
  /** Between two frames, in ms. */
  frameGap = 120;
  /** Above 0 it is in front of the body. */
  layer = 1;
  offsetX = 0;
  offsetY = 0;
  /** How long the first round waits, in ms, if the rounds are counted. */
  nextPlayTime = 0;
  /** How long it waits before it begins, in ms. */
  delayAddEff = 0;
  /** 1 for a skeleton, of which it plays this animation. */
  sk = 0;
  actId = 0;
  /** What plays it. */
  eff: AnimEffect | null = null;

  constructor(
    readonly effId: string,
    values: Partial<Omit<AvatarEffectVO, 'effId' | 'eff'>> = {},
  ) {
    Object.assign(this, values);
  }
}
