import { ClipUtil } from '#ui/controls/ClipUtil';
import { PathSegmentUI } from './ui/PathSegmentUI';

/** A piece of the path, which fills from where it begins. */
export class PathSegment extends PathSegmentUI {
  fill(share: number, isShown = true): void {
    this.visible = isShown;
    ClipUtil.setRectMask(this.filling, this, share);
  }
}
