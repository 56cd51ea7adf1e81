import { label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';
import { LIGHT } from './toolLook';

export class PreviewPropsItemUI extends layout(
  { width: 99, height: 130 },
  itemGrid('item', { centerX: 0, width: 84, height: 84 }),
  label('lblName', {
    centerX: 0,
    y: 99,
    width: 90,
    height: 22,
    fontSize: 16,
    color: LIGHT,
    align: 'center',
    overflow: 'autoScroll',
  }),
) {}
