import { clip, data, label, layout, textures } from '#engine';

/** An entry of a drop-down list and where it stands there. A colour may follow the text after a "|". */
export interface ComboItem {
  readonly label?: string;
  readonly text?: string;
  readonly index?: number;
  /** How many entries there are. */
  readonly len?: number;
}

const SKIN = 'common/clip_selectBox.png';
const COLOR = '#ecfbfe';
const FRAMES = 3;
const FIRST = 0;
const MIDDLE = 1;
const LAST = 2;

/** The frame of an entry in a drop-down list, which goes round the whole list. */
export function frameOf(index: number, count: number): number {
  if (index === 0) return FIRST;
  return index === count - 1 ? LAST : MIDDLE;
}

/** The cell of drop-down lists, with a frame that goes round the whole list. */
export class ComboListItem extends layout(
  {},
  data<ComboItem | string | number | null | undefined>(),
  clip('myselectBox', { skin: SKIN, sizeGrid: '8,8,8,8', rows: FRAMES, left: 0, right: 0, top: 0, bottom: 0 }),
  label('lbl', { x: 8, centerY: 0, fontSize: 25, color: COLOR }),
) {
  protected override onData(): void {
    const record = this.dataSource;
    if (!record) return;
    const { label, text, index = 0, len }: ComboItem = typeof record === 'object' ? record : { text: `${record}` };
    if (len) this.myselectBox.frame = frameOf(index, len);
    const [caption, color = COLOR] = (label || text || '').split('|');
    Object.assign(this.lbl, { text: caption, color });
  }

  protected override measureWidth(): number {
    return textures.find(SKIN)?.width ?? 0;
  }
  protected override measureHeight(): number {
    return Math.ceil((textures.find(SKIN)?.height ?? 0) / FRAMES);
  }
}
