import type { Ranked } from '#local/people';
import { FunctionConst as F } from '#tables/FunctionConst';
import { RedID } from '#tables/RedID';

/** The type of the challenge hall among the hubs. */
export const HALL = 2;
const BY_LEVEL = 1;

/** When a new role gets the modes. The demon kings come with a main task. */
export const openFunction = (
  [
    [F.FUNCTION_HUNTING, '狩猎', 9],
    [F.FUNCTION_YSRQ, '驱除鞑虏', 12],
    [F.FUNCTION_XIANG_MO_TA, '降魔塔', 14],
    [F.FUNCTION_MINING_SITE, '矿场', 16],
    [F.FUNCTION_COPY_WUXIN, '王陵地宫', 18],
    [F.FUNCTION_HUNTING_PVP, '猎物争夺', 20],
  ] as const
).map(([id, remarks, parameter]) => ({ id, remarks, type: BY_LEVEL, parameter }));

/** A mode that is still closed lights no red points. */
export const needs = {
  [RedID.v80002]: F.FUNCTION_YAO_WANG,
  [RedID.v80003]: F.FUNCTION_YSRQ,
  [RedID.v80004]: F.FUNCTION_XIANG_MO_TA,
  [RedID.v80006]: F.FUNCTION_COPY_WUXIN,
  [RedID.v80009]: F.FUNCTION_HUNTING,
  80010: F.FUNCTION_HUNTING_PVP,
  [RedID.v80011]: F.FUNCTION_MINING_SITE,
};

/** A line of a ranking, as the tower and the invasion send it. */
export function rankingLine({ rank, person }: Ranked) {
  const { userId, nickName, stageVO, head, logo, power, sex } = person;
  return { userId, ranking: rank, userName: nickName, stage: stageVO, head, logo, power: `${power}`, roleSex: sex };
}
