import { data, label, layout } from '#engine';
import type { FavourRow } from '../../DaoLvConfig';

const line = { fontSize: 21, centerY: 0 } as const;

export class DaoLvAddAttrSubItemUI extends layout(
  { width: 482, height: 26 },
  data<FavourRow>(),
  label('txt_lv', { ...line, x: 40 }),
  label('txt_name', { ...line, centerX: 0 }),
  label('txt_val', { ...line, right: 40, color: '#2c925b' }),
) {}
