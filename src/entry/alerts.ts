import { escapeMarkup } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { Retry } from '#launch/Retry';
import { withVersion } from '#launch/withVersion';
import { tellWait } from '#platform/miniDialogs';

export const LOST = '网络不稳定，请检查网络后重试';
export const RELOADING = '网络不稳定，正在重新加载…';
export const CONNECTING = '正在连接服务器…';
/** After this time without an answer players wonder why nothing happens. */
export const SLOW_MS = 3000;

/** Says what the player waits for before there is a loading bar: where the host shows that it is loading. */
export function tellInHost(text: string): void {
  tellWait(text);
  const opening = globalThis.document?.getElementById('opening');
  if (opening) opening.textContent = text;
}

/** Says without a question that a file is asked for again. */
export function tellLoss(): void {
  if (GameGlobal.loadBar) GameGlobal.loadBar.tellLoss();
  else tellInHost(RELOADING);
}

interface Asking {
  /** How often the player has tried again already. */
  readonly tries?: number;
  /** Takes the question back; then the wait never ends. */
  readonly signal?: AbortSignal;
}

/** Says what went wrong and waits until the player wants to try again. */
export function askAgain(complaint: string, { tries, signal }: Asking = {}): Promise<void> {
  return new Promise(resolve => {
    const again = new Retry(resolve, tries);
    GameGlobal.showAlert(escapeMarkup(withVersion(complaint)), again);
    signal?.addEventListener('abort', () => GameGlobal.hideAlert(again));
  });
}
