declare global {
  /** The app shell puts it on the page. */
  var conch: object | undefined;
  /** Calls the app shell by the name of a service. */
  var callAppMethod: ((service: string, ...args: string[]) => unknown) | undefined;
}

export function inAppShell(): boolean {
  return globalThis.conch !== undefined;
}
