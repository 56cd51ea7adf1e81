interface AppShell {
  /** Shows a page over a part of the game. */
  setExternalLinkEx?(url: string, x: number, y: number, width: number, height: number, canClose: boolean): void;
  closeExternalLink?(): void;
  getCachePath?(): string;
}

declare global {
  /** The app shell puts it on the page. */
  var conch: AppShell | undefined;
  /** Calls the app shell by the name of a service. */
  var callAppMethod: ((service: string, ...args: string[]) => unknown) | undefined;
}

export function inAppShell(): boolean {
  return globalThis.conch !== undefined;
}
