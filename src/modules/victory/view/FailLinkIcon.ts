import { Picture } from '#engine';
import type { FailLinkVO } from '../FailLinkVO';

/** The picture of a way to grow stronger. */
export class FailLinkIcon extends Picture {
  constructor(readonly link: FailLinkVO) {
    super();
    this.skin = `res/ui/lose/${link.resId}.png`;
  }
}
