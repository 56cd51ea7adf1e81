/** The events of maps and actors. They are raised like those of `ModuleCommand`. */
export const SceneEvent = {
  /** A map can be stood on. With its id. */
  MapoLoadComplete: 'MapoLoadComplete',
  /** The main scene is about to be cleared for another map. */
  MAIN_SCENE_CLEARING: 'MAIN_SCENE_CLEARING',
  /** The own role has come to where it was sent. */
  Avatar_Goto_End: 'Avatar_Goto_End',
  /** An actor has come within reach of whom it follows. With both. */
  Avatar_Follow_End: 'Avatar_Follow_End',
  Avatar_Drive_End: 'Avatar_Drive_End',
  Role_Height_Change: 'Role_Height_Change',
  REQUEST_DISPOSE_PLAYER: 'REQUEST_DISPOSE_PLAYER',
  /** With 1 when the mount leaves its place on the main screen, with 0 when it is back. */
  RIDE_HORSE_STATE_CHANGE_EVENT: 'RIDE_HORSE_STATE_CHANGE_EVENT',
  /** After the last jump of a chain. */
  JUMP_COMPLETE: 'JUMP_COMPLETE',
  BOSS_KILL_COMPLETE: 'BOSS_KILL_COMPLETE',
  /** A boss goes before it has dropped what it holds. With that and its record. */
  BOSS_Drop_Item: 'BOSS_Drop_Item',
  /** With the skill, the angle and the share of its reach. */
  SkillRockingEnd: 'SkillRockingEnd',

  // Nobody raises these.
  Avatar_Pause_Move: 'Avatar_Pause_Move',
  Avatar_Step_End: 'Avatar_Road_End',
  Pet_Follow_End: 'Pet_Follow_End',
  CLICK_MINE_NPC_INFO: 'CLICK_MINE_NPC_INFO',
  CLICK_ROLE: 'CLICK_ROLE',
  RockingMoveDir: 'RockingMoveDir',
  RockingStopMove: 'RockingStopMove',
  RockingContinue: 'RockingContinue',
  RockingTab: 'RockingTab',
  SkillRocking: 'SkillRocking',
  RIDE_UP_DOWN_EVENT: 'RIDE_UP_DOWN_EVENT',
} as const;
