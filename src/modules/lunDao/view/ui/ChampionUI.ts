/*
 * Lays out one champion: the body on a pedestal, with name, level, stage and server on a shaded
 * plate below. It starts hidden, so the code that fills it must also make it visible.
 */
import { box, image, label, layout, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { stagePlate } from '#ui/players/stagePlate';

/**
 * Spread before a label's own settings, so those win: the name replaces this colour with its gold.
 */
const line = { centerX: 0, width: 300, align: 'center', color: '#fbf9fa' } as const;

export class ChampionUI extends layout(
  { width: 720, height: 560, mouseEnabled: false, visible: false },
  image('', { skin: 'lunDao/img_phaseLit.png', centerX: 0, width: 440, height: 440 }),
  image('', { skin: 'res/bg/img_dz.png', centerX: 0, y: 310, width: 320, height: 104 }),
  part(RoleDisplay)('figure', { x: 360, y: 346, bodyScale: 0.8, _petPosX: -130 }),
  box(
    '',
    { centerX: 0, y: 420, width: 320, height: 132 },
    image('', contestLook.shade),
    label('txt_name', { ...line, y: 12, fontSize: 27, color: '#f7e6b5' }),
    label('txt_lv', { x: 60, y: 56, color: '#fbf9fa' }),
    stagePlate({ x: 150, y: 52 }),
    label('txt_server', { ...line, y: 94, fontSize: 21 }),
  ),
) {}
