import { layout, list } from '#engine';
import { LegionFightSuccessItemUI } from './LegionFightSuccessItemUI';
import { rows } from './warParts';

export class LegionFightSuccessPanelUI extends layout(
  { width: 614, height: 764 },
  list('_list', { ...rows, cell: LegionFightSuccessItemUI, y: 20, height: 724 }),
) {}
