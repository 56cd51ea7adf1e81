import { box, button, image, label, layout, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { powerPlate } from '#ui/controls/plates';
import { contestLook } from './contestLook';

const line = { centerX: 0, width: 200, align: 'center' } as const;

export class RivalCardUI extends layout(
  { width: 220, height: 370, mouseThrough: true },
  image('', { skin: 'res/bg/img_dz.png', centerX: 0, y: 160, width: 190, height: 62 }),
  part(RoleDisplay)('figure', { x: 110, y: 180 }),
  box(
    'plate',
    { y: 206, width: 220, height: 104 },
    image('', contestLook.shade),
    label('txt_name', { ...line, color: '#fbf9fa', y: 6 }),
    powerPlate('power', { centerX: 0, y: 33, width: 200, skin: '' }),
    label('txt_point', { ...line, color: '#7dff9b', fontSize: 21, y: 73 }),
  ),
  button('btn_fight', { ...contestLook.smallButton, centerX: 0, y: 316 }),
) {}
