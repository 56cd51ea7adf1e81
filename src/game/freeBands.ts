import { GameParams } from '#launch/GameParams';

/**
 * Works out which bands of the stage stay free: the notch, and on a very high screen what the design cannot fill. With
 * room enough above, the design stands in the middle.
 */
export function freeBands(stageHeight: number): { cutTop: number; cutBottom: number } {
  if (GameParams.isHW2B) {
    const { designMaxHeight, cutTop, pixelRatio } = GameParams;
    if (GameParams.appTop <= 0) GameParams.appTop = Math.floor(cutTop * pixelRatio);
    const rest = stageHeight - designMaxHeight;
    if (rest > GameParams.appTop + GameParams.appBottom) {
      if (GameParams.appTop > 0 && rest >= 2 * GameParams.appTop) GameParams.appTop = Math.floor(rest / 2);
      GameParams.appBottom = rest - GameParams.appTop;
    }
  }
  return { cutTop: GameParams.appTop, cutBottom: GameParams.appBottom };
}
