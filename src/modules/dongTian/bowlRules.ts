import type { JuBaoPenVO } from '#proto';
import { RewardState } from '#ui/rewards/RewardState';

const FREE = 1;
export const FULL = 100;

export const isClaimed = ({ state }: JuBaoPenVO) => state === RewardState.CLAIMED;
export const isOwned = ({ isBuy, type }: JuBaoPenVO) => isBuy === 1 || type === FREE;
export const isFilling = (tier: JuBaoPenVO) => isOwned(tier) && tier.schedule < FULL;

export function markBought(tier: JuBaoPenVO): void {
  tier.isBuy = 1;
  tier.state = tier.schedule >= FULL ? RewardState.CLAIMABLE : RewardState.LOCKED;
}

export function markClaimed(tier: JuBaoPenVO): void {
  tier.isBuy = 1;
  tier.state = RewardState.CLAIMED;
}
