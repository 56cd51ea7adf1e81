import { Dialog, label, layoutOf, list } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { LegionFightLineUI } from './LegionFightLineUI';
import { gilt, light } from './warParts';

export class LegionFightMorePanelUI extends layoutOf(Dialog)(
  { width: 560, height: 400 },
  ...darkPopup('蓬莱仙岛'),
  label('txt_time', { ...light, centerX: 0, y: 78, width: 500, align: 'center' }),
  label('txt_cymd', { ...gilt, text: '参与名单:', fontSize: 25, centerX: 0, y: 128 }),
  list('_list2', {
    cell: LegionFightLineUI,
    x: 70,
    y: 174,
    width: 450,
    height: 204,
    repeatX: 2,
    spaceX: 70,
    spaceY: 4,
    vScrollBarSkin: '',
  }),
) {}
