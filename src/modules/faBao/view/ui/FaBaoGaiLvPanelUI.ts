import { box, Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import type { Odds } from '#ui/rows/OddsRow';
import { fontImage } from '#ui/text/parts';
import { oddsDigits } from './faBaoDigits';

const screen = { width: 720, height: 1280 } as const;
const plate = { width: 150, height: 40, centerY: 0 } as const;
const value = { ...oddsDigits, width: 150, align: 'center', centerY: 0 } as const;

export class FabaoGaiLvItemUI extends layout(
  { width: 432, height: 44 },
  data<Odds>(),
  label('txt_name', { x: 10, centerY: 0, color: '#fbf9fa' }),
  image('bg1', { ...plate, x: 104 }),
  fontImage('txt_val1', { ...value, x: 104 }),
  image('bg2', { ...plate, x: 278 }),
  image('', { skin: 'faBao/img_sp.png', x: 270, centerY: 0, width: 30, height: 30 }),
  fontImage('txt_val2', { ...value, x: 278 }),
) {}

export class FaBaoGaiLvPanelUI extends layoutOf(Dialog)(
  screen,
  label('txt_close', { ...screen, name: 'close' }),
  box(
    'box',
    { centerX: 0, centerY: 0, width: 480, height: 300 },
    ...darkPopup('概率'),
    list('_list', { cell: FabaoGaiLvItemUI, x: 24, y: 72, spaceY: 6 }),
  ),
) {}
