import { type PartNeeding, part } from '#engine';
import { ArtPicture } from './ArtPicture';
import { ItemGrid } from './ItemGrid';
import { ItemGridHBox } from './ItemGridHBox';
import { ItemList } from './ItemList';
import { PropsCostRender } from './PropsCostRender';

/** What makes a row scroll that is longer than its place. */
type Width = { readonly width: number } | { readonly left: number; readonly right: number };

export const itemGrid = part(ItemGrid);
export const itemGridHBox: PartNeeding<ItemGridHBox, Width> = part(ItemGridHBox);
export const itemList = part(ItemList);
export const costLine = part(PropsCostRender);
export const artPicture = part(ArtPicture);
