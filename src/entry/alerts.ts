import { Dispatcher, escapeMarkup, Handler, loader } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { COMMON_ATLAS } from './atlases';
import { showPrompt } from './Prompt';
import { showPageNotice } from './pageNotice';

export const LOST = '网络不稳定，请检查网络后重试';

/** Nothing in a parsed document runs or loads. */
const plainText = (html: string) => new DOMParser().parseFromString(html, 'text/html').body.textContent ?? '';
const labelOf = (answer: Handler, label: string) => String(answer.args[0] ?? label);

function showInPage(html: string, yes?: Handler, no?: Handler): Dispatcher {
  const buttons = [{ label: yes ? labelOf(yes, '确 定') : '确 定', run: () => yes?.run() }];
  if (no) buttons.push({ label: labelOf(no, '拒 绝'), run: () => no.run() });
  showPageNotice(plainText(html), buttons);
  return new Dispatcher();
}

/** Before the prompt's own pictures are there, the page speaks for it. */
export function showAlert(html: string, yes?: Handler, no?: Handler, wide?: boolean): Dispatcher {
  const isReady = loader.held(COMMON_ATLAS, 'atlas');
  return isReady ? showPrompt(html, wide, yes, no) : showInPage(html, yes, no);
}

/** Says what went wrong and waits until the player wants to try again. */
export function askAgain(complaint: string): Promise<unknown> {
  const { appVersion } = GameParams.h5vars;
  const text = appVersion ? `${complaint} ${appVersion}` : complaint;
  return new Promise(resolve => GameGlobal.showAlert(escapeMarkup(text), new Handler(null, resolve, ['重 试'])));
}
