import { GameData } from '#data/GameData';
import type { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { LeadRoleVO } from '#data/roles/LeadRoleVO';
import { EquipKinds } from './EquipKinds';
import { WornEquipment } from './WornEquipment';

const { ROLE_EQUIP_TYPE, HERO_EQUIP_TYPE, TG_EQUIP, ZODIAC_EQUIP, BATTLE_SOUL_EQUIP } = EquipKinds;
/** A line whose slots make a suit of their own, beside the zodiac. */
const SUIT_EQUIP = 12;
const ZODIAC_PIECES = 12;
const RIVER_MAP_SLOT = 170;
const WHOLE = 10_000;

/** Slots of which a body has two. */
const TWICE = [4, 5];
/** Slots up to this one are taken in rising order, later ones as the slot list has them. */
const LAST_ORDERED_SLOT = 16;

type Standing = Pick<LeadRoleVO, 'level' | 'stage'>;
type Requirement = (item: EquipVO, role: Standing) => boolean;

/** A realm stage, where a piece asks for one, stands in place of the level. */
const byLevel: Requirement = ({ level, level1 }, role) => (level1 ? level1 <= role.stage : level <= role.level);

/** What a line asks of whoever wears it. The others ask for nothing. */
const REQUIREMENTS: Readonly<Record<number, Requirement | undefined>> = {
  [EquipKinds.ROLE_EQUIP]: byLevel,
  [EquipKinds.GOD_DESS_Z_A]: byLevel,
  [EquipKinds.GOD_DESS_Z_C]: byLevel,
  [EquipKinds.GOD_DESS_Z_D]: byLevel,
  [EquipKinds.WING_EQUIP]: byLevel,
  [EquipKinds.YUAN_SHU_EQUIPT]: byLevel,
  [EquipKinds.TG_EQUIP]: ({ level }, { stage }) => level <= stage,
  [EquipKinds.ZODIAC_EQUIP]: ({ level }, { stage }) => level <= stage,
  [EquipKinds.ZU_WU_EQUIP]: (item, { stage }) => item.stage <= stage,
  [EquipKinds.DRAGON_GOD_EQUIP]: ({ level1 }, { stage }) => level1 <= stage,
};

const activeBody = () => GameData.roleVO.fsId;

function slotsOf(subType: number): number[] {
  return ItemConfig.getInstance().getGirdBySubType(subType).split('|').filter(Boolean).map(Number);
}

/** What fits where, who may wear it, and whether it is better than what is worn. */
export class WearingRules extends WornEquipment {
  /** The first free slot for a piece, or -1. */
  getRoleFirstEmptyGrid(item: EquipVO | undefined, roleType = activeBody()): number {
    if (!item) return -1;
    const worn = this.getEquipDic(roleType, item.type);
    const slots = slotsOf(item.subType);
    const ordered = slots.filter(slot => slot >= 1 && slot <= LAST_ORDERED_SLOT).sort((a, b) => a - b);
    return [...ordered, ...slots].find(slot => !worn?.has(slot)) ?? -1;
  }

  /** The grid of the weakest piece that is worse than this one. Without one -1 for mode 1, else the piece's own slot. */
  getEquipPowerWeakerGrid(item: EquipVO, mode = 0, roleType = activeBody()): number {
    const weaker = this.#rivals(item, roleType).filter(({ score }) => score < item.score);
    if (weaker.length) return weaker.reduce((worst, piece) => (piece.score < worst.score ? piece : worst)).gridID;
    if (mode === 1) return -1;
    return TWICE.includes(item.subType) ? (slotsOf(item.subType)[0] ?? 0) : item.subType;
  }

  /** Where the role would put a piece on: a free slot, else that of the weakest piece. */
  getEquipUseGrid(item: EquipVO, mode = 0): number | undefined {
    if (item.type === BATTLE_SOUL_EQUIP) return 0;
    return [this.getRoleFirstEmptyGrid(item), this.getEquipPowerWeakerGrid(item, mode)].find(grid => grid > 0);
  }

  getGridIsMatching(subType: number, grid: number): boolean {
    return slotsOf(subType).includes(grid);
  }

  /** Whether a piece would make a body stronger, whatever else it asks for. */
  getEquipScoreState(item: EquipVO | undefined, roleType = activeBody()): boolean {
    if (!item) return true;
    if (item.occupation !== 0 && item.occupation !== GameData.roleVO.job) return false;
    if (!this.getEquipDic(roleType, item.type)?.size) return true;
    const rivals = this.#rivals(item, roleType);
    const weaker = rivals.filter(({ score }) => score < item.score);
    const hasSlot = () => this.getRoleFirstEmptyGrid(item, roleType) > 0;
    if (item.type !== TG_EQUIP) return weaker.length > 0 || hasSlot() || !rivals.length;
    return hasSlot() || weaker.some(({ schools }) => item.schools <= 0 || item.schools === schools);
  }

  /** The same as a mark for the piece: 1 when it is better and made for the wearer's sex. */
  getEquipSoreState(item: EquipVO, roleType = activeBody()): number {
    if (item.type === BATTLE_SOUL_EQUIP || !this.isMeetSex(item, roleType)) return 0;
    return this.getEquipScoreState(item, roleType) ? 1 : 0;
  }

  /** 1 for a better piece that asks for nothing: see `isMeetClothing`. */
  getEquipPowerState(item: EquipVO): number {
    return this.isMeetClothing(item, ROLE_EQUIP_TYPE) && this.getEquipScoreState(item) ? 1 : 0;
  }

  /** Whether a piece that drops is worth a sign. */
  isHighQuaLevel(item: EquipVO | undefined): boolean {
    if (!item) return false;
    const worn = this.getRoleEquipBySubtype(item);
    const places = TWICE.includes(item.subType) ? 2 : 1;
    return worn.length < places || worn.some(({ score }) => score < item.score);
  }

  /** Whether a piece beats what the role or its hero wears in its slot. */
  equipIsRoleEquipMax(item: EquipVO | undefined): boolean {
    if (!item) return false;
    return [ROLE_EQUIP_TYPE, HERO_EQUIP_TYPE].some(roleType => {
      const worn = this.getRoleGridData(roleType, item.type, item.subType);
      return !worn || worn.score < item.score;
    });
  }

  /** Whether a body meets what a piece asks for. Only 0 stands for the role with its level; all others count as new. */
  isMeetClothing(item: EquipVO, roleType = 0): boolean {
    if (roleType === HERO_EQUIP_TYPE && !item.hero) return false;
    const standing = roleType === 0 ? GameData.roleVO : { level: 0, stage: 0 };
    return (REQUIREMENTS[item.type]?.(item, standing) ?? true) && this.isMeetSex(item, roleType);
  }

  /** Pieces for one sex are for the role alone. */
  isMeetSex({ sex }: EquipVO, roleType = ROLE_EQUIP_TYPE): boolean {
    const isForMen = sex === 1;
    return sex < 0 || (roleType === ROLE_EQUIP_TYPE && isForMen === (GameData.roleVO.sex === 1));
  }

  canEquipWear(item: EquipVO | undefined): boolean {
    return !!item && byLevel(item, GameData.roleVO);
  }

  /** The level of a full suit, which is that of its lowest piece, else 0. */
  speEquipLev(roleType: number, kind: number, pieceCount = 12): number {
    const { speEquipSuitSubType, zodiacSuitSubType } = ItemConfig;
    const slots = kind === SUIT_EQUIP ? speEquipSuitSubType : kind === ZODIAC_EQUIP ? zodiacSuitSubType : undefined;
    const worn = this.getEquipVosByType(roleType, kind) ?? [];
    const pieces = slots ? worn.filter(({ subType }) => slots.includes(subType)) : worn;
    if (!pieces.length || pieces.length !== (slots?.length ?? pieceCount)) return 0;
    return Math.min(...pieces.map(piece => (kind === ZODIAC_EQUIP ? piece.suit : piece.class)));
  }

  /** The lowest stage of a full zodiac, else 0. */
  getZodiacEquipMinStage(roleType = ROLE_EQUIP_TYPE): number {
    const pieces = this.getEquipVosByType(roleType, ZODIAC_EQUIP) ?? [];
    return pieces.length < ZODIAC_PIECES ? 0 : Math.min(...pieces.map(({ stage }) => stage));
  }

  /** Whether a map that asks for a zodiac of some stages may be entered. Divine pieces fit everywhere. */
  checkZodiacEquip(lowest: number, highest: number, roleType = ROLE_EQUIP_TYPE): boolean {
    const pieces = this.getEquipVosByType(roleType, ZODIAC_EQUIP) ?? [];
    if (pieces.some(({ type1, stage }) => type1 !== 1 && (stage < lowest || stage > highest))) return false;
    return pieces.length >= ZODIAC_PIECES || lowest <= 0;
  }

  /** What the role pays of a price, thanks to its river map. */
  getDiscountValue(): number {
    const map = this.getRoleGridData(ROLE_EQUIP_TYPE, EquipKinds.RIVER_MAP_EQUIP, RIVER_MAP_SLOT);
    return Math.max(0, WHOLE - Math.max(0, map?.consume ?? 0)) / WHOLE;
  }

  godRuneLevHandler(): number {
    return 0;
  }

  /** What a body wears in the slot of a piece. */
  #rivals({ type, subType }: EquipVO, roleType: number): EquipVO[] {
    return (this.getEquipVosByType(roleType, type) ?? []).filter(piece => piece.subType === subType);
  }
}
