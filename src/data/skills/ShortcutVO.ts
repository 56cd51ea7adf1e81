/** What stands on a slot of the shortcut bar. */
export class ShortcutVO {
  static readonly SKILL = 1;
  static readonly ITEM = 2;

  constructor(
    /** The slot, counted from 0. */
    public index = 0,
    public type = 0,
    public id = 0,
  ) {}
}
