/*
 * Lays out one row of the group table, stage left and group right.
 */
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import type { GroupLine } from '../../LunDaoConfig';

/**
 * Two such columns leave a gap of 20 in the 560 wide row.
 */
const column = { width: 270, align: 'center', centerY: 0 } as const;

export class LunDaoZuItemUI extends layout(
  { width: 560, height: 48 },
  data<GroupLine>(),
  image('', look.row),
  label('txt_stage', { ...column, left: 0 }),
  label('txt_zu', { ...column, right: 0 }),
) {}
