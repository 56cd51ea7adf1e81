import { data, layoutOf } from '#engine';
import type { LimitReachRankingRewardVO } from '#proto';
import { YiShouRqGiftRankItemUI } from '#ui/rows/ui/YiShouRqGiftRankItemUI';

export class LimitTargetRankItemUI extends layoutOf(YiShouRqGiftRankItemUI)({}, data<LimitReachRankingRewardVO>()) {}
