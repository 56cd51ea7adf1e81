import type { Rect } from '#engine';

/** A window with a video in it. The paths lie on the content server. */
export interface VideoDescription {
  /** Without a background the window keeps the size that it had. */
  readonly bgUrl?: string;
  readonly width?: number;
  readonly height?: number;
  /** Where in the window the video plays. */
  readonly rect: Rect;
  readonly videoUrl: string;
  /** The pictures of the buttons, on pages. */
  readonly playUrl?: string;
  readonly closeUrl?: string;
}
