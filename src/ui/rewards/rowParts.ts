import { image } from '#engine';
import { itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

/** What the rows of tasks and of packs have in common: a title, and items below it. The right end is theirs. */
export const rowTitle = [
  image('', { skin: 'common/img_hw.png', x: 18, y: 15, width: 24, height: 24 }),
  mhtml('txt_title', { left: 48, right: 178, y: 13 }),
] as const;

export const rowItems = itemGridHBox('itemBox', { type: 6, space: 10, left: 20, right: 178, y: 50, height: 76 });
