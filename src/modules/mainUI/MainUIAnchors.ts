import type { DisplayNode } from '#engine';

/** The middle of a control, on the stage. */
export const middleOf = (control: DisplayNode) => control.toStage({ x: control.width / 2, y: control.height / 2 });

/** Places of the main screen to which things fly. */
export class MainUIAnchors {
  /** The button behind which the bag lies. */
  static btnBag: DisplayNode | undefined;

  static get bagPoint(): { x: number; y: number } | undefined {
    return MainUIAnchors.btnBag && middleOf(MainUIAnchors.btnBag);
  }
}
