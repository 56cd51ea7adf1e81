import type { Texture } from 'pixi.js';
import { EquipVO } from '#data/items/EquipVO';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { PetModeVO } from '#data/roles/PetModeVO';
import { Box, type DisplayNode, Picture } from '#engine';
import { badgeOf, CORNERS, starsOf } from './cellSkins';
import { LevelBadge } from './LevelBadge';
import { StarRow } from './StarRow';

const STARS_PLACE = 9;
const LOCK_MARGIN = 7;
const LOCK_AT_HEAD = { top: LOCK_MARGIN, bottom: undefined };
const LOCK_AT_FOOT = { top: undefined, bottom: LOCK_MARGIN };
const TOPMOST = 10;

/** What lies on the picture of an item cell. Each mark is made when it is first needed, and used again. */
export class CellMarks extends Box {
  /** They are drawn for the largest cells; on smaller ones they are smaller. */
  markScale = 1;
  /** Clear of a long count at the foot, or of the stars at the head of what has no count. */
  #lockPlace: object = LOCK_AT_HEAD;

  show(record: ItemGridVO): void {
    for (const name of Object.keys(CORNERS) as (keyof typeof CORNERS)[]) this.showCorner(name, record);
    const hasStars = record.itemVO instanceof PetModeVO || record.itemVO instanceof EquipVO;
    this.#lockPlace = hasStars ? LOCK_AT_FOOT : LOCK_AT_HEAD;
    Object.assign(this.childNamed('decLayer') ?? {}, this.#lockPlace);
    this.#showBadge(record.itemVO);
    this.#showStars(record.itemVO);
  }

  showCorner(name: keyof typeof CORNERS, record: ItemGridVO): void {
    const { place, skinOf } = CORNERS[name];
    const skin = skinOf(record);
    const mark = this.#part(name, Picture, !!skin);
    if (mark) Object.assign(mark, { skin, ...place }).scale(this.markScale);
  }

  showTick(isTicked: boolean): void {
    const tick = this.#part('imgGou', Picture, isTicked);
    if (tick) Object.assign(tick, { skin: 'itemRes/img_gou.png', centerX: 0, centerY: 0, zOrder: TOPMOST });
  }

  get isLocked(): boolean {
    return !!this.childNamed('decLayer')?.visible;
  }

  addLock(texture: Texture | null): void {
    const lock = this.#part('decLayer', Picture, true)!;
    Object.assign(lock, { texture, left: LOCK_MARGIN, ...this.#lockPlace }).scale(this.markScale);
  }

  removeLock(): void {
    this.#part('decLayer', Picture, false);
  }

  #showBadge(item: ItemVO | undefined): void {
    const { text, place } = badgeOf(item);
    const badge = this.#part('passiveBg', LevelBadge, !!text);
    if (badge) Object.assign(badge, { text, ...place }).scale(this.markScale);
  }

  #showStars(item: ItemVO | undefined): void {
    const { count, skin } = starsOf(item);
    const stars = this.#part('chaoStar', StarRow, count > 0);
    stars?.show(count, skin);
    stars?.move(STARS_PLACE, STARS_PLACE).scale(this.markScale);
  }

  /** A mark that is needed now, or nothing. */
  #part<Mark extends DisplayNode>(name: string, Type: new () => Mark, isNeeded: boolean): Mark | undefined {
    let mark = this.childNamed(name) as Mark | undefined;
    if (!mark && isNeeded) mark = this.addChild(Object.assign(new Type(), { name }));
    if (mark) mark.visible = isNeeded;
    return isNeeded ? mark : undefined;
  }
}
