/** What custom events of display objects are called, and the record that some of them bring along. */
export class GameEvent<Data = unknown> {
  static readonly CHILDREN_ADDED = 'ChildrenAdded';
  static readonly CHILDREN_REMOVED = 'ChildrenRemoved';
  static readonly CountDownEnd = 'CountDownEnd';
  static readonly HejiClick = 'HejiClick';
  static readonly MClick = 'MClick';
  /** Swipes of more than 50 pixels. */
  static readonly TOUCH_RIGHT = 'TOUCH_RIGHT';
  static readonly TOUCH_LEFT = 'TOUCH_LEFT';
  static readonly TOUCH_UP = 'TOUCH_UP';
  static readonly TOUCH_DOWN = 'TOUCH_DOWN';
  static readonly PRESS_LONG = 'PRESS_LONG';
  static readonly RESIZE = 'cy_resize';
  static readonly CONTENT_RESIZE = 'content_resize';
  static readonly MINIMAP_SELECT_ITEM = 'MINIMAP_SELECT_ITEM';

  constructor(
    readonly type: string,
    readonly data?: Data,
  ) {}
}
