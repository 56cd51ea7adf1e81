/** Flags and small values that features of different kinds share. Whoever changes one that others follow raises an event. */
class SharedFlags {
  /** The stage can be seen; while it cannot, nothing reconnects and received messages wait. */
  stageVisible = true;
  /** Purchases and paid offers are hidden. */
  wxiosHide = false;
  isIOS = false;

  /** How often the link to the game server has been rebuilt in this run. */
  reconnectNum = 0;
  /** The player went back to the login page and started the game again. */
  changeServer = false;
  /** The last login resumed the session, so the role is still in its scene. */
  isQuickLogin = false;

  /** The own role has entered the scene, so it can be stopped. */
  canStopAll = false;
  /** The own role's entrance is over; guides and missions wait for it. */
  createEffectEnd = true;
  /** A window wider than 500 covers the main scene, whose things are hidden. */
  hasBigPanel = false;
  /** A turn-based fight is playing; `TURN_FIGHT_CHANGE` tells of it. */
  isTurnFight = false;
  /** The map before the last change to another grid map, and whether digging was automatic there. */
  oldMainMapId = 0;
  oldAutoBoss = false;
  /** The fight map whose pictures are released when the next one has loaded. */
  oldFightMapId = 0;
  /** The chapter's hang points are walked again after the last one. */
  canLoopHang = true;
  /** Ids of the own role's clothes, whose pictures stay loaded. */
  myLogoRes: string[] = [];
  /** By function id: 1 when that function's fights go straight to their result. */
  skipFight: Record<number, 0 | 1> = {};

  /** A dig runs, from its request until the dug equipment has been handled. */
  diging = false;
  /** The boss that the current dig called up, empty without one. */
  currBossId = '';
  bossFighting = false;
  /** The best quality of the last dig's equipment. */
  digQuality = 0;
  /** A treasure-armour refinement runs and blocks a second one. */
  baoJiaActiveing = false;
  /** The player has just used an equipment box from its tips. */
  useEquipBox = false;
  /** The player's region as the portal reports it. */
  ipAddress = '';

  /** Which of the two ways of following a path actors use: 1 is the first, any other number the second. */
  walkType = 1;
  showTile = false;
  showPath = false;
  readonly ver: string = '20180625 21:16';

  // Switches that keep their start value.
  isWXTrial = false;
  onlyDisposeUIOnMobile = false;
  isShowTipsBtn = false;
  isOpenRecycle = false;
  isWarehouseOpen = false;
  buyPanelOpened = false;
  crossLookOther = false;
  doNotSay = false;

  // Recorded for whoever looks into a running game; no feature depends on them.
  loginTime = 0;
  roleMaxCount = 50;
  recount = 0;
  preMapId = 0;
  isMiniPro = false;
  isDesktop = false;
  funIconShow = true;
  corpsHostility: string[] = [];
  currWeatherId = 0;
  quickMode = false;
  netState = '';
  hasUseRandomMap = 0;
  isHangWhenRandom = false;
  _hasDrop = false;

  /** Back to the start values, for tests. */
  reset(): void {
    Object.assign(this, new SharedFlags());
  }
}

export const GlobalFlags = new SharedFlags();
