import { catalogText, log, notice1 } from '#core/globals';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import type { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { BagModule } from './BagModule';

/** Why a piece cannot be worn, in words for the player. */
type Check = (piece: EquipVO) => string | undefined;

const { ROLE_EQUIP_TYPE, ROLE_EQUIP, BAO_JIA_EQUIP, GOD_DESS_S_B, GOD_DESS_S_C } = BagData;
const WEAPON = 1;
const OFF_HAND = 2;
/** Lines of which a piece may go into any slot. */
const ANYWHERE = [BAO_JIA_EQUIP, 12, GOD_DESS_S_B, GOD_DESS_S_C];

const checkJob: Check = ({ occupation }) => {
  return occupation > 0 && occupation !== GameData.roleVO.job ? catalogText(8010208) : undefined;
};

const checkPlace: Check = ({ id }) => {
  return BagData.getInstance().getBagItemVOByID(id) ? undefined : '背包中不存在的装备';
};

const checkMake: Check = ({ type, subType1 }) => {
  if (!subType1 || subType1 === GameData.roleVO.job) return undefined;
  return type === ROLE_EQUIP || type === BagData.GOD_CIRCLE_EQUIP ? undefined : catalogText(8015202);
};

/** An off-hand goes with the weapon of its job. */
const checkWeapon: Check = ({ type, subType, subType1 }) => {
  if (type !== ROLE_EQUIP || subType !== OFF_HAND) return undefined;
  const { _needType, _needTypeName, _typeName } = ItemConfig.getInstance();
  const weapon = BagData.getInstance().getEquipVOByType(ROLE_EQUIP_TYPE, WEAPON);
  if (!weapon) return catalogText(8001050);
  const needed = _needType[subType1];
  if (!needed || weapon.subType1 === needed) return undefined;
  return catalogText(8001053, _needTypeName[needed], _typeName[subType1]);
};

const checkStanding: Check = piece => {
  const bag = BagData.getInstance();
  if (bag.getEquipPowerState(piece) || !bag.getEquipSoreState(piece, ROLE_EQUIP_TYPE)) return undefined;
  const { stage, level } = GameData.roleVO;
  if (piece.level1 > stage) return catalogText(8010213);
  return piece.level > level ? catalogText(8010207) : undefined;
};

const checkSex: Check = piece => (BagData.getInstance().isMeetSex(piece) ? undefined : catalogText(8010206));

/** Tells the player what the first check finds. */
function isRefused(piece: EquipVO, checks: readonly Check[]): boolean {
  for (const check of checks) {
    const reason = check(piece);
    if (!reason) continue;
    notice1(reason);
    return true;
  }
  return false;
}

/** Pieces of the dragon god are grown in their own window, from the first class on. */
function isGrown(piece: EquipVO): boolean {
  if (piece.type !== BagData.DRAGON_GOD_EQUIP) return false;
  const worn = BagData.getInstance().getEquipVOByType(ROLE_EQUIP_TYPE, piece.subType, piece.type);
  return worn ? worn.class > piece.class : piece.class === 1;
}

function slotFor(piece: EquipVO, grid: number): number {
  const bag = BagData.getInstance();
  const isFree = ANYWHERE.includes(piece.type) || bag.getGridIsMatching(piece.subType, grid);
  return grid > 0 && isFree ? grid : (bag.getEquipUseGrid(piece) ?? 0);
}

/** Asks the server to put a piece from the bag on, or tells the player why it cannot be worn. */
export function wear(piece: EquipVO, grid: number, module: BagModule): void {
  if (piece.type === BagData.BATTLE_SOUL_EQUIP) return void openById(FunctionUIConst.UI_BATTLE_SOUL);
  if (isRefused(piece, [checkJob, checkPlace, checkMake, checkWeapon])) return;
  if (isGrown(piece)) return void openById(FunctionUIConst.UI_DRAGON_GOD_EQUIP, [piece.subType]);
  if (isRefused(piece, [checkStanding, checkSex])) return;
  const slot = slotFor(piece, grid);
  module.sendSocketMessage({ vos: [{ id: piece.id, grid: slot }], roleType: ROLE_EQUIP_TYPE }, Cmd.EquipInstall_S);
  log('获得装备', `${ROLE_EQUIP_TYPE} ${piece.name} ${piece.id} ${slot}`);
}
