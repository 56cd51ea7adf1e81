import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import type { DisplayNode } from '#engine';

/** Where a move goes. */
export type Goals = Partial<Record<'x' | 'y' | 'scaleX' | 'scaleY' | 'alpha', number>>;

export const bothScales = (scale: number): Goals => ({ scaleX: scale, scaleY: scale });

export function moveTo(node: DisplayNode, ms: number, goals: Goals, onComplete?: () => void): void {
  TweenMove.to(node, ms, Object.assign(TweenMove.newTweenVO(), goals, { onComplete }));
}

/** Goes from one to the next and begins again, until the node's moves are killed. */
export function loopMoves(node: DisplayNode, ms: number, [next, ...others]: readonly Goals[]): void {
  moveTo(node, ms, next!, () => loopMoves(node, ms, [...others, next!]));
}

/** The same with angles, until the node's other tweens are killed. */
export function loopTurns(node: DisplayNode, ms: number, [next, ...others]: readonly number[]): void {
  const ended = TweenMin.newTweenVO().setComplete(() => loopTurns(node, ms, [...others, next!]));
  TweenMin.to(node, ms, ended, ['rotation', next!]);
}
