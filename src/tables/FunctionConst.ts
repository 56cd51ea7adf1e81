import { FunctionConst as served } from '#proto';

const ids = { ...served, FUNCTION_JUN_XU_YA_YUN: 70609, FUNCTION_JUN_ZHUANG: 70223 };

/**
 * The numbers of the game's features: keys of their open rules, icons, tabs and window handlers. Server messages and
 * configuration rows hold further numbers that have no name here.
 */
export const FunctionConst: Readonly<Record<keyof typeof ids, number>> = ids;
