/*
 * Turns the reward cell and both tracks into parts that layouts can name.
 */
import { part } from '#engine';
import { BoxTrack } from './BoxTrack';
import { RewardCell } from './RewardCell';
import { RewardTrack } from './RewardTrack';

export const rewardCell = part(RewardCell);
export const rewardTrack = part(RewardTrack);
export const boxTrack = part(BoxTrack);
