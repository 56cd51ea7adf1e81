import { layout } from '#engine';
import { itemList } from '#ui/items/parts';

export class BagPanelUI extends layout(
  { width: 614, height: 846 },
  itemList('itemList', {
    name: 'myselfBagGrids',
    type: 1,
    x: 22,
    y: 20,
    width: 570,
    height: 806,
    repeatX: 5,
    repeatY: 7,
    spaceX: 20,
    spaceY: 20,
    isDragEnable: false,
  }),
) {}
