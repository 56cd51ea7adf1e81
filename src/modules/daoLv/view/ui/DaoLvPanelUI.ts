import { box, image, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import { bandHeading } from '#ui/text/headings';
import { DaoLvItemUI } from './DaoLvItemUI';
import { helpIcon, PAGE } from './daoLvParts';

export class DaoLvPanelUI extends layout(
  PAGE,
  box('', { x: 10, y: 30, width: 594, height: 150 }, image('', look.inset)),
  bandHeading('收集总加成', 12),
  image('tanHao', { ...helpIcon, x: 556, y: 10 }),
  attributeList('txt_attr1', { x: 30, y: 60, width: 554, height: 28, columns: 3, align: 'center', isCentred: true }),
  attributeList('_attrList', { x: 30, y: 100, width: 554, height: 74, columns: 4, spaceX: 2 }),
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
