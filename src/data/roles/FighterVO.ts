/*
 * Holds battle figures as plain number fields that start at 0. Three levels work differently: what
 * is written is a distance from the role's own level, and what is read is that distance plus the
 * current `level`. They therefore move along when `level` changes, without being written again.
 */
import { LiveThingVO } from './LiveThingVO';

/** A player's battle attributes, under the names by which the server sends them. */
export class FighterVO extends LiveThingVO {
  atkMin = 0;
  atkMax = 0;
  defMin = 0;
  defMax = 0;
  accuracy = 0;
  critDmgPer = 0;
  tenacityPer = 0;
  monsterVertigo = 0;
  dmgAdd = 0;
  pkPer = 0;
  dexterity = 0;
  critDmg = 0;
  dmgPer = 0;
  critResist = 0;
  dmgDefPer = 0;
  luck = 0;
  pk = 0;
  pkDefPer = 0;
  inForce = 0;
  inForceRec = 0;
  inForcePer = 0;
  inForceMax = 0;
  pvpDmgPer = 0;
  sunderLev = 0;
  hpReply = 0;
  ignDefPer = 0;
  hpMaxPer = 0;
  atkPer = 0;
  defPer = 0;
  coldPer = 0;
  plzRedTime = 0;
  plzDefPer = 0;
  coldDefPer = 0;
  leech = 0;
  sacredReHurt = 0;
  equipDropPer = 0;
  dragonTrigPer = 0;
  dragonBloodPer = 0;
  bossDmgPer = 0;
  bossCritRate = 0;

  spikeBlood = 0;
  hpRec = 0;
  tenacity = 0;

  str = 0;
  wit = 0;
  dex = 0;
  con = 0;
  strPer = 0;
  witPer = 0;
  dexPer = 0;
  conPer = 0;

  matkMin = 0;
  matkMax = 0;
  mdefMin = 0;
  mdefMax = 0;
  addAccuracy = 0;
  addDexterity = 0;
  critDefPer = 0;
  addCritRate = 0;
  addCritDefPer = 0;
  pDmgDefPer = 0;
  mDmgDefPer = 0;
  pDefPer = 0;
  mDefPer = 0;
  pAtkPer = 0;
  mAtkPer = 0;
  hurtReflex = 0;
  attackReply = 0;
  thorn = 0;
  healBan = 0;

  recovery = 0;
  position = 0;
  godDmg = 0;
  godAtkPer = 0;

  // Told in levels from the role's own.
  private _healBanLev = 0;
  private _vertigoLev = 0;
  private _huntPetLev = 0;

  get healBanLev(): number {
    return this._healBanLev + this.level;
  }
  /**
   * Takes the distance, not the level that the getter gives: at level 50, writing 3 reads back as
   * 53. Adding to the property in place would count the role's level twice.
   */
  set healBanLev(levels: number) {
    this._healBanLev = levels;
  }

  get vertigoLev(): number {
    return this._vertigoLev + this.level;
  }
  set vertigoLev(levels: number) {
    this._vertigoLev = levels;
  }

  /**
   * Gives the role's own level until a distance is written.
   */
  get huntPetLev(): number {
    return this._huntPetLev + this.level;
  }
  set huntPetLev(levels: number) {
    this._huntPetLev = levels;
  }
}
