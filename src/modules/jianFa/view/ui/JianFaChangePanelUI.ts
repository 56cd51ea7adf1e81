import { box, button, Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import { filled, look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import type { JianFaItemVO } from '../../jianFaRules';
import { invitation, JianFaBaseItemUI } from './JianFaBaseItemUI';

const rule = { ...look.divider, left: 20, right: 20 } as const;

/** The picture and the name of a family. */
export const familyParts = [
  image('nowIcon', { centerX: 0, width: 88, height: 88 }),
  image('', { skin: 'jianFa/img_d2.png', bottom: 0, width: 120, height: 30, mouseEnabled: false }),
  label('txt_name', {
    centerX: 0,
    width: 112,
    align: 'center',
    bottom: 3,
    color: '#fff60f',
    stroke: 3,
    strokeColor: '#8c5c00',
    mouseEnabled: false,
  }),
] as const;

export class JianFaItemUI extends layout(
  { width: 692, height: 105 },
  data<JianFaItemVO>(),
  box('nameBox', { x: 44, width: 120, height: 98 }, ...familyParts),
  box('change', { x: 44, width: 120, height: 76 }, ...invitation('点击更换')),
  list('_list', { cell: JianFaBaseItemUI, x: 200, y: 2, width: 470, height: 98, repeatY: 1, spaceX: 26 }),
  image('line', { ...rule, bottom: -2 }),
) {}

export class JianFaChangePanelUI extends layoutOf(Dialog)(
  { width: 695, height: 770, centerY: -220 },
  image('', { ...filled, skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12' }),
  mhtml('txt_desc', { left: 20, right: 20, y: 48, align: 'center', color: '#2c925b' }),
  image('line', { ...rule, y: 86 }),
  list('_list', { cell: JianFaItemUI, x: 2, y: 100, width: 692, height: 655, spaceY: 5, vScrollBarSkin: '' }),
  button('btn_hide', {
    name: 'close',
    skin: 'common/btn_page.png',
    x: 347,
    y: 6,
    anchorX: 0.5,
    anchorY: 0.5,
    rotation: 90,
  }),
) {}

export class JianFaTipsUI extends layout(
  { width: 492, height: 78, centerX: 10, centerY: 0 },
  data<string>(),
  image('bg', { ...filled, skin: 'jianFa/img_hd.png', sizeGrid: '10,10,10,10' }),
  mhtml('txt_desc', { x: 14, y: 12, width: 480, fontSize: 20, leading: 6, color: '#2c925b', wordWrap: true }),
) {}
