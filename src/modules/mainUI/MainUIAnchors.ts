import type { DisplayNode } from '#engine';
import { middleOf } from '#ui/effects/middleOf';

/** Places of the main screen to which things fly. */
export class MainUIAnchors {
  /** The button behind which the bag lies. */
  static btnBag: DisplayNode | undefined;

  static get bagPoint(): { x: number; y: number } | undefined {
    return MainUIAnchors.btnBag && middleOf(MainUIAnchors.btnBag);
  }
}
