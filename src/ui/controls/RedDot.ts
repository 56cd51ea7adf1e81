import { Picture } from '#engine';

/** The dot on a control that asks for the player's attention. */
export class RedDot extends Picture {
  static readonly classType = 'RedDot';
  /** By which it is found on its control. */
  static readonly dotName = '$$redPoint';

  constructor() {
    super();
    Object.assign(this, { name: RedDot.dotName, skin: 'mainUI/img_redPoint.png' });
    Object.assign(this, { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  }

  dispose(): void {
    this.removeSelf();
  }
}
