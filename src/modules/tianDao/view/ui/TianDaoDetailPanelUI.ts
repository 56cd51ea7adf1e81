import { box, button, data, image, label, layout, list, panel, vbox } from '#engine';
import type { TiandaoAttrVO } from '#proto';
import { emblemButton } from '#ui/controls/plates';
import { backButton, bodyName, helpButton, middle, ring, typeName } from './ringParts';

const ringAt = (scale: number) => ({ x: 410, y: 290, scaleX: scale, scaleY: scale });
const light = { centerY: 0, fontSize: 22, color: '#fbf9fa' } as const;

export class TianDaoAttrItemUI extends layout(
  { width: 400, height: 35 },
  data<TiandaoAttrVO>(),
  image('bg', { width: 400, height: 35 }),
  label('txt_name', { ...light, x: 24 }),
  label('txt_value', { ...light, right: 24 }),
) {}

export class TianDaoDetailItemUI extends layout(
  { width: 616, height: 150 },
  image('bg', { skin: 'tianDao/img_hd.png', sizeGrid: '12,12,12,12', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_name', { x: 24, y: 12, font: 'KaiTi', fontSize: 26, color: '#e74444' }),
  image('', { skin: 'common/img_line.png', x: 150, y: 22, width: 305 }),
  label('txt_none', { text: '尚未感悟', x: 55, y: 74, color: '#74848e' }),
  list('_list', { cell: TianDaoAttrItemUI, x: 55, y: 46, spaceY: 5, mouseEnabled: false }),
  box(
    'gwBox',
    { right: 22, centerY: 0, width: 116, height: 124 },
    image('img_typeBg', { centerX: 0, y: 4, width: 88, height: 88 }),
    image('img_typeName', { centerX: 0, y: 18, width: 60, height: 60 }),
    image(
      'img_djBg',
      { bottom: 0, width: 116, height: 32 },
      label('txt_dj', { ...light, text: '点击感悟', centerX: 0 }),
    ),
  ),
) {}

export class TianDaoDetailPanelUI extends layout(
  { left: 0, right: 0, top: 0, bottom: 0 },
  box(
    'boxTop',
    { width: 720, height: 540 },
    image('', { ...middle, ...ringAt(1), skin: 'tianDao/img_heart.png', width: 220, height: 220 }),
    ring('quanBox1', 1, ringAt(0.7)),
    ring('quanBox2', 2, ringAt(1)),
    ring('quanBox3', 3, ringAt(1.4)),
    image('name1', typeName),
    image('name2', bodyName),
    button('btn_back', backButton),
    button('btn_tanHao', helpButton),
  ),
  panel('infoPanel', { x: 52, top: 550, bottom: 100, width: 620, vScrollBarSkin: '' }, vbox('cardBox', { space: 20 })),
  emblemButton('btn_sxzl', 'tianDao/btn_sxzl.png', { x: 52, bottom: 8 }),
) {}
