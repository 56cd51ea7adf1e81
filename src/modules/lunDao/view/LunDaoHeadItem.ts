import { inUnits } from '#core/text/wording';
import { Box } from '#engine';
import type { LunDaoPkRoleVO } from '#proto';
import type { Slot } from '../bracket';
import { entrantOf, hasGoneOn, placeholderOf, SLOTS } from '../bracket';
import { LunDaoHeadItemUI } from './ui/LunDaoHeadItemUI';

const LINE = { width: 6, lit: '#ffd76a', plain: '#46565e' };

/** A slot of the bracket, with the line that leads from it to the next. */
export class LunDaoHeadItem extends LunDaoHeadItemUI {
  /** They lie below all slots, so the page adds them. */
  readonly lines: readonly Box[];

  constructor(readonly slot: Slot) {
    super();
    this.move(slot.x, slot.y);
    const next = SLOTS.find(({ key }) => key === slot.next);
    this.lines = next ? [this.#line(slot, { x: next.x, y: slot.y }), this.#line({ x: next.x, y: slot.y }, next)] : [];
  }

  show(group: readonly LunDaoPkRoleVO[], fieldSize: number): void {
    const entrant = entrantOf(this.slot, group);
    const isLit = hasGoneOn(this.slot, entrant);
    const vo = entrant?.vo;
    for (const line of this.lines)
      Object.assign(line, { backColor: isLit ? LINE.lit : LINE.plain, zOrder: Number(isLit) });
    this.txt_rank.text = vo ? '' : placeholderOf(this.slot, fieldSize);
    this.infoBox.visible = !!vo;
    if (!vo) return;
    this.head.show(vo.head ?? {});
    this.txt_name.text = `${vo.name}\n战力:${inUnits(vo.power)}`;
    this.txt_point.text = inUnits(vo.score);
  }

  /** Between the middles of two slots that stand in line. */
  #line(from: Pick<Slot, 'x' | 'y'>, to: Pick<Slot, 'x' | 'y'>): Box {
    return Object.assign(new Box(), {
      x: Math.min(from.x, to.x) + (this.width - LINE.width) / 2,
      y: Math.min(from.y, to.y) + (this.height - LINE.width) / 2,
      width: Math.abs(from.x - to.x) + LINE.width,
      height: Math.abs(from.y - to.y) + LINE.width,
    });
  }
}
