/** Follows the host while it brings its own files up to date. */
export interface UpdateListener {
  /** A pack is on its way, or what the text says is done to it. `index` counts the packs that are finished. */
  onStart(index: number, total: number, text?: string): void;
  /** How much of the pack has arrived: 0 to 100. */
  onZipProgress(percent: number): void;
  /** "success", or a text that begins with "fail" and says why. */
  onComplete(result: string): void;
}

/** Where the program runs: a page, an app shell or a mini-game. What the login client does differently there stands here. */
export interface Host {
  /**
   * Brings the launch values into `GameParams` and runs the handler.
   *
   * An app shell answers at once, still without an account, and again when the player has logged in.
   */
  login(complete: () => void): void;

  /** Opens the host's own login. Hosts without one know the account from the start. */
  askLogin?(): void;

  /** Set where only the login tells where the fonts lie. */
  loadFonts?(): Promise<void>;

  /** Height of the notch or status bar that the host wants free, in page pixels. */
  readonly topInset: number;

  /** Takes away what the host shows until the program shows something. */
  hideLoading(): void;

  /** Set where the host keeps files of the game that must be brought up to date before it starts. */
  update?(listener: UpdateListener): void;

  /**
   * Loads the game's code, which publishes `GameMainClazz`. `load` does so for pages; hosts that keep the code themselves
   * need not call it. Fails when the code cannot be had.
   */
  loadGame(load: () => Promise<unknown>): Promise<void>;

  /** Prepares the host's share menu, once the account is known. */
  offerSharing?(): void;
}
