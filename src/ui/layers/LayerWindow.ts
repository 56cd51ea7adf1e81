import type { Callback, DisplayNode } from '#engine';

/** What a window may tell the layer that it stands on. */
export interface LayerWindow {
  /** Its window id, by which it is placed and closed. */
  readonly _param?: number;
  /** It stays when the topmost window is to be closed. */
  readonly isModal?: boolean;
  /** It stays when the guide clears the screen. */
  readonly mustBeRead?: boolean;
  /** Runs in place of the removal when the player clicks beside the window. */
  readonly closeHandler?: Callback<[name: string]>;
  /** Runs in place of the removal when the topmost window of the panel layer is to be closed. */
  readonly hideHandler?: Callback;
}

export function asWindow(node: DisplayNode): DisplayNode & LayerWindow {
  return node;
}
