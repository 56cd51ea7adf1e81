/*
 * Declares the page of item cells: rows for quality, stars and names, three costs and a scrolling
 * list. The sections 大小 and 状态 hold only captions, because `ItemGallery` adds their cells itself
 * at y 538 and y 676. Moving those captions means moving the cells there too.
 */
import { image, label, layout, part, preload } from '#engine';
import { PropsCostRender } from '#ui/items/PropsCostRender';
import { itemGridHBox, itemList } from '#ui/items/parts';
import { captionsAt } from './sheet';

const caption = captionsAt(58);

/**
 * Spread before each row's own options, so a row can override it: `names` replaces the height of
 * 98 with 124 and the space of 6 with 20.
 */
const row = { x: 58, width: 620, height: 98, space: 6 };

/** Item cells in all their states. */
export class ItemGalleryUI extends layout(
  { width: 720, height: 1280 },
  preload('mainUI/img_redPoint.png'),
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('', { text: '物品格', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 8, y: 32 }),

  caption('品质', 104),
  itemGridHBox('qualities', { ...row, y: 136 }),
  itemGridHBox('stars', { ...row, y: 240 }),
  caption('名称与数量', 346),
  caption('花费', 346, 474),
  itemGridHBox('names', { ...row, y: 378, height: 124, type: 2, space: 20, showName: true }),
  part(PropsCostRender)('cost_left', { x: 474, y: 384, width: 204, showNumBg: true, align: 'left' }),
  part(PropsCostRender)('cost_center', { x: 474, y: 426, showNumBg: true }),
  part(PropsCostRender)('cost_right', { x: 474, y: 468, txtColor: '#2d3f48', align: 'right' }),
  caption('大小', 506),
  caption('状态', 640),
  caption('列表', 930),
  itemList('list', { x: 58, y: 962, width: 620, height: 276, type: 2, repeatX: 7 }),
) {}
