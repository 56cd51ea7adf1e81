// The platform's network, files and sound, made of what a worker has. That is taken here, before the game loses it.
import type { Answers, MiniAudio, MiniPlatform } from '#launch/MiniPlatform';
import type { MiniDevice, MiniImage, MiniRequest, MiniSocket, MiniTask } from '#platform/mini/MiniDevice';
import { callPhone, listen } from './link';

/**
 * These constants outlive takeBrowserAway, which deletes the global names but not the objects
 * behind them.
 */
const { fetch, WebSocket, OffscreenCanvas, FontFace, AbortController, Blob, createImageBitmap } = globalThis;
const { fonts } = globalThis as unknown as Document;

const USER_DATA_PATH = 'file://usr';
/** They last for one start, so the next one finds its kept files damaged. */
const files = new Map<string, ArrayBuffer>();
let serial = 0;

/**
 * Turns a promise into the platform's callbacks: success or fail first, then complete in either
 * case.
 */
export function answer<Reply>({ success, fail, complete }: Answers<Reply>, work: Promise<Reply>): void {
  work.then(success, fault => fail?.({ errMsg: String(fault) })).finally(complete);
}

function request(options: MiniRequest): MiniTask {
  const { url, method, header: headers, data: body } = options;
  const control = new AbortController();
  // The caller can set its listener only once it has the task. Until then this does nothing, and
  // as the reply comes later, a listener set at once misses nothing.
  let begun: (event: unknown) => void = () => {};
  const read = async (reply: Response) => {
    // fetch resolves when the headers are there, so this is told before the body is read.
    begun({});
    return { statusCode: reply.status, data: await reply.arrayBuffer() };
  };
  answer(options, fetch(url, { method, headers, body, signal: control.signal }).then(read));
  const onHeadersReceived = (listener: typeof begun) => void (begun = listener);
  return { abort: () => control.abort(), onHeadersReceived };
}

const downloadFile: MiniPlatform['downloadFile'] = options => {
  const { url, filePath = `file://tmp/${++serial}` } = options;
  const keep = async (reply: Response) => {
    const bytes = await reply.arrayBuffer();
    files.set(filePath, bytes);
    return { statusCode: reply.status, tempFilePath: filePath, header: { 'content-length': `${bytes.byteLength}` } };
  };
  answer(options, fetch(url).then(keep));
  return undefined;
};

/** Platforms know encrypted links only, the local world only plain ones. */
function connectSocket({ url }: { url: string }): MiniSocket {
  // Messages shall arrive as buffers: the default would be Blobs, which the game cannot name here.
  const socket = Object.assign(new WebSocket(url.replace(/^wss:/, 'ws:')), { binaryType: 'arraybuffer' });
  const on = (type: string) => (listener: (event: never) => void) => socket.addEventListener(type, listener as never);
  return {
    send({ data }) {
      // A browser's socket would take a view such as a Uint8Array. Refusing it here shows the
      // mistake during local runs.
      if (ArrayBuffer.isView(data)) throw new Error('A socket takes a buffer or a text');
      socket.send(data);
    },
    close: () => socket.close(),
    onOpen: on('open'),
    onMessage: on('message'),
    onClose: on('close'),
    onError: on('error'),
  };
}

async function decode(src: string): Promise<ImageBitmap> {
  // Paths beginning with "file:" are looked up among the downloads. If one is not held, the Blob
  // contains no picture, decoding is rejected and onerror is called.
  const bytes = src.startsWith('file:') ? files.get(src)! : await (await fetch(src)).arrayBuffer();
  return createImageBitmap(new Blob([bytes]));
}

/** A worker has no picture that loads itself, but a canvas can be made to. */
function createImage(): MiniImage {
  const image = new OffscreenCanvas(1, 1) as OffscreenCanvas & MiniImage;
  const show = (bitmap: ImageBitmap) => {
    // A new size clears a canvas, so it is set before the picture is drawn.
    Object.assign(image, { width: bitmap.width, height: bitmap.height });
    image.getContext('2d', { willReadFrequently: true })!.drawImage(bitmap, 0, 0);
    // Frees the decoded pixels now rather than at some later garbage collection.
    bitmap.close();
    image.onload?.();
  };
  // Setting src starts the loading, as with a browser's picture. onload follows once the pixels
  // are drawn.
  return Object.defineProperty(image, 'src', { set: src => void decode(src).then(show, () => image.onerror?.()) });
}

/** The platform names the family, not the game. */
function loadFont(path: string): string {
  // A fresh name for each call, so two fonts cannot be mixed up. The file must have been
  // downloaded before.
  const family = `font${++serial}`;
  fonts.add(new FontFace(family, files.get(path)!));
  return family;
}

function createInnerAudioContext(): MiniAudio {
  // The phone keeps its sounds by this number and sends it back in the name of the "Ended" event.
  const voice = ++serial;
  // Without an address the phone drops the sound, so play() after a pause starts from the
  // beginning.
  const stop = () => callPhone('sound', voice);
  const ignore = () => {};
  let source = '';
  return {
    get src() {
      return source;
    },
    set src(value) {
      source = value;
      if (this.autoplay) this.play();
    },
    loop: false,
    autoplay: false,
    startTime: 0,
    volume: 1,
    play() {
      // loop is read here: changing it later has no effect until the next play().
      callPhone('sound', voice, source, this.loop);
    },
    onEnded: listen(`Ended${voice}`),
    ...{ pause: stop, stop, destroy: stop },
    ...{ offEnded: ignore, onCanplay: ignore, offCanplay: ignore, onError: ignore, offError: ignore },
  };
}

export const createOffscreenCanvas = () => new OffscreenCanvas(1, 1);

export const services = {
  request,
  downloadFile,
  connectSocket,
  createImage,
  loadFont,
  createInnerAudioContext,
  env: { USER_DATA_PATH },
  getFileSystemManager: () => ({
    mkdirSync() {},
    // Clears all downloads, whichever folder is named.
    rmdirSync: () => files.clear(),
    unlink: ({ filePath }) => void files.delete(filePath),
  }),
} satisfies Partial<MiniDevice>;
