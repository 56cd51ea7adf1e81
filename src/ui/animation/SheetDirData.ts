import type { FrameData } from './FrameData';

/** One direction of a sprite sheet. */
export class SheetDirData {
  /** Null until they are loaded. */
  frameDataList: readonly (FrameData | null)[] | null = null;

  constructor(
    /** The address of its atlas. */
    readonly url: string,
    /** When it was last drawn, on the frame ticker. */
    public lastUseTime: number,
  ) {}
}
