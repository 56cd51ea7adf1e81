import { button, Dialog, data, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { LegionFlagRenderUI } from './LegionFlagRenderUI';

export class LegionFlagUI extends layoutOf(Dialog)(
  { width: 614, height: 700 },
  data<readonly number[]>(),
  ...lightDialog('帮派旗帜'),
  image('', { skin: 'res/bg/img_dz.png', centerX: 0, y: 206, width: 200, height: 66 }),
  image('imgFlag', { centerX: 0, y: 84, width: 156, height: 156 }),
  label('lblDes', { color: '#e74444', centerX: 0, y: 280 }),
  list('list', {
    cell: LegionFlagRenderUI,
    x: 40,
    y: 322,
    width: 534,
    height: 264,
    repeatX: 4,
    spaceX: 10,
    spaceY: 10,
    vScrollBarSkin: '',
  }),
  button('btnHandler', { ...look.mainButton, label: '更 换', centerX: 0, bottom: 32 }),
) {}
