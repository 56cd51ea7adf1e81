/*
 * Decides whether a role may enter a map by comparing the bounds in the map's row with the role's
 * current values. The row's enter type picks one of two sets of rules, and each set stops at the
 * first rule that fails and hands back its text. Undefined therefore means that the role is let
 * in. A row's own text replaces the catalogue's in many refusals, but not in those for the server
 * day and for rmb.
 */
import { catalogText } from '#core/globals';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import type { MapMode } from './MapMode';

type Bound = number | string | undefined;

const BY_REBIRTH = 1;
/** A column of two bounds, the role's value that must lie between them, and what it is called. */
const RANKS = [
  ['wing', 'roleWing', '翅膀'],
  ['spring', 'spring', '复苏女神'],
  ['summer', 'summer', '烈阳女神'],
  ['autumn', 'autumn', '丰饶女神'],
  ['winter', 'winter', '寒霜女神'],
] as const;

/**
 * A missing bound turns into NaN, and a comparison with NaN is false, so that side stays open. The
 * bounds themselves still count as inside.
 */
const outside = (value: number, min: Bound, max: Bound) => value < Number(min) || value > Number(max);

function rebirthRefusal({ notEntryText, minReinLev, maxReinLev, level, maxLevel }: MapMode): string | undefined {
  const role = GameData.roleVO;
  if (outside(role.stage, minReinLev, maxReinLev)) {
    return notEntryText ? `${notEntryText} ` : catalogText(8000070, minReinLev, maxReinLev);
  }
  // The level counts only at the lowest stage allowed: with stages 2 to 4 and levels 50 to 80,
  // level 10 is refused at stage 2 but passes at stage 3.
  if (role.stage === minReinLev && outside(role.level, level, maxLevel)) return notEntryText || catalogText(8051103);
  return undefined;
}

function ordinaryRefusal(mode: MapMode): string | undefined {
  const role = GameData.roleVO;
  const { notEntryText: own, minReinLev, maxReinLev, battleGasMin, battleGasMax, minAnimal = 0, maxAnimal = 0 } = mode;
  if (mode.level && outside(role.level, mode.level, mode.maxLevel)) return own || catalogText(8051103);
  if (role.serverDay < mode.openDay) return catalogText(8000071, mode.openDay);
  if (mode.SuperArmorLevel && outside(role.stage, minReinLev, maxReinLev)) {
    return own || catalogText(8000070, minReinLev, maxReinLev);
  }
  if (outside(role.douqiLevel, battleGasMin, battleGasMax)) {
    return own || catalogText(8000072, battleGasMin, battleGasMax);
  }
  if (outside(role.getMaxZunWeiId(), mode.peerageMin, mode.peerageMax)) return own || catalogText(8000074);
  for (const [column, rank, name] of RANKS) {
    const bounds = mode[column];
    if (bounds?.length === 2 && outside(role[rank], bounds[0], bounds[1])) return own || `角色${name}阶级不符`;
  }
  if (mode.rmb > role.rmb) return catalogText(8000067, mode.rmb);
  if (mode.animalEquip && !BagData.getInstance().checkZodiacEquip(minAnimal, maxAnimal)) {
    return own || `角色穿戴星座必须大于${minAnimal}阶或者是神星座`;
  }
  return undefined;
}

/** The first reason why the role may not enter a map; none when it may. */
export function enterRefusal(mode: MapMode): string | undefined {
  return mode.enterType === BY_REBIRTH ? rebirthRefusal(mode) : ordinaryRefusal(mode);
}
