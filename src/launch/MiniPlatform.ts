/** How most operations of a mini-game platform answer. */
interface Answers<Reply = unknown> {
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

export interface MiniDownload {
  onHeadersReceived?(listener: (headers: { header?: Record<string, string> }) => void): void;
}

/** What the game asks of a mini-game platform. Every platform lacks some of it. */
export interface MiniPlatform {
  createInnerAudioContext?(): MiniAudio;
  createRewardedVideoAd?(options: { adUnitId: string }): MiniVideoAd;
  setClipboardData?(options: { data: string } & Answers): void;
  downloadFile?(
    options: { url: string; filePath?: string; enableProfile?: boolean } & Answers<{
      statusCode: number;
      filePath?: string;
      header?: Record<string, string>;
    }>,
  ): MiniDownload | undefined;
  getLaunchOptionsSync?(): { scene?: number | string; query?: Record<string, string> };
  exitMiniProgram?(options: Answers): void;
  restartMiniProgram?(options: Answers): void;
  restartMiniProgramSync?(): void;
  onHide?(listener: () => void): void;
  onShow?(listener: (options?: { scene?: number | string; query?: Record<string, string> }) => void): void;
  onMemoryWarning?(listener: (warning: { level?: number }) => void): void;
  triggerGC?(): void;
  showLoading?(options: { title: string } & Answers): void;
  hideLoading?(options: Answers): void;
  checkSession?(options: Answers): void;
  navigateToScene?(options: { scene: string } & Answers): void;
}
