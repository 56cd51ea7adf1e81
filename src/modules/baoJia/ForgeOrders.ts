import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { TimerManager } from '#core/schedule/TimerManager';
import { BagData } from '#data/bag/BagData';
import type { EquipVO } from '#data/items/EquipVO';
import { SettingManager } from '#data/SettingManager';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ModuleMessages } from '../base/ModuleMessages';

/** Whose refusal ends the waiting. */
const REQUESTS = [Cmd.BaojiaGet_S, Cmd.EquipInstall_S, Cmd.StoneBreakDown_S];

/** The requests of the forge, and what still waits for its reply. Nothing is asked for twice. */
export class ForgeOrders extends ModuleMessages {
  /** A forge has been asked for and not answered. */
  awaitsForge = false;
  /** The pieces that are being worn or decomposed. They lie in the bag until the server has done it. */
  readonly #underWay = new Set<number>();
  /** The piece that is being put on, 0 for none. The bag hears of it before the reply tells what is worn now. */
  worn = 0;

  /** @param failed runs when a request is refused or not answered in time. The server may have met a forge all the same */
  constructor(private readonly failed: (mayHaveForged: boolean) => void) {
    super();
    this.addSocketListener(Cmd.Exception_C, this.#onRefusal);
    // The next login tells what has become of the pieces.
    this.addMessageListener(ModuleCommand.SESSION_END, () => this.#giveUp(true));
  }

  /** The forged pieces on which nothing has been decided. */
  get pending(): EquipVO[] {
    return this.#inBag.filter(({ id }) => !this.#underWay.has(id));
  }

  isPending(piece: EquipVO | undefined): boolean {
    return this.pending.some(({ id }) => id === piece?.id);
  }

  forge(num: number): void {
    this.awaitsForge = true;
    this.#wait([]);
    this.sendOnce({ num }, Cmd.BaojiaGet_S, Cmd.BaojiaGet_C);
  }

  wear(piece: EquipVO): void {
    const { id } = piece;
    const request = { id, grid: 0, decompose: SettingManager.autoForgetBJ };
    if (!this.isPending(piece) || !this.sendOnce(request, Cmd.EquipInstall_S, Cmd.EquipInstall_C)) return;
    this.worn = id;
    this.#wait([id]);
  }

  decompose(pieces: readonly EquipVO[]): void {
    const ids = pieces.filter(piece => this.isPending(piece)).map(({ id }) => id);
    if (!ids.length) return;
    this.#wait(ids);
    this.sendSocketMessage({ ids }, Cmd.StoneBreakDown_S);
  }

  /** To be called after a reply. Tells whether anything still waits. */
  settle(): boolean {
    const inBag = new Set(this.#inBag.map(({ id }) => id));
    for (const id of this.#underWay) if (!inBag.has(id) && id !== this.worn) this.#underWay.delete(id);
    const waits = this.awaitsForge || this.#underWay.size > 0;
    if (!waits) TimerManager.clearTimeout(this.#giveUp, this);
    return waits;
  }

  get #inBag(): EquipVO[] {
    return BagData.getInstance().getAllBagEquip([BagData.BAO_JIA_EQUIP]);
  }

  #wait(ids: readonly number[]): void {
    for (const id of ids) this.#underWay.add(id);
    TimerManager.setTimeout(this.#giveUp, this, REPLY_LIMIT, null, true);
  }

  #onRefusal(): void {
    if (!REQUESTS.some(cmd => Connection.getInstance().isWaitingOn(cmd))) this.#giveUp(true);
  }

  #giveUp(isRefused = false): void {
    if (!this.settle()) return;
    const mayHaveForged = this.awaitsForge && !isRefused;
    this.awaitsForge = false;
    this.worn = 0;
    this.#underWay.clear();
    this.settle();
    this.failed(mayHaveForged);
  }
}
