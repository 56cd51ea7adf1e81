import { type BackpackVO, type EquipGrid, type Part, ResourceType, type UserResourceVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { EXP, type Given } from './goods';
import { attributesOf, type ItemRow, itemRow } from './itemRows';
import { changeExp } from './levels';
import type { Player } from './Player';
import { FIRST_ITEMS, FIRST_PIECES } from './samples/bag';

/** Some of an item on a grid of the bag, as the client is told of it. */
export type Stack = Part<BackpackVO> & Pick<BackpackVO, 'id' | 'gridId' | 'tempId' | 'num'>;
export type Piece = Part<EquipGrid> & Pick<EquipGrid, 'equipId' | 'equipTemplateId' | 'grid'>;

interface Holdings {
  readonly grids: Map<number, Stack>;
  /** By grid number, which tells the body and the slot. */
  readonly worn: Map<number, Piece>;
  /** Counts of what is neither in the bag nor in a purse, such as the attempts of a contest. */
  readonly unseen: Map<number, number>;
  lastId: number;
  armour: number;
}

type Purse = readonly [field: keyof UserResourceVO, type: ResourceType];

const OPEN_GRIDS = 100;
const OPEN_STORAGE = 30;
const FIRST_ID = 1000;
const HOUR_SECONDS = 60 * 60;
const BAO_JIA_EQUIP = 9;
/** Where the body stands in the number of a worn piece's grid. */
const BODY_SHIFT = 14;

/** All that a new role holds. */
const NEW_ITEMS = [[ClientConst.digProps, 30]] as const;

const PAID_DIAMONDS: Purse = ['diamondFill', ResourceType.DIAMOND_FILL];
/** What is shown as an item but is none. It comes into the first purse, and goes from one after the other. */
const PURSES: Readonly<Record<number, readonly Purse[] | undefined>> = {
  [ClientConst.COIN]: [
    ['goldCoin', ResourceType.GOLD],
    ['unBindGold', ResourceType.GOLD_UNBIND],
  ],
  [ClientConst.DIAMOND]: [PAID_DIAMONDS],
  [ClientConst.DIAMOND_BIND]: [['diamond', ResourceType.DIAMOND], PAID_DIAMONDS],
  [ClientConst.CONTRIBUTION]: [['contribution', ResourceType.CONTRIBUTION]],
  [ClientConst.HORNOR]: [['honor', ResourceType.HONOR]],
};

/** Each treasure armour has ten numbers for its slots. */
const slotOf = ({ type, subType = 0 }: ItemRow, armour = 1) =>
  type === BAO_JIA_EQUIP ? (10 * (armour - 1) + subType) << 4 : subType;

const armourOf = ({ equipType, grid }: Piece) =>
  equipType === BAO_JIA_EQUIP ? Math.ceil(((grid % (1 << BODY_SHIFT)) >> 4) / 10) : undefined;

function freeGrid({ grids }: Holdings): number {
  let grid = 1;
  while (grids.has(grid)) grid++;
  return grid;
}

/** A piece with the values of its template. */
export function pieceOf(row: ItemRow, equipId: number): Piece {
  return {
    equipType: row.type,
    equipId,
    equipTemplateId: row.id,
    power: `${row.power ?? 0}`,
    grid: 0,
    suitId: row.suit,
    baseAttrs: attributesOf(row.attrs),
    combatAttrs: attributesOf(row.combatAttrs)[0],
    resAttrs: attributesOf(row.combatResAttrs)[0],
  };
}

const newPiece = (held: Holdings, row: ItemRow) => pieceOf(row, ++held.lastId);

function stackWith(held: Holdings, piece: Piece): Stack {
  const { equipId: id, equipTemplateId: tempId } = piece;
  return { id, gridId: freeGrid(held), tempId, num: 1, isNew: true, canUseNum: -1, eq: piece };
}

function newStack(held: Holdings, row: ItemRow, num: number): Stack {
  const remainTime = row.mode ? Number(row.time) * HOUR_SECONDS : 0;
  return { id: ++held.lastId, gridId: freeGrid(held), tempId: row.id, num, remainTime, canUseNum: -1 };
}

function firstHoldings({ server, role }: Player): Holdings {
  const held: Holdings = { grids: new Map(), worn: new Map(), unseen: new Map(), lastId: FIRST_ID, armour: 1 };
  const riches = [...FIRST_ITEMS, ...server.features.flatMap(({ firstItems = [] }) => firstItems)];
  for (const [id, count] of role.isGrown ? riches : NEW_ITEMS) {
    const row = itemRow(server, id);
    if (row.table === 'virtualItem') {
      held.unseen.set(id, count);
      continue;
    }
    const stack = row.table === 'equip' ? stackWith(held, newPiece(held, row)) : newStack(held, row, count);
    held.grids.set(stack.gridId, stack);
  }
  if (!role.isGrown) return held;
  const pieces = server
    .rows<ItemRow>('equip')
    .filter(row => row.attrs && (!row.occupation || row.occupation === role.job));
  for (const row of pieces) {
    const grid = slotOf(row);
    if (row.quality === FIRST_PIECES[grid]) held.worn.set(grid, { ...newPiece(held, row), grid });
  }
  return held;
}

/** What a player owns: items, currencies and what he wears. His client is told of every change. */
export class Bag {
  constructor(
    private readonly player: Player,
    private readonly held: Holdings,
  ) {}

  get stacks(): Stack[] {
    return [...this.held.grids.values()];
  }

  /** What the active body wears. */
  get wornPieces(): Piece[] {
    return this.#onBody.filter(piece => (armourOf(piece) ?? this.armour) === this.armour);
  }

  /** The treasure armour that is worn. Pieces are put on this one, and only its pieces count. */
  get armour(): number {
    return this.held.armour;
  }
  set armour(id: number) {
    this.held.armour = id;
  }

  piecesOn(armour: number): Piece[] {
    return this.#onBody.filter(piece => armourOf(piece) === armour);
  }

  /** How much there is of an item, a currency, experience or qi-blood. */
  balanceOf(templateId: number): number {
    if (templateId === EXP) return this.player.role.exp;
    if (templateId === ClientConst.QI_BLOOD) return this.player.role.qx;
    const purses = PURSES[templateId];
    const amounts = purses?.map(purse => this.#inPurse(purse)) ?? this.stacksOf(templateId).map(({ num }) => num);
    return amounts.reduce((sum, amount) => sum + amount, this.held.unseen.get(templateId) ?? 0);
  }

  /** The first of a cost that the player has too little of. */
  lackOf(cost: readonly Given[]): Given | undefined {
    // Paid diamonds stand in for bound ones, but only those that are not asked for themselves.
    const paid = cost.find(({ templateId }) => templateId === ClientConst.DIAMOND)?.count ?? 0;
    return cost.find(({ templateId, count }) => {
      return this.balanceOf(templateId) < count + (templateId === ClientConst.DIAMOND_BIND ? paid : 0);
    });
  }

  /** Gives the player some of one thing. Features call `player.grant`, unless a currency is to tell its reason. */
  add(templateId: number, count = 1, actionType?: number): void {
    const purse = PURSES[templateId]?.[0];
    const row = itemRow(this.player.server, templateId);
    this.player.deeds.add(`gained ${templateId}`, count);
    if (purse) this.#changePurse(purse, count, actionType);
    else if (row.table === 'virtualItem') this.#changeCount(templateId, count);
    else if (row.table === 'equip') {
      for (let i = 0; i < count; i++) this.#change(stackWith(this.held, newPiece(this.held, row)));
    } else {
      const stack = this.stacksOf(templateId)[0] ?? newStack(this.held, row, 0);
      this.#change({ ...stack, num: stack.num + count, isNew: true });
    }
  }

  /** Gives a piece of equipment whose attributes are not those of its row, and tells its id. */
  addPiece(templateId: number, rolled: Partial<Piece>): number {
    const piece = newPiece(this.held, itemRow(this.player.server, templateId));
    this.player.deeds.add(`gained ${templateId}`);
    this.#change(stackWith(this.held, { ...piece, ...rolled }));
    return piece.equipId;
  }

  /** Takes some of one thing. Without enough of it nothing is taken, and the answer is no. Features call `player.pay`. */
  take(templateId: number, count = 1): boolean {
    if (count < 0 || this.balanceOf(templateId) < count) return false;
    let missing = count;
    const partOf = (amount: number) => {
      const part = Math.min(amount, missing);
      missing -= part;
      return part;
    };
    for (const purse of PURSES[templateId] ?? []) this.#changePurse(purse, -partOf(this.#inPurse(purse)));
    for (const stack of this.stacksOf(templateId)) this.takeFrom(stack, partOf(stack.num));
    if (missing) this.#changeCount(templateId, -missing);
    this.player.deeds.add(`spent ${templateId}`, count);
    if (count) this.player.deeds.add('paid');
    return true;
  }

  find(id: number): Stack | undefined {
    return this.stacks.find(stack => stack.id === id);
  }

  /** A piece of equipment, worn or not. */
  findPiece(id: number): Piece | undefined {
    const worn = [...this.held.worn.values()].find(({ equipId }) => equipId === id);
    return worn ?? (this.find(id)?.eq as Piece | undefined);
  }

  /** Takes some of one stack. */
  takeFrom(stack: Stack, count = stack.num): boolean {
    if (count < 1 || count > stack.num) return false;
    this.player.deeds.add('paid');
    this.#change({ ...stack, num: stack.num - count });
    return true;
  }

  /** Puts a part of a stack on a grid of its own. */
  split(stack: Stack, count: number): boolean {
    const gridId = freeGrid(this.held);
    if (gridId > OPEN_GRIDS || count < 1 || count >= stack.num) return false;
    const part = { ...stack, id: ++this.held.lastId, gridId, num: count };
    this.#change({ ...stack, num: stack.num - count }, part);
    return true;
  }

  /** Puts a stack on another grid, where it joins one of its kind or changes places. */
  move(stack: Stack, gridId: number): boolean {
    if (gridId < 1 || gridId > OPEN_GRIDS || gridId === stack.gridId) return false;
    const other = this.held.grids.get(gridId);
    const emptied = { ...stack, num: 0 };
    if (!other) this.#change(emptied, { ...stack, gridId });
    else if (other.tempId !== stack.tempId || stack.eq) {
      this.#change({ ...other, gridId: stack.gridId }, { ...stack, gridId });
    } else this.#change(emptied, { ...other, num: other.num + stack.num });
    return true;
  }

  /** What the active body wears in the slot of a piece. */
  wornInSlotOf(stack: Stack): Piece | undefined {
    return this.held.worn.get(this.#gridFor(stack));
  }

  /** Puts a piece from the bag on the active body. The one before goes into the bag, unless it is to be lost. */
  wear(stack: Stack, losesOld = false): boolean {
    if (!stack.eq) return false;
    const grid = this.#gridFor(stack);
    const before = this.held.worn.get(grid);
    const piece = { ...(stack.eq as Piece), grid };
    this.held.worn.set(grid, piece);
    // The bag comes first: the client offers a better piece to the player for as long as it lies there.
    this.#change({ ...stack, num: 0 });
    if (before && !losesOld) this.#change(stackWith(this.held, before));
    this.player.send('EquipInstall_C', { equipGrid: [piece] });
    return true;
  }

  /** Gives a body new pieces to wear. */
  dress(body: number, rows: readonly ItemRow[]): void {
    for (const row of rows) {
      const grid = (body << BODY_SHIFT) | slotOf(row);
      this.held.worn.set(grid, { ...newPiece(this.held, row), grid });
    }
    this.tellWorn();
  }

  /** Puts a worn piece back into the bag. */
  takeOff(id: number): boolean {
    const piece = [...this.held.worn.values()].find(({ equipId }) => equipId === id);
    if (!piece || freeGrid(this.held) > OPEN_GRIDS) return false;
    const { type, subType } = itemRow(this.player.server, piece.equipTemplateId);
    this.held.worn.delete(piece.grid);
    this.#change(stackWith(this.held, piece));
    this.player.send('EquipUninstall_C', { grid: type === BAO_JIA_EQUIP ? piece.grid : subType, type });
    return true;
  }

  /** Tells the client all that is in the bag. */
  tellItems(): void {
    this.player.send('BackpackList_C', { list: this.stacks, openNum: OPEN_GRIDS, storageOpenNum: OPEN_STORAGE });
  }

  tellWorn(): void {
    this.player.send('EquipUserList_C', { equipList: [...this.held.worn.values()] });
  }

  /** Tells the client what is in every purse. */
  tellBalances(): void {
    const purses = new Map(
      Object.values(PURSES)
        .flatMap(list => list ?? [])
        .map(([field, type]) => [type, field]),
    );
    const { resources } = this.player.role;
    const rvo = [...purses].map(([type, field]) => ({ type, needNum: `${resources[field]}`, changeValue: '0' }));
    this.player.send('ResourceRefresh_C', { rvo });
  }

  get #onBody(): Piece[] {
    return [...this.held.worn.values()].filter(({ grid }) => grid >> BODY_SHIFT === this.player.role.fsId);
  }

  #gridFor({ tempId }: Stack): number {
    const { server, role } = this.player;
    return (role.fsId << BODY_SHIFT) | slotOf(itemRow(server, tempId), this.armour);
  }

  stacksOf(templateId: number): Stack[] {
    return this.stacks.filter(({ tempId }) => tempId === templateId);
  }

  #change(...stacks: Stack[]): void {
    const { grids } = this.held;
    for (const stack of stacks) {
      if (stack.num > 0) grids.set(stack.gridId, stack);
      else grids.delete(stack.gridId);
    }
    this.player.send('BackpackUpdate_C', { gridVO: stacks });
  }

  /** For what has neither a stack nor a purse. */
  #changeCount(templateId: number, change: number): void {
    const { player } = this;
    const amount = this.balanceOf(templateId) + change;
    if (templateId === EXP) changeExp(player, change);
    else if (templateId === ClientConst.QI_BLOOD) {
      player.role.qx = amount;
      player.tellAttributes({ qx: amount });
    } else this.held.unseen.set(templateId, amount);
  }

  #inPurse([field]: Purse): number {
    return Number(this.player.role.resources[field]);
  }

  #changePurse(purse: Purse, change: number, actionType?: number): void {
    if (!change) return;
    const [field, type] = purse;
    const amount = this.#inPurse(purse) + change;
    const { resources } = this.player.role;
    Object.assign(resources, { [field]: typeof resources[field] === 'string' ? `${amount}` : amount });
    this.player.send('ResourceRefresh_C', {
      rvo: [{ type, needNum: `${amount}`, changeValue: `${change}`, actionType }],
    });
  }
}

/** The bag of a player, which all features share. */
export function bagOf(player: Player): Bag {
  return new Bag(
    player,
    player.store.part('bag', () => firstHoldings(player)),
  );
}
