/** One way to obtain an item. */
export interface ItemGetWayVO {
  readonly id: number;
  /** The item that it gives. */
  readonly propsId: number;
  readonly order: number;
  /** The shop goods that sell the item, 0 for none. */
  readonly goodsId: number;
  readonly recommend: boolean;
  /** The two lines of its cell. */
  readonly name: string;
  readonly text2: string;
  /** The text link that it follows. */
  readonly link: string;
  /** The function that it belongs to, and what is said while that is closed. */
  readonly funcId: number;
  readonly noOpenDes: string;
}
