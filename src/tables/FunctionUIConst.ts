import { FunctionUIConst as served } from '#proto';

// Two names that only the server uses, one of them for the number of UI_JUN_ZHUANG_LEVEL.
const { UI_SYSQ, UI_DAILY_TASK_GET, ...shared } = served;

const ids = {
  ...shared,
  UI_CHAT: 7040901,
  UI_JUN_XU_YA_YUN_ENTER: 7060900,
  UI_JUN_XU_YA_YUN: 7060901,
  UI_JUN_ZHUANG_LEVEL: 7022301,
  UI_JUN_ZHUANG_STAR: 7022302,
};

/**
 * The numbers of windows and of the tabs inside them. Without its last two digits a number names the feature whose open
 * rule guards the window (`FunctionConst`), whatever the two are called.
 */
export const FunctionUIConst: Readonly<Record<keyof typeof ids, number>> = ids;
