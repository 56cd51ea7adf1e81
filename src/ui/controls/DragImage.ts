import { Picture } from '#engine';

/** The picture that is dragged: its middle stays under the pointer. */
export class DragImage extends Picture {
  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
    this.mouseEnabled = false;
  }

  get url(): string {
    return this.skin;
  }
  set url(value: string) {
    this.skin = value;
  }
}
