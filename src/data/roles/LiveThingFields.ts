import type { SkillDataVO } from '#data/skills/SkillDataVO';
import type { FabaoFightVO, HPVO, LimitVO, StoneDig_C } from '#proto';

/** Pixels or cells of a scene. */
export interface Place {
  readonly x: number;
  readonly y: number;
}

/**
 * The plain fields of a `LiveThingVO`. Those that are only declared are watched there: they raise events, or have what
 * is shown over the thing's head refreshed, when they are written.
 */
export abstract class LiveThingFields {
  // Who it is.
  /** Its key on its scene. */
  UUID = '';
  playerID = '';
  /** The letter of its kind, by `LiveThingType`. */
  mType = '';
  /** The server's kind, by `RoleType`. */
  type = 0;
  subType = 0;
  templateId = 0;
  monsterType = 0;
  serverId = 0;
  isRobot = false;
  isBoss = false;
  isPet = false;
  owner = '';
  ownerName = '';
  ownerIds: string[] | undefined;
  declare name: string;
  /** The name as it is shown over its head, as markup. */
  topName = '';
  declare headName: string;
  color = '';
  grade = '';
  /** 1 is male, anything else female. */
  declare sex: number;
  job = 1;
  jobId = 0;

  // What it looks like.
  declare clothId: number;
  weaponId = 0;
  wingId = 0;
  horseId = 0;
  suitId = 0;
  /** A look for some time, which goes before the others. */
  avatarVO: { readonly clothId?: number; readonly horseId?: number } | undefined;
  /** Effects that play while they are set. */
  lightId = 0;
  ghsyResId = 0;
  shResId = 0;
  printIds: number[] | undefined;
  headGrade = 0;
  head = 0;
  frame = 0;
  popId = 0;
  /** The numbers of its titles, joined by ",", and their pictures. */
  declare title: string;
  titleArr: string[] = [];

  // Where it is.
  /** Its cell. */
  mX = 0;
  mY = 0;
  /** 0 is up, the others follow clockwise. */
  dir = 4;
  mapId = 0;
  mapName = '';
  initX = 0;
  initY = 0;
  range = 0;
  layer = 0;
  /** With 2 it is drawn on the floor, under all who stand. */
  land = 0;
  /** The cells round it on which its companions stand, and which is next. */
  cornerPos: Place[] = [];
  petPosInx = 0;
  /** How long a cell takes, in ms, and how many pixels a ms brings. Both follow the speed. */
  countSpeed = 250;
  pixSpeed = 0.32;

  // How far it has come.
  declare level: number;
  declare vipLevel: number;
  /** -1 until the server tells. */
  declare superVLevel: number;
  declare starPrivilege: number;
  declare monthPrivilege: number;
  declare godPrivilege: number;
  declare tianfuPrivilege: number;
  reincarnationLev = 0;
  power = 0;
  declare evolutStar: number;
  declare douqiLevel: number;
  declare godLev: number;
  declare winner: number;
  declare petTitle: number;
  declare petFront: number;
  chenId = 0;
  rating = 0;
  roleWing = 0;
  spring = 0;
  summer = 0;
  autumn = 0;
  winter = 0;

  // Whom it belongs to.
  corpsId = 0;
  declare corpsName: string;
  declare corpsPosition: number;
  unionTitle = '';
  countryId = 0;
  currCountryId = 0;
  declare countryPosition: number;
  declare camp: number;
  teamId = 0;

  // How it fights.
  declare status: number;
  /** -1 until the server tells. */
  declare pkStatus: number;
  pkType = 0;
  declare atkSpeed: number;
  declare plzPer: number;
  declare shield: number;
  declare energyBallNum: number;
  declare devildomPoint: number;
  declare devildomflag: number;
  declare devildomflagTime: number;
  /** How many cells a target may be away. */
  warnRange = 8;
  /** Until when no skill can be used. */
  gcdEndTime = 0;
  skillIds: number[] | undefined;
  defaultSkill = 0;
  allSkillIds: number[] | undefined;
  /** Its skills by their ids. */
  skillVOs: Map<number, SkillDataVO> | undefined;
  /** The magic treasures that it has in a fight. */
  fabaoList: readonly FabaoFightVO[] | undefined;
  /** Its hidden weapons there, and the slot in which it stands. */
  anQiList: readonly number[] | undefined;
  pos = 0;
  critRate = 0;
  pveDmgPer = 0;
  godBloodPer = 0;
  realAtk = 0;
  realDef = 0;
  realDefDmg = 0;
  dmgAddFix = 0;
  dmgAddBossPer = 0;
  holyDamageBoss = 0;
  ragePveDmg = 0;

  // What can be done with it.
  /** From how many cells away one can talk to it. */
  clickDist = 3;
  remainTime = 0;
  dieTime = 0;
  isCollect = false;
  npcState = 0;
  myPick = false;
  num = 0;
  shortKey = 0;
  /** What a boss has dropped. */
  dropMesg: StoneDig_C | undefined;
  args = '';
  argsObj: object | undefined;

  // Life points and anger. Without their setters nobody hears of a change.
  _blood = -1;
  _bloodLimit = 0;
  _angle = 0;
  _angleMax = 0;
  /** By how much the life points have changed last. */
  changeValue = 0;
  /** The life points that the server told last; those that are shown follow hit by hit. */
  remainBlood = -1;
  /** What the server told last. */
  allHPVO: HPVO | undefined;
  declare hpVO: LimitVO | undefined;
  declare angleVO: LimitVO | undefined;
}
