/** What the `link` of a way is. With any other type a click only closes the windows. */
export const FailLinkType = { textLink: 2, guide: 3 } as const;

/** A way to grow stronger. */
export interface FailLinkVO {
  readonly id: number;
  readonly type: number;
  readonly link?: string | number;
  /** Its picture. */
  readonly resId: string | number;
  readonly name: string;
  /** The function that must be open for it, or 0. */
  readonly funcId: number;
}
