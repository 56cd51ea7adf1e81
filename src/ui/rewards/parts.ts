import { part } from '#engine';
import { RewardCell } from './RewardCell';
import { RewardTrack } from './RewardTrack';

export const rewardCell = part(RewardCell);
export const rewardTrack = part(RewardTrack);
