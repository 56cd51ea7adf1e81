/** Where a link in a text leads. */
export const LinkTargetType = {
  NPC: 1,
  BOSS: 2,
  DAILY: 3,
  FUNCTION: 4,
  MAIN_TASK: 5,
  EXIT: 6,
  GET_PROPS: 7,
  NPC_Enter: 8,
  GOTO_Scene: 9,
  CONVENE: 10,
  MAP_ID: 11,
  MAP_LIST_ID: 12,
  AUTO_HANGUP: 13,
  EXIT_BEFORE: 14,
} as const;
