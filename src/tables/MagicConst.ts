/** The numbers in which the file of the skill effects speaks. */
export const MagicConst = {
  // Magic types: which controller plays a definition.
  MeleeAttack: 0,
  RangeAttack: 1,
  DartleBulletMagic: 2,
  SectorBulletMagic: 3,
  SurroundWaveMagic: 4,
  MultiRangeCircleMagic: 5,
  ContinuousMagic: 6,
  RadiateMagic: 7,
  TeleportMagic: 8,
  ContinueMagic: 9,
  FallingMagic: 10,
  MultiFallingMagic: 11,
  ContinueRangeRush: 12,
  MoveContinueMagic: 13,
  IntervalAttack: 14,
  ContinueSectorBulletMagic: 15,
  SequenceLoopMagic: 16,
  RandomAngleMagic: 17,
  LineMagic: 18,
  RangeMoveAttack: 19,
  MeleeMoveAttack: 20,
  RangeDartleMagic: 22,
  MeleeActJoinAttack: 24,
  AbsorbSoul: 25,
  ParabolaMagic: 26,
  FlightAttack: 27,
  FlightAttackStart: 27,
  BuildMutiBallCast: 28,
  CatchDragMagic: 29,
  ContinuousMagic1: 30,
  ContinuousMagic2: 31,

  // When something starts: with the cast, when the projectile arrives, at a time, with the body's frames, or when the
  // controller says.
  JUST: 0,
  ARROW_END: 1,
  TIME: 2,
  TIME_FRAME: 3,
  SPECIAL: 4,

  // Where an effect is added.
  ADDTO_ME: 0,
  ADDTO_TARGET: 1,
  ADDTO_SRC_GROUND: 2,
  ADDTO_DEST_GROUND: 3,
  ADDTO_ME_GROUND: 4,
  ADDTO_TARGET_GROUND: 5,
  ADDTO_SRC_ONCE: 6,
  ADDTO_DEST_ONCE: 7,

  // Layers. On the ground `TOP` is among the actors and `MIDDLE` above them.
  BOTTOM: 0,
  TOP: 1,
  MIDDLE: 2,

  // Heights on an actor. The last one is for projectiles, which it scatters round the head.
  POS_ADDTO_BOTTOM: 0,
  POS_ADDTO_MIDDLE: 1,
  POS_ADDTO_TOP: 2,
  POS_ADDTO_TOP_AREA: 3,

  // How an effect is turned.
  DIR_NONE: 0,
  DIR_HASDIR: 1,
  DIR_START_END: 2,
  DIR_AUTO_START_END: 3,
  DIR_AUTO_DIR: 4,
  DIR_RANDOM_ANGLE: 5,
  DIR_RANDOM_DIR: 6,
  Owner_dir_angle: 7,
  FIX_DIR: 8,
  DIR_START_END_ROTION: 9,
  DIR_AUTO_END_START: 10,
  /** As the actor faces, and before or behind it as it turns. */
  DIR_WORN: 11,

  // How a target dies.
  NONE: 0,
  BOUNCE: 1,
  FLY_BOUNCE: 2,
  DEATH_BLOW: 3,
  /** From this kind on, hits start no death. */
  NO_DEATH: 5,

  // Who plays an action.
  EXECUTE_SELF: 0,
  EXECUTE_TARGET: 1,

  // How the ids of an action are used.
  EXE_IN_TURN: 0,
  EXE_RANDOM: 1,
  EXE_JOINED: 2,
  EXE_JOINED_LOOP: 5,
  EXE_EACH_ANSWER: 6,
  EXE_BY_HIT: 7,

  // How a caster teleports.
  TELEPORT_LINEAR: 0,
  TELEPORT_JUMP: 1,
  TELEPORT_FLASH: 2,
  TELEPORT_FLASH_LINEAR: 3,
  TELEPORT_RANDOM: 4,
} as const;
