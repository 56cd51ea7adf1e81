/*
 * Lays out the dialog that announces the tournament: a slogan, a time line, a row of items, a
 * countdown and a button to go there, with a tick box against being shown again today. Parts with
 * a name are meant to be reached from code; those with an empty name are decoration.
 */
import { box, button, checkBox, Dialog, image, label, layoutOf } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { countdown, mhtml } from '#ui/text/parts';

const line = { centerX: 0, width: 520, align: 'center' } as const;

/**
 * Positions are absolute: the item box ends at 516 and the countdown starts at 534, so a taller
 * box means moving everything below it.
 */
export class LunDaoEnterPanelUI extends layoutOf(Dialog)(
  { width: 600, height: 720 },
  image('', { skin: 'res/bg/img_lunDaoEnterBg.png', width: 600, height: 720 }),
  image('', { skin: 'res/bg/img_lunDaoCup.png', centerX: 0, y: 170, width: 220, height: 220 }),
  button('btnClose', look.close),
  label('', {
    ...contestLook.gold,
    text: '同境角逐 天道争锋',
    font: 'KaiTi',
    fontSize: 50,
    stroke: 6,
    centerX: 0,
    y: 56,
  }),
  mhtml('txt_time', { ...line, ...contestLook.light, y: 128, fontSize: 25 }),
  box(
    '',
    { x: 30, y: 400, width: 540, height: 116 },
    image('', contestLook.shade),
    itemGridHBox('_list', { type: 2, align: 'center', x: 10, y: 16, width: 520, height: 86 }),
  ),
  countdown('txt_downTime', { ...line, ...contestLook.gold, y: 534 }),
  button('btn_go', { ...look.mainButton, label: '前 往', centerX: 0, y: 578 }),
  checkBox('btn_check', { ...look.checkBox, label: '今日不再提示', labelColors: '#fbf9fa', centerX: 0, y: 658 }),
) {}
