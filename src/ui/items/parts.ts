import { part } from '#engine';
import { ArtPicture } from './ArtPicture';
import { ItemGrid } from './ItemGrid';
import { ItemGridHBox } from './ItemGridHBox';
import { ItemList } from './ItemList';
import { PropsCostRender } from './PropsCostRender';

export const itemGrid = part(ItemGrid);
export const itemGridHBox = part(ItemGridHBox);
export const itemList = part(ItemList);
export const costLine = part(PropsCostRender);
export const artPicture = part(ArtPicture);
