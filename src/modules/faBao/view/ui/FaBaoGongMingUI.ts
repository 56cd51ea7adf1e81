import type { GongMingGroupVO } from '#data/growth/FaBaoConfig';
import { button, Dialog, data, image, layout, layoutOf, list, part } from '#engine';
import { look } from '#ui/controls/look';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { attributeList } from '#ui/rows/parts';
import { TextRows } from '#ui/rows/TextRows';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { FaBaoBaseGridUI } from './FaBaoGridUI';

export class FaBaoGongMingItemUI extends layout(
  { width: 574, height: 204 },
  data<GongMingGroupVO>(),
  image('', look.row),
  mhtml('txt_name', { x: 20, y: 16, width: 260, font: 'KaiTi', fontSize: 25 }),
  attributeList('txt_attr', { x: 388, y: 18, width: 120, height: 54, columns: 1, align: 'right' }),
  button('btn_xiang', { skin: 'common/btn_xiang.png', right: 14, y: 10 }),
  list('_list', { cell: FaBaoBaseGridUI, x: 20, y: 56, width: 372, height: 98, repeatY: 1, spaceX: 10 }),
  mhtml('txt_need', { x: 20, y: 164, width: 534, fontSize: 22 }),
  button('btn_jh', { ...look.mainButton, skin: 'common/btn_157.png', label: '激 活', right: 16, y: 78 }),
) {}

export class FaBaoGongMingUI extends layout(
  { width: 614, height: 880 },
  list('_list', { cell: FaBaoGongMingItemUI, x: 20, y: 16, width: 574, height: 848, spaceY: 8, vScrollBarSkin: '' }),
) {}

export class FaBaoGongMingAttrItemUI extends layout(
  { width: 400 },
  data<string>(),
  mhtml('txt_info', { width: 400, fontSize: 22, leading: 6, color: '#fbf9fa', wordWrap: true }),
) {}

export class FaBaoGongMingAttrPanelUI extends layoutOf(Dialog)(
  { width: 480, height: 440 },
  ...darkPopup(),
  ornateHeading('组合加成', 68),
  part(TextRows<FaBaoGongMingAttrItemUI>)('_list', { x: 40, y: 118, width: 400, height: 304, space: 14 }),
) {}
