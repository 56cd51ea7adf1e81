import { ArrayUtil } from '#core/objects/ArrayUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { EquipGrid } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { EquipKinds } from './EquipKinds';
import { fillPiece } from './recordValues';

/** The pieces of one line that a body wears, by slot; those of treasure armour by their grid number. */
export type WornSlots = Map<number, EquipVO>;
/** By body, then by line of equipment. */
type Bodies = Map<number, Map<number, WornSlots>>;

const { ROLE_EQUIP_TYPE, ROLE_EQUIP, TG_EQUIP, GOD_DESS_Z_A, BAO_JIA_EQUIP, FB_EQUIP } = EquipKinds;

/** How pieces are marked that came with the whole list, and those that were put on since. */
const LISTED = 5;
const PUT_ON = 6;
export const isWorn = ({ fromType }: EquipVO): boolean => fromType === LISTED || fromType === PUT_ON;

// A grid number holds the body, and for treasure armour the slot of the armour.
const bodyIn = (grid: number) => grid >> 14;
const armourSlotIn = (grid: number) => (grid >> 4) & 1023;

/** The numbers under which a body's pieces may lie: those of the role itself under 1 or under its active body. */
function numbersOf(roleType: number): readonly number[] {
  return roleType === ROLE_EQUIP_TYPE ? [roleType, GameData.roleVO.fsId] : [roleType];
}

/** The piece of a record as far as both the own and other players' records tell. None when its template is unknown. */
function pieceOf({ equipId, equipTemplateId, grid, isBind }: EquipGrid): EquipVO | undefined {
  const piece = ItemConfig.getInstance().itemVO(equipTemplateId);
  if (!(piece instanceof EquipVO)) return undefined;
  const bind = isBind !== 0;
  return Object.assign(piece, {
    id: equipId,
    propsId: equipId,
    gridID: grid,
    roleType: bodyIn(grid),
    bind,
    position: 1,
  });
}

function slotsFor(bodies: Bodies, body: number, kind: number): WornSlots {
  let lines = bodies.get(body);
  if (!lines) bodies.set(body, (lines = new Map()));
  let slots = lines.get(kind);
  if (!slots) lines.set(kind, (slots = new Map()));
  return slots;
}

function wearerIn(bodies: Bodies, { id, type }: EquipVO): number | undefined {
  for (const [body, lines] of bodies) {
    for (const piece of lines.get(type)?.values() ?? []) if (piece.id === id) return body;
  }
  return undefined;
}

/** What the bodies of the player wear, and those of the player that he looks at. */
export class WornEquipment extends EquipKinds {
  readonly _roleBodyEquipDic: Bodies = new Map();
  /** The own pieces by their ids. */
  readonly allEquipDic = new Map<number, EquipVO>();
  readonly _otherRoleBodyEquipDic: Bodies = new Map();

  clearWorn(): void {
    this._roleBodyEquipDic.clear();
    this.allEquipDic.clear();
  }

  /** Takes the server's list of what the player wears. What it does not name stays. */
  setRoleEquipList(list: readonly EquipGrid[]): void {
    for (const record of list) this.#wear(record, LISTED);
    DispatchManager.dispatchEventN(ModuleCommand.UPDATE_ROLE_EQUIP_DATA);
  }

  /** Takes pieces that were put on. */
  updateRoleEquipItem({ equipGrid = [] }: { readonly equipGrid?: readonly EquipGrid[] }): void {
    for (const record of equipGrid) if (record.equipId > 0) this.#wear(record, PUT_ON);
    DispatchManager.dispatchEventN(ModuleCommand.UPDATE_ROLE_EQUIP_DATA);
  }

  /** Takes a piece off. */
  deleteRoleEquipItem(roleType: number, kind: number, key = 0): void {
    const body = numbersOf(roleType).find(number => this._roleBodyEquipDic.get(number)?.get(kind)?.has(key));
    if (body !== undefined) this.#takeOff(body, kind, key);
    DispatchManager.dispatchEventN(ModuleCommand.UPDATE_ROLE_EQUIP_DATA);
  }

  /** Takes what another player wears, in place of the player before. */
  setOtherEquipList(list: readonly EquipGrid[], roleType = 0): void {
    this._otherRoleBodyEquipDic.clear();
    this.setOtherRoleEquipList(list, roleType);
  }

  /** The same for one more body of that player. */
  setOtherRoleEquipList(list: readonly EquipGrid[], roleType = 0): void {
    for (const record of list) {
      const piece = pieceOf(record);
      if (piece) slotsFor(this._otherRoleBodyEquipDic, roleType, record.equipType).set(piece.subType, piece);
    }
  }

  getRoleTypeEquipDic(roleType: number): ReadonlyMap<number, WornSlots> | undefined {
    return this.#find(roleType, lines => lines);
  }

  getEquipDic(roleType: number, kind: number): WornSlots | undefined {
    return this.#find(roleType, lines => lines.get(kind));
  }

  getEquipVosByType(roleType: number, kind: number): EquipVO[] | undefined {
    const slots = this.getEquipDic(roleType, kind);
    return slots && [...slots.values()];
  }

  getRoleGridData(roleType: number, kind: number, key = 0): EquipVO | undefined {
    return this.#find(roleType, lines => lines.get(kind)?.get(key));
  }

  /** As `getRoleGridData`, but 1 means the second body and never the active one. */
  getBodyGridData(body: number, kind: number, key: number): EquipVO | undefined {
    return this._roleBodyEquipDic.get(body)?.get(kind)?.get(key);
  }

  /** The treasure armour in a slot of 10 * (armour - 1) + sub type. */
  getBaoJiaGridData(roleType: number, kind: number, slot = 0): EquipVO | undefined {
    return this.getEquipVosByType(roleType, kind)?.find(({ gridID }) => armourSlotIn(gridID) === slot);
  }

  getEquipVOByType(roleType: number, subType: number, kind = ROLE_EQUIP): EquipVO | undefined {
    return this.getEquipVosByType(roleType, kind)?.find(piece => piece.subType === subType);
  }

  getEquipVOByType2(roleType: number, subType: number, kind = ROLE_EQUIP): EquipVO[] {
    const pieces = this.getEquipVosByType(roleType, kind) ?? [];
    return ArrayUtil.newArray(...pieces.filter(piece => piece.subType === subType));
  }

  getRoleEqupVo(id: number): EquipVO | undefined {
    return this.allEquipDic.get(id);
  }

  getRoleEqupVoByTempId(tempId: number): EquipVO | undefined {
    return [...this.allEquipDic.values()].find(piece => piece.tempId === tempId);
  }

  checkIsBodyEquip(roleType: number, kind: number, { id }: EquipVO): boolean {
    return !!this.getEquipVosByType(roleType, kind)?.some(piece => piece.id === id);
  }

  /** What all bodies wear in the slot of a piece. */
  getRoleEquipBySubtype({ type, subType }: EquipVO): EquipVO[] {
    return [...this.allEquipDic.values()].filter(piece => piece.type === type && piece.subType === subType);
  }

  getBodyEquipNumByTemplateId(roleType: number, kind: number, tempId: number): number {
    return this.getEquipVosByType(roleType, kind)?.filter(piece => piece.tempId === tempId).length ?? 0;
  }

  /** The body that wears a piece, be it the player's or the other player's, else -1. */
  getEquipRoleType(item: EquipVO): number {
    return wearerIn(this._roleBodyEquipDic, item) ?? wearerIn(this._otherRoleBodyEquipDic, item) ?? -1;
  }

  getOtherEquipDic(roleType: number, kind: number): WornSlots | undefined {
    return this._otherRoleBodyEquipDic.get(roleType)?.get(kind);
  }

  getOtherGridData(roleType: number, kind: number, subType: number): EquipVO | undefined {
    return this.getOtherEquipDic(roleType, kind)?.get(subType);
  }

  /** A body's best piece of formation equipment. A bare body shows the plainest there is. */
  getMaxLingZhenItem(roleType: number, ofOther = false): EquipVO | undefined {
    const lines = (ofOther ? this._otherRoleBodyEquipDic : this._roleBodyEquipDic).get(Math.max(0, roleType));
    const worn = [TG_EQUIP, GOD_DESS_Z_A].flatMap(kind => [...(lines?.get(kind)?.values() ?? [])]);
    if (worn.length) return worn.reduce((best, piece) => (piece.quality > best.quality ? piece : best));
    const known = ItemConfig.getInstance().equipOf(TG_EQUIP, GOD_DESS_Z_A);
    return known.sort((a, b) => a.quality - b.quality)[0];
  }

  #find<Found>(roleType: number, look: (lines: Map<number, WornSlots>) => Found | undefined): Found | undefined {
    for (const number of numbersOf(roleType)) {
      const lines = this._roleBodyEquipDic.get(number);
      const found = lines && look(lines);
      if (found !== undefined) return found;
    }
    return undefined;
  }

  #wear(record: EquipGrid, fromType: number): void {
    const piece = pieceOf(record);
    if (!piece) return;
    fillPiece(piece, record);
    piece.fromType = fromType;
    const kind = record.equipType;
    const slots = slotsFor(this._roleBodyEquipDic, piece.roleType, kind);
    const key = kind === BAO_JIA_EQUIP ? piece.gridID : piece.subType;
    const before = slots.get(key);
    if (kind === FB_EQUIP && fromType === PUT_ON) this.#tellOfTreasure(piece, before);
    if (before) this.allEquipDic.delete(before.id);
    slots.set(key, piece);
    this.allEquipDic.set(piece.id, piece);
  }

  #tellOfTreasure(piece: EquipVO, before: EquipVO | undefined): void {
    const { EQUIP_ACT_END_CLOGTHING } = ModuleCommand;
    if (!before) DispatchManager.dispatchEventN(EQUIP_ACT_END_CLOGTHING, FB_EQUIP, 1, piece);
    else if (before.score < piece.score) {
      DispatchManager.dispatchEventN(EQUIP_ACT_END_CLOGTHING, FB_EQUIP, 2, before, piece);
    }
  }

  #takeOff(body: number, kind: number, key: number): void {
    const lines = this._roleBodyEquipDic.get(body)!;
    const slots = lines.get(kind)!;
    const piece = slots.get(key)!;
    slots.delete(key);
    // A body without pieces must not hide the other one under which the role's may lie.
    if (!slots.size) lines.delete(kind);
    if (!lines.size) this._roleBodyEquipDic.delete(body);
    if (!piece.id) return;
    this.allEquipDic.delete(piece.id);
    DispatchManager.dispatchEventN('EquipUninstall_C', piece);
  }
}
