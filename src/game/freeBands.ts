import { GameParams } from '#launch/GameParams';

/**
 * Works out which bands of the stage stay free: the notch, and on a very high screen what the design cannot fill. With
 * room enough above, the design stands in the middle.
 */
export function freeBands(stageHeight: number): { cutTop: number; cutBottom: number } {
  const { appTop, appBottom, isHW2B, designMaxHeight, cutTop: notch, pixelRatio } = GameParams;
  if (!isHW2B) return { cutTop: appTop, cutBottom: appBottom };
  const top = appTop > 0 ? appTop : Math.floor(notch * pixelRatio);
  const rest = stageHeight - designMaxHeight;
  if (rest <= top + appBottom) return { cutTop: top, cutBottom: appBottom };
  const cutTop = top > 0 && rest >= 2 * top ? Math.floor(rest / 2) : top;
  return { cutTop, cutBottom: rest - cutTop };
}
