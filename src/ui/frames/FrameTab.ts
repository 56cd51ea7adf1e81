/** A tab of a window, or an entry of a hub. */
export interface FrameTab {
  /** The window id that opens it. */
  readonly uiId: number;
  /** The function that must be open for it. */
  readonly funcId: number;
  /** Its number, by which pictures are named. */
  readonly index: number;
  readonly label?: string;
  /** A picture in place of the label. */
  readonly labelSkin?: string;
  readonly redId?: number;
  readonly guideId?: number;
  /** Shown even while its function is closed. */
  readonly alwaysShow?: boolean;

  isOpen?: boolean;
  isSelect?: boolean;
  /** What it was opened with. */
  params?: unknown;
}
