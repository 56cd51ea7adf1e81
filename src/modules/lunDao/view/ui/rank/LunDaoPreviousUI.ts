import { box, button, data, image, layout, panel, part, tabBar } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import type { LunDaoPrevious_C } from '#proto';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { namedPlate } from '#ui/controls/plates';
import { Champion } from '../../Champion';
import { ChatBar } from '../../ChatBar';

const arrow = { skin: 'lunDao/btn_next.png', width: 52, height: 52, anchorX: 0.5, y: 106, visible: false } as const;
const pet = { y: 560, mouseEnabled: false } as const;
const treasure = { width: 96, height: 96 } as const;

export class LunDaoPreviousUI extends layout(
  contestLook.screen,
  data<LunDaoPrevious_C>(),
  image('', { skin: 'res/bg/img_lunDaoPreviousBg.jpg', ...contestLook.backdrop }),
  box(
    'boxTop',
    { width: 720, height: 170, mouseThrough: true },
    button('btnBack', { ...contestLook.back, skin: 'lunDao/btn_back.png' }),
    image('', { skin: 'lunDao/img_title6.png', centerX: 0, y: 24 }),
    namedPlate('lblJie', { centerX: 0, y: 110, width: 220 }),
    button('btnLeft', { ...arrow, x: 200, scaleX: -1 }),
    button('btnRight', { ...arrow, x: 520 }),
  ),
  box(
    'boxChampion',
    { width: 720, height: 900, centerY: 30, visible: false },
    part(Champion)('champion', { y: 170 }),
    part(RoleDisplay)('pet1', { ...pet, x: 130, bodyScale: 0.5 }),
    part(RoleDisplay)('pet2', { ...pet, x: 590, bodyScale: 0.5, scaleX: -1 }),
    image('faBao1', { ...treasure, centerX: 0, y: 40 }),
    image('faBao2', { ...treasure, centerX: -170, y: 110 }),
    image('faBao3', { ...treasure, centerX: 170, y: 110 }),
    panel(
      'tabPanel',
      { y: 790, width: 720, height: 80, hScrollBarSkin: '', mouseThrough: true },
      tabBar('tabChampions', {
        skin: 'common/tab_plus1.png',
        stateNum: 2,
        labelSize: 26,
        labelColors: '#fefeff',
        space: 8,
      }),
    ),
  ),
  part(ChatBar)('chatBar'),
) {}
