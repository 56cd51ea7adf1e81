import { data, layout, panel, vbox } from '#engine';
import type { DongtianExplore_C } from '#proto';
import { emblemButton } from '#ui/controls/plates';
import { countdown } from '#ui/text/parts';

export class DongTianTanXunPanelUI extends layout(
  { width: 614, height: 900 },
  data<DongtianExplore_C>(),
  panel('infoPanel', { x: 9, y: 4, width: 596, height: 790, vScrollBarSkin: '' }, vbox('sections', {})),
  countdown('txt_time', { right: 124, y: 838, width: 120, align: 'right', fontSize: 25, color: '#e74444' }),
  emblemButton('btn_refresh', 'dongTian/btn_refresh.png', { right: 26, y: 804 }),
) {}
