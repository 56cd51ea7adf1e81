import { box, button, data, image, label, layout } from '#engine';
import type { LegionFightRoleVO } from '#proto';
import { look } from '#ui/controls/look';
import { stagePlate } from '#ui/players/parts';
import { figure, tipPlate } from './warParts';

export class LegionFightRoleItemUI extends layout(
  { width: 250, height: 390, mouseThrough: true },
  data<LegionFightRoleVO>(),
  image('', { skin: 'res/bg/img_dz.png', x: 35, y: 204, width: 180, height: 58 }),
  box('bodySp', { x: 55, y: 40, width: 140, height: 200 }, figure('figure', { x: 70, y: 184, mouseEnabled: false })),
  stagePlate({ centerX: 0, y: 6 }),
  image('zdType', { x: 184, y: 2, width: 40, height: 40, visible: false }),
  label('txt_name', { ...look.outlined, centerX: 0, y: 264, width: 220, align: 'center' }),
  label('power', { ...look.outlined, fontSize: 21, color: '#ffe08a', centerX: 0, y: 296 }),
  button('btn_fight', {
    ...look.mainButton,
    label: '挑 战',
    labelSize: 28,
    width: 142,
    height: 52,
    centerX: 0,
    y: 330,
  }),
  image(
    'pointBox',
    { ...tipPlate, x: -92, y: 50, width: 156, height: 68, mouseEnabled: false },
    label('txt_point', { fontSize: 22, color: '#7be3a4', centerX: 0, y: 10 }),
    label('txt_jc', { fontSize: 17, color: '#fbf9fa', centerX: 0, y: 39 }),
  ),
) {}
