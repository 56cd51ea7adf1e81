/** The part of the page's globals that tells about the browser. */
export interface BrowserPage {
  readonly navigator?: { readonly userAgent: string; readonly maxTouchPoints?: number };
  readonly document?: { readonly documentElement: { readonly clientWidth: number; readonly clientHeight: number } };
  readonly location?: { readonly search: string };
}

/** What the program runs in. Hosts that know better write the facts. */
export class Browser {
  readonly userAgent: string;
  android: boolean;
  /** Phones, and tablets, which call themselves a Macintosh. */
  ios: boolean;
  mobile: boolean;
  safari: boolean;
  /** The values of the page's address. */
  readonly query: URLSearchParams;
  readonly #page: BrowserPage;

  constructor(page: BrowserPage = globalThis) {
    this.#page = page;
    const { userAgent = '', maxTouchPoints = 0 } = page.navigator ?? {};
    this.userAgent = userAgent;
    this.android = /Android/i.test(userAgent);
    this.ios = /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
    this.mobile = this.android || this.ios || /Mobile/i.test(userAgent);
    this.safari = /Safari/.test(userAgent) && !/Chrome|Chromium|Android/.test(userAgent);
    this.query = new URLSearchParams(page.location?.search ?? '');
  }

  get pc(): boolean {
    return !this.mobile;
  }

  /** Size of the page in its own pixels. */
  get width(): number {
    return this.#page.document?.documentElement.clientWidth ?? 0;
  }
  get height(): number {
    return this.#page.document?.documentElement.clientHeight ?? 0;
  }
}

export let browser = new Browser();

export function useBrowser(next: Browser): Browser {
  browser = next;
  return next;
}
