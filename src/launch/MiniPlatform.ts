import type { SystemInfo } from './GameParams';
import type { ChannelUser } from './reporters';

/** How most operations of a mini-game platform answer. */
export interface Answers<Reply = unknown> {
  success?: (reply: Reply) => void;
  fail?: (failure: { errMsg?: string; errCode?: number }) => void;
  complete?: () => void;
}

/** A platform's sound. */
export interface MiniAudio {
  src: string;
  loop: boolean;
  autoplay: boolean;
  startTime: number;
  volume: number;
  play(): void;
  pause(): void;
  stop(): void;
  destroy(): void;
  onEnded(listener: () => void): void;
  offEnded(listener?: () => void): void;
  onCanplay(listener: () => void): void;
  offCanplay(listener?: () => void): void;
  onError(listener: (failure: unknown) => void): void;
  offError(listener?: (failure: unknown) => void): void;
}

/** A platform's rewarded video. */
export interface MiniVideoAd {
  load(): Promise<void>;
  show(): Promise<void>;
  /** `isEnded` is missing on old platforms, where a closed video has been seen. */
  onClose(listener: (result?: { isEnded?: boolean }) => void): void;
  offClose(listener?: (result?: { isEnded?: boolean }) => void): void;
  onError(listener: (failure: { errMsg?: string; errCode?: number }) => void): void;
  offError(listener?: (failure: unknown) => void): void;
}

/** A platform's video, which lies over the game where its `x`, `y`, `width` and `height` say. */
export interface MiniPlayer {
  play(): void;
  stop(): void;
  destroy(): void;
  onCanplay?(listener: () => void): void;
  offCanplay?(): void;
  onError(listener: () => void): void;
  offError?(): void;
}

export interface MiniDownload {
  onHeadersReceived?(listener: (headers: { header?: Record<string, string> }) => void): void;
}

/** How a platform, or the publisher's channel on it, says who the player is. */
export interface MiniLogin {
  code?: string;
  data?: ChannelUser;
}

/** A platform's files. Their paths begin with the folder that it gives the game. */
export interface MiniFiles {
  mkdirSync(path: string, recursive: boolean): void;
  rmdirSync(path: string, recursive: boolean): void;
  unlink(options: { filePath: string } & Answers): void;
}

/** What a friend sees of the game. */
export interface ShareEntry {
  title: string;
  imageUrl: string;
  /** Comes back as the launch options of whoever follows the invitation. */
  query: string;
}

interface LaunchOptions {
  /** Where in the platform the game was started. */
  location?: string;
  scene?: number | string;
  query?: Record<string, string>;
}

interface Dialog {
  title: string;
  content: string;
  showCancel: boolean;
  confirmText?: string;
  cancelText?: string;
}

/** What the game asks of a mini-game platform. Every platform lacks some of it. */
export interface MiniPlatform {
  createInnerAudioContext?(): MiniAudio;
  createRewardedVideoAd?(options: { adUnitId: string }): MiniVideoAd;
  createVideo?(options: { src: string; autoplay: boolean; loop: boolean }): MiniPlayer;
  setClipboardData?(options: { data: string } & Answers): void;
  downloadFile?(
    options: { url: string; filePath?: string; enableProfile?: boolean } & Answers<{
      statusCode: number;
      filePath?: string;
      /** Where the file lies when no path was asked for. */
      tempFilePath?: string;
      header?: Record<string, string>;
    }>,
  ): MiniDownload | undefined;
  getLaunchOptionsSync?(): LaunchOptions;
  exitMiniProgram?(options: Answers): void;
  restartMiniProgram?(options: Answers): void;
  restartMiniProgramSync?(): void;
  onHide?(listener: () => void): void;
  onShow?(listener: (options?: LaunchOptions) => void): void;
  /** A call or an alarm is over, which has silenced the game. */
  onAudioInterruptionEnd?(listener: () => void): void;
  onMemoryWarning?(listener: (warning: { level?: number }) => void): void;
  /** Makes a file on the device known as a font. Gives its family. */
  loadFont?(path: string): string | null;
  triggerGC?(): void;
  /** Switches the platform's own console. */
  setEnableDebug?(options: { enableDebug: boolean }): void;
  showLoading?(options: { title: string } & Answers): void;
  hideLoading?(options: Answers): void;
  checkSession?(options: Answers): void;
  /** Pays an order that the server has placed with the platform, in the platform's own currency. */
  requestMidasPayment?(options: { prepayId: string; starCurrency: number; setEnv: number } & Answers): void;
  /** Fails when the player refuses. */
  requirePrivacyAuthorize?(options: Answers): void;
  navigateToScene?(options: { scene: string } & Answers): void;
  login?(options: Answers<MiniLogin>): void;
  getSystemInfoSync?(): SystemInfo;
  setPreferredFramesPerSecond?(frames: number): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean } & Answers): void;
  /** Tells of a newer version of the program, which the next start brings anyway. */
  getUpdateManager?(): {
    onCheckForUpdate?(listener: (result: { hasUpdate?: boolean }) => void): void;
    onUpdateReady(listener: () => void): void;
    applyUpdate(): void;
  };
  /** The platform's own dialog. A cancelled one is a success too. */
  showModal?(options: Dialog & Answers<{ confirm?: boolean }>): void;
  /** Loads a part of the program and runs it. */
  loadSubpackage?(options: { name: string } & Answers<{ errMsg?: string }>): void;
  /** Folder of the game's own files, without "/" at its end. */
  env?: { USER_DATA_PATH?: string };
  getFileSystemManager?(): MiniFiles;
  showShareMenu?(options: Answers): void;
  onShareAppMessage?(listener: () => ShareEntry): void;
  openCustomerServiceConversation?(
    options: {
      sessionFrom: string;
      showMessageCard: boolean;
      sendMessageTitle: string;
      sendMessagePath: string;
      sendMessageImg: string;
    } & Answers,
  ): void;
}
