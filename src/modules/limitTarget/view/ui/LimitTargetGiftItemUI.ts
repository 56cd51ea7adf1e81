import { data, layoutOf } from '#engine';
import type { LimitReachGiftVO } from '#proto';
import { PackRow } from '#ui/rewards/PackRow';

export class LimitTargetGiftItemUI extends layoutOf(PackRow)({}, data<LimitReachGiftVO>()) {}
