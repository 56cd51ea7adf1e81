import type { AttributeEntry } from '#data/roles/AttrUtil';
import { box, button, Dialog, data, hbox, image, label, layout, layoutOf, list } from '#engine';
import type { TiandaoAttrVO } from '#proto';
import { filled, look } from '#ui/controls/look';
import { emblemButton, purse } from '#ui/controls/plates';
import { costLine } from '#ui/items/parts';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import type { Odds } from '#ui/rows/OddsRow';
import { bandHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { backButton, bodyName, helpButton, middle, typeName } from './ringParts';

/** A slot of a sub-type: what it holds, what would replace that, and how near it is to opening. */
export interface Slot {
  readonly current?: TiandaoAttrVO;
  readonly pending?: TiandaoAttrVO;
  readonly done: number;
  readonly opensAt: number;
}

const light = { color: '#fbf9fa', fontSize: 22 } as const;
const plate = { y: 4, width: 230, height: 88 } as const;
const words = { ...light, width: 230, centerY: 0, align: 'center', leading: 2, wordWrap: true } as const;
const head = { y: 22, anchorX: 0.5, font: 'KaiTi', fontSize: 26, color: '#f7e6b5' } as const;

export class TianDaoGanWuItemUI extends layout(
  { width: 615, height: 96 },
  data<Slot>(),
  box('lockBox', { width: 84, height: 96 }, image('lockIcon', { centerX: 0, centerY: 0, width: 46, height: 46 })),
  image('bg1', { ...plate, x: 88 }, mhtml('txt_attr1', words)),
  image('jt', { skin: 'tianDao/img_xy.png', x: 328, centerY: 0, width: 44, height: 44 }),
  image('bg2', { ...plate, x: 382 }, mhtml('txt_attr2', words)),
) {}

export class TianDaoGanWuPanelUI extends layout(
  filled,
  image('', { skin: 'res/ui/tianDao/img_tianDaoBg2.png', centerY: 0, width: 720, height: 1560 }),
  box(
    'boxTop',
    { width: 720, height: 560 },
    box('quanBox', { ...middle, x: 360, y: 310, width: 400, height: 400 }, image('bg2', { width: 400, height: 400 })),
    image('quanBg', { ...middle, x: 360, y: 310, width: 176, height: 176 }),
    image('imgName', { ...middle, x: 360, y: 310, width: 120, height: 120 }),
    image(
      'attrBg',
      { ...look.darkPlate, centerX: 0, y: 506, width: 200, height: 42 },
      label('txt_name', { font: 'KaiTi', fontSize: 28, color: '#fff60f', centerX: 0, centerY: 0 }),
    ),
    button('btn_xiang', { skin: 'common/btn_xiang.png', x: 470, y: 506 }),
    emblemButton('btn_lj', 'tianDao/btn_zdlj.png', { right: 32, y: 464 }),
    image('name1', typeName),
    image('name2', bodyName),
    button('btn_back', backButton),
    button('btn_tanHao', helpButton),
    purse('icon1', 'txt_val1', 'btnAdd1', { right: 224, y: 28 }),
    purse('icon2', 'txt_val2', 'btnAdd2', { right: 20, y: 28 }),
  ),
  box(
    'downBox',
    { left: 30, right: 30, bottom: 30, height: 630 },
    image('', { ...filled, skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12' }),
    label('', { ...head, text: '状态', x: 60 }),
    label('', { ...head, text: '当前属性', x: 221 }),
    label('', { ...head, text: '替换属性', x: 515 }),
    image('', { skin: 'common/img_line.png', left: 20, right: 20, y: 58 }),
    list('infoPanel', { cell: TianDaoGanWuItemUI, x: 18, y: 76, width: 615, height: 400, vScrollBarSkin: '' }),
    hbox(
      '',
      { centerX: 130, bottom: 100, space: 4 },
      costLine('boxNeed1', { width: 130, onDark: true }),
      costLine('boxNeed2', { width: 130, onDark: true }),
    ),
    button('btn_th', { ...look.sideButton, label: '替 换', centerX: -130, bottom: 26 }),
    button('btn_gw', { ...look.mainButton, label: '感 悟', centerX: 130, bottom: 26 }),
  ),
) {}

export class TianDaoGanWuGaiLvItemUI extends layout(
  { width: 229, height: 47 },
  data<Odds>(),
  image('img_bg', { width: 229, height: 47 }),
  image('img_p', { x: 14, centerY: 0, width: 72, height: 32 }),
  label('txt_attr', { ...light, right: 22, centerY: 0 }),
) {}

export class TianDaoGanWuAttrItemUI extends layout(
  { width: 256, height: 45 },
  data<AttributeEntry & { readonly isNew: boolean }>(),
  image('', { ...filled, skin: 'common/img_tipsAlphaBg.png', sizeGrid: '8,10,8,10' }),
  label('txt_name', { ...light, x: 62, centerY: 0 }),
  label('txt_val', { ...light, right: 14, centerY: 0 }),
  image(
    'zs',
    { skin: 'tianDao/img_zs.png', x: 6, centerY: 0, width: 50, height: 28, visible: false },
    label('', { ...light, text: '专属', fontSize: 18, centerX: 0, centerY: 0 }),
  ),
) {}

export class TianDaoGanWuDetailUI extends layoutOf(Dialog)(
  { width: 632, height: 830 },
  ...darkPopup('感悟详情'),
  bandHeading('感悟概率', 76),
  list('_gaiLvList', {
    cell: TianDaoGanWuGaiLvItemUI,
    centerX: 0,
    y: 128,
    height: 170,
    repeatX: 2,
    spaceX: 46,
    spaceY: 12,
  }),
  bandHeading('属性加成上限', 316),
  list('_list', {
    cell: TianDaoGanWuAttrItemUI,
    centerX: 0,
    y: 368,
    repeatX: 2,
    spaceX: 20,
    spaceY: 10,
    vScrollBarSkin: '',
  }),
) {}
