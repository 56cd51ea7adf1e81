import { Handler, loader, onFault, reportFault } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { startAnew } from '#platform/startAnew';

function offerNewStart(): void {
  const again = new Handler(null, () => startAnew() || offerNewStart(), ['刷 新']);
  GameGlobal.showAlert('程序出错，请刷新页面重试', again, new Handler(null, () => {}, ['继 续']));
}

/** Brings all errors of the page to one place. Before the game runs, one may have broken the start: the player hears of it. */
export function followFaults(): void {
  let isTold = false;
  // Browsers also report what is no error here, without one.
  globalThis.addEventListener?.('error', ({ error }) => error && reportFault(error));
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => reportFault(reason));
  // Whoever asked for a file learns only that there is none.
  loader.on('error', loader, (url: string, fault: unknown, isFirst: boolean) => isFirst && console.warn(url, fault));
  onFault(fault => {
    console.error(fault);
    if (isTold) return;
    isTold = true;
    offerNewStart();
  });
}
