import { Dialog, layoutOf, list, panel } from '#engine';
import { tabPlus } from '#ui/controls/parts';
import { smallWindow } from '#ui/controls/plates';
import { DaoLvTianFuItemUI } from './DaoLvTianFuItemUI';

const CONTENT = { x: 32, y: 80, width: 556, height: 620, vScrollBarSkin: '' } as const;

export class DaoLvAddPanelUI extends layoutOf(Dialog)(
  { width: 620, height: 810, centerX: 0, centerY: 0 },
  ...smallWindow('txt_title', '好感度加成'),
  list('_list', { ...CONTENT, cell: DaoLvTianFuItemUI, selectEnable: false }),
  panel('infoPanel', CONTENT),
  tabPlus('btn_tab', {
    skin: 'common/tab_plus1.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'daoLv/tab3.png,daoLv/tab4.png',
    space: 8,
    centerX: 0,
    y: 716,
  }),
) {}
