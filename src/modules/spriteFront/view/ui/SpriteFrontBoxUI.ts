import type { AttributeEntry } from '#data/roles/AttrUtil';
import { data, image, label, layout, list } from '#engine';

export const UNREACHED = '#74848e';

export class SpriteFrontAttrItemUI extends layout(
  { width: 343, height: 43 },
  data<AttributeEntry>(),
  image('', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', width: 343, height: 43 }),
  label('lblAttrName', { x: 14, centerY: 0 }),
  label('lblAttrValue', { right: 14, centerY: 0 }),
) {}

export class SpriteFrontBoxUI extends layout(
  { width: 460 },
  list('boxAttr', { cell: SpriteFrontAttrItemUI, right: 0, width: 343, spaceY: 5 }),
  label('boxSuit', { x: 4, width: 456, leading: 10, wordWrap: true, color: UNREACHED }),
) {}
