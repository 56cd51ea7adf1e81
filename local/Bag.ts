import { type BackpackVO, type EquipGrid, type Part, ResourceType, type UserResourceVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { attributesOf, type ItemRow, itemRow } from './items';
import type { Player } from './Player';
import { equip } from './samples/equipment';
import { FIRST_ITEMS, FIRST_PIECES } from './samples/bag';

type Stack = Part<BackpackVO> & Pick<BackpackVO, 'id' | 'gridId' | 'tempId' | 'num'>;
type Piece = Part<EquipGrid> & Pick<EquipGrid, 'equipId' | 'equipTemplateId' | 'grid'>;

/** What a role holds and wears. */
interface Holdings {
  readonly grids: Map<number, Stack>;
  /** By grid number, which tells the body and the slot. */
  readonly worn: Map<number, Piece>;
  lastId: number;
}

type Purse = readonly [field: keyof UserResourceVO, type: ResourceType];

const OPEN_GRIDS = 100;
const OPEN_STORAGE = 30;
const FIRST_ID = 1000;
const HOUR_SECONDS = 60 * 60;
const BAO_JIA_EQUIP = 9;

const GIFT_DIAMONDS: Purse = ['diamond', ResourceType.DIAMOND];
const PAID_DIAMONDS: Purse = ['diamondFill', ResourceType.DIAMOND_FILL];
/** Where the role keeps what is shown as an item but is none: it comes into the first purse and goes from all in turn. */
const PURSES: Readonly<Record<number, readonly Purse[] | undefined>> = {
  [ClientConst.COIN]: [
    ['goldCoin', ResourceType.GOLD],
    ['unBindGold', ResourceType.GOLD_UNBIND],
  ],
  [ClientConst.DIAMOND]: [PAID_DIAMONDS],
  [ClientConst.DIAMOND_BIND]: [GIFT_DIAMONDS, PAID_DIAMONDS],
  [ClientConst.CONTRIBUTION]: [['contribution', ResourceType.CONTRIBUTION]],
  [ClientConst.HORNOR]: [['honor', ResourceType.HONOR]],
};

const slotOf = ({ type, subType = 0 }: ItemRow) => (type === BAO_JIA_EQUIP ? subType << 4 : subType);

/** What a player owns: items, currencies and what he wears. The client is told of every change. */
export class Bag {
  constructor(
    private readonly player: Player,
    private readonly held: Holdings,
  ) {}

  /** How much of an item or a currency there is. */
  balanceOf(templateId: number): number {
    const purses = PURSES[templateId];
    if (purses) return purses.reduce((sum, [field]) => sum + this.#inPurse(field), 0);
    return this.#stacksOf(templateId).reduce((sum, { num }) => sum + num, 0);
  }

  /** Gives the player some of an item or a currency. */
  add(templateId: number, count = 1): void {
    const purse = PURSES[templateId]?.[0];
    if (purse) this.#changePurse(purse, count);
    else this.#change(...this.#newStacks(templateId, count));
  }

  /** Takes some of an item or a currency. Without enough of it nothing is taken, and the answer is no. */
  take(templateId: number, count = 1): boolean {
    if (this.balanceOf(templateId) < count) return false;
    let left = count;
    const part = (owned: number) => {
      const taken = Math.min(owned, left);
      left -= taken;
      return taken;
    };
    const purses = PURSES[templateId];
    for (const purse of purses ?? []) this.#changePurse(purse, -part(this.#inPurse(purse[0])));
    if (!purses) this.#change(...this.#stacksOf(templateId).map(stack => ({ ...stack, num: stack.num - part(stack.num) })));
    return true;
  }

  find(id: number): Stack | undefined {
    return [...this.held.grids.values()].find(stack => stack.id === id);
  }

  /** Takes some of one stack. */
  takeFrom({ id }: Stack, count: number): boolean {
    const stack = this.find(id);
    if (!stack || count < 1 || count > stack.num) return false;
    this.#change({ ...stack, num: stack.num - count });
    return true;
  }

  /** Puts a part of a stack on a grid of its own. */
  split(stack: Stack, count: number): boolean {
    const gridId = this.#freeGrid();
    if (gridId > OPEN_GRIDS || count < 1 || count >= stack.num) return false;
    const part = { ...stack, id: ++this.held.lastId, gridId, num: count };
    this.#change({ ...stack, num: stack.num - count }, part);
    return true;
  }

  /** Puts a stack on another grid, where it joins one of its kind or changes places. */
  move(stack: Stack, gridId: number): boolean {
    if (gridId < 1 || gridId > OPEN_GRIDS || gridId === stack.gridId) return false;
    const other = this.held.grids.get(gridId);
    if (!other) this.#change({ ...stack, num: 0 }, { ...stack, gridId });
    else if (other.tempId === stack.tempId && !stack.eq) {
      this.#change({ ...stack, num: 0 }, { ...other, num: other.num + stack.num });
    } else this.#change({ ...other, gridId: stack.gridId }, { ...stack, gridId });
    return true;
  }

  /** Puts a piece from the bag on the active body. The one before goes into the bag, or is lost. */
  wear(stack: Stack, losesOld = false): boolean {
    const row = itemRow(this.player.server, stack.tempId);
    if (!stack.eq || this.player.role.level < (row.level ?? 0)) return false;
    const grid = (this.player.role.fsId << 14) | slotOf(row);
    const before = this.held.worn.get(grid);
    const piece = { ...stack.eq, grid } as Piece;
    this.held.worn.set(grid, piece);
    // The bag comes first: a piece that still lies there when it is worn would be offered to the player again.
    this.#change({ ...stack, num: 0 });
    if (before && !losesOld) this.#change(this.#stackWith(before));
    this.player.send('EquipInstall_C', { equipGrid: [piece] });
    return true;
  }

  /** Puts a worn piece back into the bag. */
  takeOff(id: number): boolean {
    const piece = [...this.held.worn.values()].find(({ equipId }) => equipId === id);
    if (!piece || this.#freeGrid() > OPEN_GRIDS) return false;
    const row = itemRow(this.player.server, piece.equipTemplateId);
    this.held.worn.delete(piece.grid);
    this.#change(this.#stackWith(piece));
    const grid = row.type === BAO_JIA_EQUIP ? piece.grid : row.subType;
    this.player.send('EquipUninstall_C', { grid, type: row.type });
    return true;
  }

  /** Tells the client all that is in the bag. */
  tellItems(): void {
    const list = [...this.held.grids.values()];
    this.player.send('BackpackList_C', { list, openNum: OPEN_GRIDS, storageOpenNum: OPEN_STORAGE });
  }

  tellWorn(): void {
    this.player.send('EquipUserList_C', { equipList: [...this.held.worn.values()] });
  }

  #stacksOf(templateId: number): Stack[] {
    return [...this.held.grids.values()].filter(({ tempId }) => tempId === templateId);
  }
}
