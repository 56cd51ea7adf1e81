import type { BareScreen, Finger } from '#engine/host/startWithoutPage';
import type { SystemInfo } from '#launch/GameParams';
import type { Answers, MiniPlatform } from '#launch/MiniPlatform';

type Listen<Event> = (listener: (event: Event) => void) => void;

export interface MiniTouches {
  changedTouches: readonly Finger[];
  timeStamp: number;
}

export interface MiniImage {
  /** An address, or the path of a file on the device. */
  src: string;
  onload: (() => void) | null;
  onerror: (() => void) | null;
}

export interface MiniRequest extends Answers<{ statusCode: number; data: ArrayBuffer }> {
  url: string;
  method: string;
  header: Record<string, string>;
  data?: string | ArrayBuffer;
  responseType: 'arraybuffer';
}

export interface MiniTask {
  abort(): void;
  onHeadersReceived?: Listen<unknown>;
}

export interface MiniSocket {
  send(options: { data: ArrayBuffer | string }): void;
  close(options: Answers): void;
  onOpen: Listen<unknown>;
  onMessage: Listen<{ data: ArrayBuffer | string }>;
  onClose: Listen<{ code: number }>;
  onError: Listen<unknown>;
}

/** The screen, in points. */
export interface MiniSystemInfo extends SystemInfo {
  windowWidth: number;
  windowHeight: number;
  pixelRatio: number;
  /** What no notch covers. */
  safeArea?: { top: number };
}

/** What the engine needs of a mini-game platform in place of a page. Timers and animation frames are globals there too. */
export interface MiniDevice extends MiniPlatform {
  getSystemInfoSync(): MiniSystemInfo;
  createCanvas: BareScreen['createCanvas'];
  createImage(): MiniImage;

  onTouchStart: Listen<MiniTouches>;
  onTouchMove: Listen<MiniTouches>;
  onTouchEnd: Listen<MiniTouches>;
  onTouchCancel: Listen<MiniTouches>;

  /** The keyboard has a line of its own, which shows the text. */
  showKeyboard(options: { defaultValue: string; maxLength: number; multiple: boolean; confirmType: string }): void;
  updateKeyboard?(options: { value: string }): void;
  hideKeyboard(options: Answers): void;
  onKeyboardInput: Listen<{ value: string }>;
  onKeyboardConfirm: Listen<{ value: string }>;
  /** It has closed. */
  onKeyboardComplete: Listen<unknown>;

  request(options: MiniRequest): MiniTask | undefined;
  connectSocket(options: { url: string }): MiniSocket;

  /** Gives an empty text for a key that holds nothing. */
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, value: string): void;
  removeStorageSync(key: string): void;
  clearStorageSync(): void;

  onError?: Listen<{ message: string }>;
  onUnhandledRejection?: Listen<{ reason: unknown }>;
}
