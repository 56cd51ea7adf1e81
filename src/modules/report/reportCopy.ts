import { type FightResultVO, ShowType } from '../fight/FightResultVO';
import { ReportManager } from './ReportManager';

/** Tells analytics that a mode of the challenge hall was shown, won or lost, and at which floor or count. */
export function reportCopy(
  mode: string,
  what: 'display' | 'success' | 'failure',
  value: unknown,
  unit = 'floor',
): void {
  const property = `${mode}_${what === 'display' ? 'current' : what}_${unit}`;
  ReportManager.event(`jianghu_${mode}_copy_${what}`, { [property]: value });
}

export const outcomeOf = ({ showType }: FightResultVO) => (showType === ShowType.win ? 'success' : 'failure');
