import { ObjectPool } from '#core/objects/ObjectPool';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import type { DisplayNode } from '#engine';
import { FaBao } from '#world/actors/FaBao';
import type { Player } from '#world/actors/Player';
import { type Ticket, ticketFor } from '#world/magic/ticket';
import { AnQi } from './AnQi';

/** Where a hidden weapon rides on its owner. */
export const ANQI_SEAT = { x: 66, y: -15 };

/** The treasures float above their owner, in a row that is shifted towards the middle. */
const TREASURES = { offsets: [0, -110, 110], inward: 50, height: 530 };
const SHOWN_IN_FIGHTS = 1;

/** The treasures and hidden weapons of those who are on the field. */
export class FighterSprites {
  readonly #treasures = new Map<string, FaBao[]>();
  /** They end with their owners. */
  readonly #weapons = new Map<string, Ticket<AnQi>>();

  constructor(private readonly treasureLayer: DisplayNode) {}

  add(owner: Player, record: LiveThingVO): void {
    this.remove(record.UUID);
    this.#addTreasures(owner, record);
    this.#addWeapon(owner, record);
  }

  remove(ownerId: string): void {
    for (const treasure of this.#treasures.get(ownerId) ?? []) treasure.dispose();
    this.weaponOf(ownerId)?.dispose();
    this.#treasures.delete(ownerId);
    this.#weapons.delete(ownerId);
  }

  clear(): void {
    for (const ownerId of [...this.#treasures.keys()]) this.remove(ownerId);
  }

  weaponOf(ownerId: string): AnQi | undefined {
    return this.#weapons.get(ownerId)?.();
  }

  /** Lets treasures act: the owner's, or where he has none of an id, anybody's. False when none is there. */
  zoom(ownerId: string, ids: readonly number[]): boolean {
    const all = [this.#treasures.get(ownerId) ?? [], ...this.#treasures.values()].flat();
    const acting = ids.flatMap(id => all.find(({ mParam }) => mParam === `${id}`) ?? []);
    for (const treasure of acting) treasure.zoomUpAndDown();
    return acting.length > 0;
  }

  freeze(ownerId: string, isFrozen: boolean): void {
    for (const treasure of this.#treasures.get(ownerId) ?? []) treasure.bingDong = isFrozen;
  }

  #addTreasures(owner: Player, { UUID, mX, fabaoList = [] }: LiveThingVO): void {
    const { offsets, inward, height } = TREASURES;
    const treasures = offsets.flatMap((offset, slot) => {
      const row = FaBaoConfig.getInstance().faBaoDic.get(fabaoList[slot]?.id ?? 0);
      if (!row) return [];
      const treasure = this.treasureLayer.addChild(ObjectPool.getObject(FaBao));
      const [offsetX, offsetY] = [owner.pixx + offset + (mX < 0 ? inward : -inward), owner.pixy - height];
      treasure.init();
      treasure.setPix(offsetX, offsetY);
      return Object.assign(treasure, { owner: UUID, mParam: `${row.id}`, mode: row, offsetX, offsetY });
    });
    this.#treasures.set(UUID, treasures);
  }

  #addWeapon(owner: Player, { UUID, mX, mY, dir, anQiList = [] }: LiveThingVO): void {
    const row = anQiList
      .map(id => AnQiConfig.getInstance().allIdDic.get(id))
      .find(one => one?.type === SHOWN_IN_FIGHTS);
    if (!row) return;
    const record = ObjectPool.getObject(LiveThingVO);
    record.setUUID(`${LiveThingType.ANQI}${row.id}_${UUID}`, LiveThingType.ANQI);
    record.setPos(mX, mY, dir);
    record.owner = UUID;
    const weapon = Object.assign(ObjectPool.getObject(AnQi), { owner: UUID, mode: row });
    weapon.init(record);
    weapon.setPix(ANQI_SEAT.x, ANQI_SEAT.y);
    owner.addWidget(weapon);
    this.#weapons.set(UUID, ticketFor(weapon));
  }
}
