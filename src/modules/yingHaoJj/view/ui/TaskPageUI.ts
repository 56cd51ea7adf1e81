import { button, data, image, label, layout, layoutOf, list, panel, tabBar } from '#engine';
import type { AssembleDailyTaskVO, AssembleDailyTypeVO, AssembleDailyVO } from '#proto';
import { rewardTrack } from '#ui/rewards/parts';
import { TaskRow } from '#ui/rewards/TaskRow';

export class YingHaoJjRiChangeBtnUI extends layout(
  { width: 124, height: 56 },
  data<{ readonly vo: AssembleDailyVO; readonly isOpen: boolean; readonly isChosen: boolean }>(),
  button('face', {
    skin: 'common/tab_plus1.png',
    stateNum: 2,
    width: 124,
    height: 56,
    labelSize: 24,
    labelColors: '#cfe0da,#fff4cf',
    mouseEnabled: false,
  }),
  image('imgLock', { skin: 'yingHaoJj/img_lock.png', x: 96, width: 26, height: 26 }),
) {}

export class YingHaoJjRiChangeItemUI extends layoutOf(TaskRow)(
  { width: 582, stampSkin: 'yingHaoJj/img_ylq.png' },
  data<{ readonly typeVO: AssembleDailyTypeVO; readonly vo: AssembleDailyTaskVO }>(),
) {}

export class TaskPageUI extends layout(
  { width: 582, height: 900 },
  label('', { text: '活跃度', x: 0, width: 96, y: 74, align: 'center', color: '#8a5a1e' }),
  label('txt_hyd', { x: 0, width: 96, y: 106, align: 'center', fontSize: 34, color: '#2c925b' }),
  rewardTrack('track', { x: 100, y: 44, width: 480 }),
  list('rcBtnList', {
    cell: YingHaoJjRiChangeBtnUI,
    y: 190,
    width: 582,
    height: 56,
    repeatY: 1,
    spaceX: 6,
    hScrollBarSkin: '',
  }),
  panel(
    'rcTabs',
    { y: 258, width: 582, height: 66, hScrollBarSkin: '' },
    tabBar('rcTab', {
      skin: 'common/tab_plus2.png',
      stateNum: 2,
      labelSize: 26,
      labelColors: '#cfe0da,#fff4cf',
      space: 12,
    }),
  ),
  list('rcList', { cell: YingHaoJjRiChangeItemUI, y: 330, width: 582, height: 566, spaceY: 8, vScrollBarSkin: '' }),
) {}
