declare global {
  /** What a host shows over the page while nothing is loaded. */
  var loadingView: { loadingAutoClose?: boolean; hide(): void } | undefined;
}

/** Lets the player see the page. */
export function hideLoadingView(): void {
  if (globalThis.loadingView?.loadingAutoClose === false) globalThis.loadingView.hide();
}
