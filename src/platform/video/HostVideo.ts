import type { DisplayNode } from '#engine';

/** A video that the host plays in a loop, above the game. Making one starts it. */
export interface HostVideo {
  /** Lays it over a control. */
  cover(area: DisplayNode): void;
  /** Only on pages can it be paused. */
  setPlaying?(isPlaying: boolean): void;
  destroy(): void;
}
