import { box, image, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { AttrHtmlItem } from '#ui/rows/AttrHtmlItem';
import { bandHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { DaoLvItemUI } from './DaoLvItemUI';
import { helpIcon, PAGE } from './daoLvParts';

export class DaoLvPanelUI extends layout(
  PAGE,
  box('', { x: 10, y: 30, width: 594, height: 150 }, image('', look.inset)),
  bandHeading('收集总加成', 12),
  image('tanHao', { ...helpIcon, x: 556, y: 10 }),
  mhtml('txt_attr1', { x: 20, y: 64, width: 574, align: 'center' }),
  list('_attrList', { cell: AttrHtmlItem, x: 30, y: 104, repeatX: 4, spaceX: 2, spaceY: 12, selectEnable: false }),
  list('_list', {
    cell: DaoLvItemUI,
    x: 13,
    y: 192,
    width: 588,
    height: 760,
    repeatX: 3,
    spaceX: 12,
    spaceY: 12,
    vScrollBarSkin: '',
    selectEnable: false,
  }),
) {}
