import { type PartNeeding, part } from '#engine';
import { AttributeList } from './AttributeList';

/** Without a height it is as high as its lines, and belongs into something that scrolls. */
interface Room {
  readonly width: number;
  readonly height: number | undefined;
  readonly columns: number;
}

export const attributeList: PartNeeding<AttributeList, Room> = part(AttributeList);
