import type { DisplayNode, Picture } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';

type Window = DisplayNode & { readonly bg: Picture; readonly img_sl: Picture };

/** Gives a result's window the ground and the title of its outcome. A win is celebrated. */
export function showOutcome(window: Window, isWin: boolean): void {
  window.bg.skin = `res/bg/img_fight_${isWin ? 'victory' : 'lose'}Bg.png`;
  window.img_sl.skin = `res/bg/img_fight_${isWin ? 'success' : 'fail'}.png`;
  if (isWin) UIEffectManager.addSuccessEff(window);
  else UIEffectManager.removeSuccessEff(window);
}
