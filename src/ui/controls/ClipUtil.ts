import type { Texture } from 'pixi.js';
import { cutTexture, type DisplayNode, type Rect } from '#engine';

/** From which side a control is filled. */
export type FillSide = 'left' | 'right' | 'top' | 'bottom';

/** What stays free inside the frame. */
export type FillPadding = Partial<Record<FillSide, number>>;

/** Shows parts of pictures. */
export class ClipUtil {
  /** Cuts a texture into its left end, middle and right end. */
  static clip3(texture: Texture, [left, right]: readonly [number, number]): [Texture, Texture, Texture] {
    const { width, height } = texture;
    return [
      cutTexture(texture, 0, 0, left, height),
      cutTexture(texture, left, 0, width - left - right, height),
      cutTexture(texture, width - right, 0, right, height),
    ];
  }

  /** Shows a share of a control, as bars do. The frame is what all of it takes; the control stays where it stands. */
  static setRectMask(
    target: DisplayNode,
    frame: Readonly<Pick<Rect, 'width' | 'height'>>,
    ratio: number | undefined,
    from: FillSide = 'left',
    padding: FillPadding = {},
  ): void {
    const { width, height } = frame;
    const share = ratio || 0;
    const filled = (length: number, start = 0, end = 0) => Math.floor((length - start - end) * share);
    if (from === 'left' || from === 'right') {
      const shown = (padding[from] ?? 0) + filled(width, padding.left, padding.right);
      target.clip = { x: from === 'left' ? 0 : width - shown, y: 0, width: shown, height };
    } else {
      const shown = (padding[from] ?? 0) + filled(height, padding.top, padding.bottom);
      target.clip = { x: 0, y: from === 'top' ? 0 : height - shown, width, height: shown };
    }
  }
}
