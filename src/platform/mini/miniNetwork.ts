import { type FetchRequest, type HttpCall, type HttpReply, http, type SocketLink, unlessSilent } from '#engine';
import type { MiniDevice, MiniImage } from './MiniDevice';

/** In seconds. */
const LONGEST_PICTURE = 60;

/** Platforms take whole buffers, not views of them. */
const payload = (data: string | Uint8Array<ArrayBuffer>) => (typeof data === 'string' ? data : data.slice().buffer);

const replyOf = (status: number, data: ArrayBuffer): HttpReply => ({
  status,
  ok: status >= 200 && status < 300,
  arrayBuffer: async () => data,
  text: async () => new TextDecoder().decode(new Uint8Array(data)),
});

export function sendRequest(device: MiniDevice, url: string, call: HttpCall): Promise<HttpReply> {
  const { method, headers, body, cache, signal } = call;
  return new Promise((resolve, reject) => {
    const abort = () => {
      reject(new Error('Aborted'));
      task?.abort();
    };
    const task = device.request({
      url,
      method,
      header: cache ? { ...headers, 'cache-control': cache } : headers,
      data: body && payload(body),
      responseType: 'arraybuffer',
      success: ({ statusCode, data }) => resolve(replyOf(statusCode, data)),
      fail: ({ errMsg }) => reject(new Error(errMsg)),
      complete: () => signal.removeEventListener('abort', abort),
    });
    signal.addEventListener('abort', abort);
    if (task?.onHeadersReceived) task.onHeadersReceived(() => call.begun?.());
    else call.begun?.();
  });
}

export function loadBytes(address: string, { signal }: FetchRequest): Promise<Uint8Array<ArrayBuffer>> {
  return unlessSilent(signal, async (signal, begun) => {
    const reply = await http.send(address, { method: 'GET', headers: {}, signal, begun });
    if (!reply.ok) throw new Error(`The server answers ${reply.status}`);
    return new Uint8Array(await reply.arrayBuffer());
  });
}

/** Gives a picture up only after a minute without any file: platforms tell nothing of it until it is whole. */
export function loadImage(device: MiniDevice, address: string, { signal }: FetchRequest): Promise<MiniImage> {
  const load = (signal: AbortSignal) =>
    new Promise<MiniImage>((resolve, reject) => {
      const image = device.createImage();
      image.onload = () => resolve(image);
      image.onerror = () => reject(new Error('Load image failed'));
      signal.addEventListener('abort', () => reject(new Error('Aborted')));
      image.src = address;
    });
  return unlessSilent(signal, load, { longest: LONGEST_PICTURE });
}

export function openSocket(device: MiniDevice, url: string): SocketLink {
  const socket = device.connectSocket({ url });
  const link: SocketLink = {
    binaryType: 'arraybuffer',
    onopen: null,
    onmessage: null,
    onclose: null,
    onerror: null,
    send: data => socket.send({ data: payload(data) }),
    close: () => socket.close({}),
  };
  socket.onOpen(event => link.onopen?.(event as never));
  socket.onMessage(event => link.onmessage?.(event as never));
  socket.onClose(event => link.onclose?.(event as never));
  socket.onError(event => link.onerror?.(event as never));
  return link;
}
