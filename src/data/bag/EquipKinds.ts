/** The lines of equipment, an `EquipVO`'s `type`, and whose pieces are told apart. `BagData` carries them all. */
export class EquipKinds {
  /** The role itself. The server files its pieces under the body that is active now. */
  static readonly ROLE_EQUIP_TYPE = 1;
  static readonly HERO_EQUIP_TYPE = 4;

  static readonly ROLE_EQUIP = 1;
  /** Formation equipment, in two lines. */
  static readonly TG_EQUIP = 7;
  static readonly GOD_DESS_Z_A = 8;
  /** Treasure armour, of which a body wears several pieces of one slot. */
  static readonly BAO_JIA_EQUIP = 9;
  static readonly SYSQ_EQUIP = 10;
  static readonly WING_EQUIP = 11;
  static readonly ZODIAC_EQUIP = 13;
  static readonly GOD_DESS_Z_C = 14;
  static readonly GOD_DESS_Z_D = 15;
  static readonly WING_S_EQUIP = 16;
  static readonly DRAGON_GOD_EQUIP = 17;
  static readonly GOD_DESS_S_A = 18;
  /** Equipment of magic treasures. */
  static readonly FB_EQUIP = 19;
  static readonly GOD_DESS_S_B = 20;
  static readonly GOD_DESS_S_C = 21;
  static readonly GOD_DESS_S_D = 22;
  static readonly RIVER_MAP_EQUIP = 23;
  static readonly ZU_WU_EQUIP = 24;
  static readonly BATTLE_SOUL_EQUIP = 25;
  static readonly YUAN_SHU_EQUIPT = 26;
  static readonly FIGHT_GOD_EQUIPT = 27;
  static readonly GOLD_EQUIP = 28;
  static readonly GOD_CIRCLE_EQUIP = 29;
}
