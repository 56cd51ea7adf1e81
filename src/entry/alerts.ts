import { Dispatcher, escapeMarkup, Handler, loader } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { askPlayer } from '#platform/askPlayer';
import { COMMON_ATLAS } from './atlases';
import { noLabel, showPrompt, yesLabel } from './Prompt';
import { showPageNotice } from './pageNotice';

export const LOST = '网络不稳定，请检查网络后重试';
export const RELOADING = '网络不稳定，正在重新加载…';
export const CONNECTING = '正在连接服务器…';
/** After this time without an answer players wonder why nothing happens. */
export const SLOW_MS = 3000;

/** Nothing in a parsed document runs or loads. */
const plainText = (html: string) => new DOMParser().parseFromString(html, 'text/html').body.textContent ?? '';

function showInPage(html: string, yes?: Handler, no?: Handler): void {
  const buttons = [{ label: yesLabel(yes), run: () => yes?.run() }];
  if (no) buttons.push({ label: noLabel(no), run: () => no.run() });
  showPageNotice(plainText(html), buttons);
}

async function showInPlatform(text: string, yes?: Handler, no?: Handler): Promise<void> {
  const refusal = no && { cancelText: noLabel(no) };
  const agrees = await askPlayer(text, { confirmText: yesLabel(yes), ...refusal });
  (agrees ? yes : no)?.run();
}

/** Before the prompt's own pictures are there, the page speaks for it, or the platform of a mini-game. */
export function showAlert(html: string, yes?: Handler, no?: Handler, wide?: boolean): Dispatcher {
  if (loader.held(COMMON_ATLAS, 'atlas')) return showPrompt(html, wide, yes, no);
  if (GameGlobal.onMiniGame) void showInPlatform(html, yes, no);
  else showInPage(html, yes, no);
  return new Dispatcher();
}

/** Says what the player waits for before there is a loading bar: where the host shows that it is loading. */
export function tellInHost(text: string): void {
  GameGlobal.swan?.showLoading?.({ title: text });
  const opening = globalThis.document?.getElementById('opening');
  if (opening) opening.textContent = text;
}

/** Says without a question that a file is asked for again. */
export function tellLoss(): void {
  if (GameGlobal.loadBar) GameGlobal.loadBar.tellLoss();
  else tellInHost(RELOADING);
}

/** Says what went wrong and waits until the player wants to try again. */
export function askAgain(complaint: string): Promise<unknown> {
  const { appVersion } = GameParams.h5vars;
  const text = appVersion ? `${complaint} ${appVersion}` : complaint;
  return new Promise(resolve => GameGlobal.showAlert(escapeMarkup(text), new Handler(null, resolve, ['重 试'])));
}
