import {
  box,
  button,
  type ComboEntry,
  checkBox,
  clip,
  comboBox,
  Dialog,
  data,
  image,
  label,
  layout,
  layoutOf,
  list,
} from '#engine';
import { look } from '#ui/controls/look';
import { windowLook } from '#ui/frames/ui/windowLook';
import { mhtml } from '#ui/text/parts';
import type { InterceptRow } from '../../interceptText';

const red = (text: string) => `<font color="#e74444">${text}</font>`;
const frame = {
  skin: 'common/clip_selectBox.png',
  sizeGrid: '8,8,8,8',
  rows: 3,
  left: 0,
  right: 0,
  top: 0,
  bottom: 0,
} as const;
const entry = { x: 14, centerY: 0, color: '#ecfbfe' } as const;
const badge = { width: 72, height: 32, mouseEnabled: false } as const;
/** Where it stands, and where the words beside it begin: their leading blanks are narrower than the badge. */
const BADGE_X = 98;
const WORDS_X = BADGE_X + badge.width - 20;
const centred = { left: 0, right: 0, align: 'center' } as const;

export class TianDaoBomBoxItem1UI extends layout(
  { width: 382, height: 45 },
  data<ComboEntry>(),
  clip('frame', frame),
  label('lbl', { ...entry, x: WORDS_X }),
  image('img_p', { ...badge, x: BADGE_X, centerY: 0 }),
) {}

export class TianDaoBomBoxItem2UI extends layout(
  { width: 257, height: 45 },
  data<ComboEntry>(),
  clip('frame', frame),
  label('lbl', entry),
  image('imgGou', { skin: 'common/img_gou2.png', right: 12, centerY: 0, width: 32, height: 32, visible: false }),
) {}

export class TianDaoLanJieItemUI extends layout(
  { width: 370, height: 50 },
  data<InterceptRow>(),
  checkBox('btn_check', { ...look.checkBox, centerY: 0 }),
  label('txt_sx', { text: '属性', x: 48, centerY: 0 }),
  comboBox('combox', { ...look.comboBox, right: 0, centerY: 0, width: 257, itemHeight: 45 }),
) {}

export class TianDaoLanJieUI extends layoutOf(Dialog)(
  { width: 654, height: 812 },
  image('', { ...windowLook.ground, bottom: 0 }),
  image('', { ...windowLook.title, skin: 'tianDao/img_zdljTitle.png', x: 335 }),
  button('btn_close', { ...windowLook.close, name: 'close' }),
  box(
    '',
    { x: 61, y: 104, width: 548, height: 590 },
    image('', look.inset),
    label('txt_pz', { ...centred, y: 26, font: 'KaiTi', fontSize: 26 }),
    comboBox('combox', {
      ...look.comboBox,
      x: 83,
      y: 68,
      width: 382,
      itemHeight: 45,
      visibleNum: 5,
      labelAlign: 'left',
      labelPadding: `0,40,0,${WORDS_X}`,
    }),
    image('img_p', { ...badge, x: 83 + BADGE_X, y: 72 }),
    image('', { skin: 'common/img_line.png', left: 20, right: 20, y: 134 }),
    mhtml('txt_desc1', { ...centred, y: 160, text: `每种属性只能选择${red('一次')}` }),
    mhtml('txt_desc2', { ...centred, y: 196, text: `感悟时每种属性仅会出现${red('一条')}` }),
    list('infoPanel', {
      cell: TianDaoLanJieItemUI,
      x: 89,
      y: 256,
      width: 370,
      height: 260,
      spaceY: 16,
      vScrollBarSkin: '',
    }),
    mhtml('txt_tip', { ...centred, bottom: 26, text: red('感悟时满足以上条件提示') }),
  ),
  button('btn_save', { ...look.mainButton, label: '保 存', centerX: 8, bottom: 40 }),
) {}
