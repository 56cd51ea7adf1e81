/** What loads before what: the smaller number first. */
export class LoadPriority {
  /** Windows that a player has opened and waits for. */
  static readonly MODULE = 0;
  static readonly MIN_MAP = 1;
  static readonly LAST_PANEL = 2;
  static readonly MYSELF = 3;
  static readonly NEAR_MAP = 4;
  static readonly CLOTH = 5;
  static readonly OTHER_MAP = 6;
  static readonly LIVETHING_MOVIE = 7;
  static readonly HORSE = 8;
  static readonly WEAPON = 9;
  static readonly PANEL = 10;
  static readonly IMAGE = 11;
  static readonly HORSE_UP = 12;
  static readonly MAGIC_EFFECT = 13;
  static readonly MAP_EFFECT = 14;
  static readonly SHADOW = 15;
  static readonly THING_EFFECT = 16;
  static readonly OTHER = 17;

  /** Requests up to this priority load in the order in which they were made, of the others the newest first. */
  static readonly LAST_IN_ORDER = LoadPriority.NEAR_MAP;
}
