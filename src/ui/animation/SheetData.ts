/** Names a sprite sheet: `new SheetData({ url: 'res/atlas/eff/1001_', resId: 1001 })`. */
export class SheetData {
  resId = 0;
  actId = 0;
  /** The address of its atlases up to the digit of the direction. */
  url = '';
  /** At which priority the atlases load. */
  proType = 5;
  fileex = '.json';
  /** It stays for the whole run. */
  isBase = false;

  constructor(values: Partial<SheetData> = {}) {
    Object.assign(this, values);
  }
}
