interface Replies {
  text: string;
  json: unknown;
  binary: Uint8Array<ArrayBuffer>;
}

export interface HttpOptions<K extends keyof Replies = 'text'> {
  url: string;
  /** Default: POST with a body, else GET. */
  method?: string;
  /** A text goes out as a form ("a=1&b=2") unless the headers say otherwise. */
  body?: string | Uint8Array<ArrayBuffer>;
  /** What the reply is read as. Default "text". */
  kind?: K;
  /** In ms. Without it the request waits as long as the connection lasts. */
  timeout?: number;
  headers?: Readonly<Record<string, string>>;
  /**
   * "no-cache": caches ask the server whether what they hold is still the newest. "no-store": they have no part in it, so
   * that nobody waits behind an equal request whose reply hangs. Neither needs leave from another origin.
   */
  cache?: 'no-cache' | 'no-store';
}

/** Why a request has no reply. It never holds the address, which may carry a sign or a token. */
export class HttpFailure extends Error {
  override readonly name = 'HttpFailure';

  constructor(
    message: string,
    /** The server's status, or 0 when it did not answer. */
    readonly status = 0,
  ) {
    super(message);
  }
}

export interface HttpCall {
  method: string;
  body?: string | Uint8Array<ArrayBuffer>;
  headers: Record<string, string>;
  cache?: HttpOptions['cache'];
  signal: AbortSignal;
  /** Called as soon as the server answers, by hosts that tell nothing else until the answer is whole. */
  begun?: () => void;
}

export type HttpReply = Pick<Response, 'ok' | 'status' | 'text' | 'arrayBuffer'>;

/** How requests go out. A host without fetch puts its own function in place. */
export const http = {
  send: (url: string, call: HttpCall): Promise<HttpReply> => fetch(url, call),
};

function send(options: HttpOptions<keyof Replies>, signal: AbortSignal): Promise<HttpReply> {
  const { url, body, headers, cache, method = body === undefined ? 'GET' : 'POST' } = options;
  const all: Record<string, string> =
    typeof body === 'string' ? { 'content-type': 'application/x-www-form-urlencoded' } : {};
  for (const [name, value] of Object.entries(headers ?? {})) all[name.toLowerCase()] = value;
  return http.send(url, { method, body, headers: all, cache, signal });
}

async function read(response: HttpReply, kind: keyof Replies): Promise<Replies[keyof Replies]> {
  if (kind === 'binary') return new Uint8Array(await response.arrayBuffer());
  const text = await response.text();
  if (kind === 'text') return text;
  try {
    return JSON.parse(text);
  } catch {
    throw new HttpFailure('The reply is no JSON', response.status);
  }
}

/** Asks a server. Anything but a readable reply with a good status fails with an HttpFailure. */
export async function httpRequest<K extends keyof Replies = 'text'>(options: HttpOptions<K>): Promise<Replies[K]> {
  const { timeout = 0 } = options;
  const control = new AbortController();
  const timer = timeout > 0 ? setTimeout(() => control.abort(), timeout) : undefined;
  try {
    const response = await send(options, control.signal);
    if (!response.ok) throw new HttpFailure(`The server answers ${response.status}`, response.status);
    return (await read(response, options.kind ?? 'text')) as Replies[K];
  } catch (fault) {
    if (control.signal.aborted) throw new HttpFailure(`No reply within ${timeout} ms`);
    throw fault instanceof HttpFailure ? fault : new HttpFailure('The server cannot be reached');
  } finally {
    clearTimeout(timer);
  }
}
