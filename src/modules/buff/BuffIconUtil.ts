import { single } from '#core/Singleton';
import type { DisplayNode } from '#engine';
import { LayoutUtil } from '#ui/layers/LayoutUtil';
import type { IconBuff } from './BuffTipData';
import { BuffIcon } from './view/BuffIcon';
import { StarBuffIcon } from './view/StarBuffIcon';

const COLUMNS = 6;
const GAP = 2;
const STAR = { size: 70, rowGap: 5 };

const iconsIn = (box: DisplayNode) => box.children.filter(child => child instanceof BuffIcon);
const starsIn = (box: DisplayNode) => box.children.filter(child => child instanceof StarBuffIcon);
const arrangeStars = (box: DisplayNode) => LayoutUtil.layoutGrid(box, COLUMNS, 0, STAR.rowGap, 'right');

/** Keeps the icons of buffs in a box, one for each buff, in rows. */
export class BuffIconUtil {
  /** The icons that wait to be used again. */
  readonly buffGridArr: BuffIcon[] = [];

  static getBuffGrid(): BuffIcon {
    return single(BuffIconUtil).buffGridArr.pop() ?? new BuffIcon();
  }

  static addBuff(box: DisplayNode, buff: IconBuff, columns = COLUMNS): void {
    for (const child of box.children) child.visible = true;
    const icon = iconsIn(box).find(({ buffId }) => buffId === buff.buffMode.id);
    (icon ?? box.addChild(BuffIconUtil.getBuffGrid())).dataSource = buff;
    LayoutUtil.layoutGrid(box, columns, GAP, GAP);
  }

  static removeBuff(box: DisplayNode, buffId: number, columns = COLUMNS): void {
    BuffIconUtil.#takeBack(iconsIn(box).filter(icon => icon.buffId === buffId));
    LayoutUtil.layoutGrid(box, columns, GAP, GAP);
  }

  static removeAll(box: DisplayNode): void {
    BuffIconUtil.#takeBack(iconsIn(box));
    box.removeChildren();
  }

  static addStarBuff(box: DisplayNode, buff: IconBuff): void {
    for (const child of box.children) child.visible = true;
    const icon = starsIn(box).find(({ buffId }) => buffId === buff.buffMode.id);
    (icon ?? box.addChild(new StarBuffIcon().size(STAR.size, STAR.size))).dataSource = buff;
    arrangeStars(box);
  }

  static removeStarBuff(box: DisplayNode, buffId: number): void {
    for (const icon of starsIn(box)) if (icon.buffId === buffId) icon.destroy();
    arrangeStars(box);
  }

  static #takeBack(icons: readonly BuffIcon[]): void {
    for (const icon of icons) icon.removeSelf();
    single(BuffIconUtil).buffGridArr.push(...icons);
  }
}
