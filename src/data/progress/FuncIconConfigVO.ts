/** A row of the table "functionIcon": where an icon of the main screen stands, and as what. */
export interface FunctionIconRow {
  readonly id: number;
  readonly line?: number;
  readonly number?: number;
  readonly text?: string;
  readonly tipsText?: string;
  readonly windID?: number;
  readonly parentIcon?: number;
  readonly isPlatForm?: number;
  readonly effectStatus?: number;
  readonly showState?: number | '';
}

/** The icon of a function on the main screen. */
export class FuncIconConfigVO {
  /** The function. */
  id = 0;
  /** The row of icons in which it stands, and its place there. */
  line = 0;
  number = 0;
  text = '';
  tipsText = '';
  /** The window that it opens. */
  windID = 0;
  /** The icon under which it is folded away, 0 for none. */
  parentIcon = 0;
  isPlatForm = 0;
  effectStatus = 0;
  iconPath = 'mainUI/';
  isOpen = false;
}
