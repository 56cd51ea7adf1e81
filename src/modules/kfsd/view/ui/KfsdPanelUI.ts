import { button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { boxTrack } from '#ui/rewards/parts';
import { countdown } from '#ui/text/parts';
import { KfsdItem1UI } from './KfsdItem1UI';
import { KfsdItem2UI } from './KfsdItem2UI';
import { KfsdItem3UI } from './KfsdItem3UI';

const rows = { x: 70, y: 492, width: 590, height: 534, spaceY: 8, vScrollBarSkin: '' };

export class KfsdPanelUI extends layoutOf(Dialog)(
  { width: 714, height: 1138 },
  image('', { skin: 'res/bg/shopBg.png', width: 714, height: 1056 }),
  image('', { skin: 'kfsd/img_title.png', x: 366, y: 56, anchorX: 0.5, anchorY: 0.5 }),
  image('', { skin: 'res/bg/img_kfsdBanner.png', x: 70, y: 114, width: 590, height: 190 }),
  countdown('txt_time', { text: '活动结束', x: 76, y: 316, fontSize: 22 }),
  label('txt_point', { text: '盛典积分', right: 60, y: 316, fontSize: 22, color: '#8a5a1e' }),
  boxTrack('track', { x: 66, y: 358 }),
  list('_list1', { ...rows, cell: KfsdItem1UI }),
  list('_list2', { ...rows, cell: KfsdItem2UI }),
  list('_list3', { ...rows, cell: KfsdItem3UI }),
  button('btn_close', { ...look.close, name: 'btn_close', right: 12, top: 14 }),
  tabPlus('_tab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'kfsd/lb1.png,kfsd/lb2.png,kfsd/lb3.png',
    space: 30,
    centerX: 0,
    bottom: 20,
  }),
) {}
