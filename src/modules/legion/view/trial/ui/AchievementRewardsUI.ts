import { layout, list } from '#engine';
import { rows } from '../../ui/guildParts';
import { AchievementItemUI } from './AchievementItemUI';

export class AchievementRewardsUI extends layout(
  { width: 614, height: 764 },
  list('list', { ...rows, cell: AchievementItemUI, y: 20, height: 724 }),
) {}
