import type { Player } from '#local/Player';
import { people, personOf } from '#local/people';
import type { DTAutoVO, DTLogVO, Part } from '#proto';
import { base, bowls, LEVELS, treasures } from './rows';
import { type Crew, Slot, type Treasure } from './Slot';

const SLOTS = [1, 2, 3, 4, 5, 6];
/** In seconds. */
const REGROWTH = 45;
const SEARCH = 10;
const STAMINA = { full: 100, perWorker: 3, tired: 25, slowness: 1.5 };
const LOG_LENGTH = 30;

/** The owners of the other lands. */
export const neighbours = people.slice(3, 9);

const newHome = ({ role }: Player) => ({
  lands: new Map<string, Slot[]>(),
  workers: role.isGrown ? 3 : 1,
  log: [] as Part<DTLogVO>[],
  manager: { isUsed: false, until: 0, isAuto: false, nextSearch: 0, orders: [] as DTAutoVO[] },
  bowls: bowls.map(row => ({ ...row, isBought: false, isClaimed: false, schedule: 0 })),
  /** From when the list of lands may be refreshed, and how often it was. */
  exploration: { readyAt: 0, round: 0 },
});

/** A role's land and workers, and the lands round it, as the clock moves them. */
export class Estate {
  readonly home: ReturnType<typeof newHome>;

  constructor(private readonly player: Player) {
    this.home = player.store.part('homeLand', () => newHome(player));
  }

  get today() {
    return this.player.today.part('homeLand', () => ({ energy: STAMINA.full, refreshes: 10, videos: base.adNumber }));
  }

  /** The land that the client shows. It is told of changes only while there is one. */
  get sight(): { landId?: string } {
    return this.player.role.told?.part('landInSight', () => ({})) ?? {};
  }

  get ownLand(): Slot[] {
    return this.land(this.#ownId);
  }

  /** Where the role's workers are. */
  get jobs(): Slot[] {
    return [...this.home.lands.values()].flat().filter(slot => slot.crewOf(this.#ownId));
  }

  get idle(): number {
    return this.jobs.reduce((left, slot) => left - slot.crewOf(this.#ownId)!.workers, this.home.workers);
  }

  get #ownId(): string {
    return this.player.role.userId;
  }

  get #now(): number {
    return this.player.clock.seconds;
  }

  /** A land begins when it is first looked at. */
  land(userId: string): Slot[] {
    const { lands } = this.home;
    if (!lands.has(userId))
      lands.set(
        userId,
        SLOTS.map(index => this.grow(new Slot(userId, index))),
      );
    return lands.get(userId)!;
  }

  treasure(level = this.player.chance.pick(LEVELS, one => 7 - one)): Treasure {
    const { chance, clock } = this.player;
    const { tid, count } = chance.pick(treasures.filter(({ openDay }) => openDay <= clock.day));
    return { templateId: tid, count: count * level, level };
  }

  /** Neighbours are at work on every third of their treasures. */
  grow(slot: Slot): Slot {
    slot.fill(this.treasure());
    if (slot.landId !== this.#ownId && slot.index % 3 === 2) this.send(slot, 1, slot.landId);
    return slot;
  }

  plan(slot: Slot, workers: number, userId = this.#ownId): Crew {
    const isTired = userId === this.#ownId && this.today.energy <= STAMINA.tired;
    return slot.plan(userId, workers, this.#now, isTired ? STAMINA.slowness : 1);
  }

  send(slot: Slot, workers: number, userId = this.#ownId): void {
    slot.place(userId, this.plan(slot, workers, userId));
  }

  tell(slot: Slot): void {
    const { player, sight } = this;
    if (sight.landId === slot.landId)
      player.send('DongtianPanelRefresh_C', { userId: slot.landId, list: [slot.record(player)] });
  }

  tellIdle(): void {
    if (this.sight.landId) this.player.send('DongtianFuwaNum_C', { freeNum: this.idle });
  }

  /** Does what the time has brought. */
  run(): void {
    for (const slot of [...this.home.lands.values()].flat()) {
      const { leader, treasure } = slot;
      if (treasure && leader && leader.until <= this.#now) this.#settle(slot, treasure, leader);
      else if (treasure?.specialUntil && !leader && treasure.specialUntil <= this.#now) this.#empty(slot);
      else if (!treasure && slot.growsAt <= this.#now) this.#regrow(slot);
    }
    this.#manage();
  }

  note(userId: string, { level, templateId, count }: Treasure, time: number): void {
    const { nickName: name, head } = personOf(this.player, userId);
    const entry = { userId, name, head: { ...head }, level, item: { templateId, count }, time };
    this.home.log = [entry, ...this.home.log].slice(0, LOG_LENGTH);
  }

  #empty(slot: Slot): void {
    slot.fill(undefined, this.#now + REGROWTH);
    this.tell(slot);
  }

  /** A neighbour comes for the last treasure of the role's land while the player looks on. */
  #regrow(slot: Slot): void {
    this.grow(slot);
    const isTempting = slot.index === SLOTS.length && slot.landId === this.#ownId && this.sight.landId === slot.landId;
    if (isTempting) this.send(slot, 1, this.player.chance.pick(neighbours).userId);
    this.tell(slot);
  }

  #settle(slot: Slot, treasure: Treasure, winner: Crew): void {
    const own = slot.crewOf(this.#ownId);
    if (own || slot.landId === this.#ownId) this.note(winner.userId, treasure, winner.until);
    this.#empty(slot);
    if (!own) return;
    this.today.energy = Math.max(0, this.today.energy - STAMINA.perWorker * own.workers);
    if (winner === own) this.#reward(slot, treasure);
    this.tellIdle();
  }

  #reward({ landId }: Slot, { templateId, count }: Treasure): void {
    const item = this.player.grant({ templateId, count });
    if (landId !== this.#ownId) {
      for (const bowl of this.home.bowls)
        if (bowl.isBought || !bowl.rmb) bowl.schedule = Math.min(100, bowl.schedule + bowl.rise);
    }
    if (this.sight.landId) this.player.send('DongtianResult_C', { userId: landId, item, energy: this.today.energy });
  }

  #manage(): void {
    const { manager } = this.home;
    if (manager.until <= this.#now) manager.isAuto = false;
    if (!manager.isAuto || manager.nextSearch > this.#now) return;
    manager.nextSearch = this.#now + SEARCH;
    const isOrdered = ({ templateId, level }: Treasure) =>
      manager.orders.some(order => order.tid === templateId && order.level <= level);
    const wanted = this.ownLand.filter(({ treasure, owner }) => treasure && !owner && isOrdered(treasure));
    for (const slot of wanted.slice(0, this.idle)) {
      this.send(slot, 1);
      this.tell(slot);
      this.tellIdle();
    }
  }
}
