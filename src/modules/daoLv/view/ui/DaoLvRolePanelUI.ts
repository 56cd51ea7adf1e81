import { box, button, checkBox, hbox, image, label, layout, list, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { filled, look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { emblemButton } from '#ui/controls/plates';
import { DaoLvRoleGrid } from '#ui/items/DaoLvRoleGrid';
import { namePlate } from '#ui/players/parts';
import { attributeList } from '#ui/rows/parts';
import { fontImage, mhtml } from '#ui/text/parts';

const ARROW = { skin: 'common/btn_page.png', y: 320, anchorX: 0.5 } as const;
const FOOT = { y: 724, width: 614, height: 216 } as const;
const ACTION = { ...look.mainButton, centerX: 0, y: 140 } as const;

export class DaoLvRolePanelUI extends layout(
  { width: 614, height: 950 },
  image('', { skin: 'res/bg/img_daoLvBg.png', x: 10, y: 10, width: 594, height: 430 }),
  part(RoleDisplay)('bodySp', { x: 307, y: 390, bodyScale: 0.8, mouseEnabled: false }),
  namePlate('plate', { x: 36, y: 30 }),
  emblemButton('btn_fight', 'daoLv/btn_fight.png', { x: 500, y: 30 }),
  button('btn_left', { ...ARROW, x: 56, scaleX: -1 }),
  button('btn_right', { ...ARROW, x: 558 }),
  box(
    'numBox',
    { x: 20, y: 450, width: 92, height: 92 },
    image('', { ...filled, skin: 'daoLv/img_xin.png' }),
    fontImage('hgdNum', { skin: 'daoLv/font_favour.png', chars: '0123456789', gap: -6, centerX: 0, centerY: -4 }),
  ),
  goalBar('jd', { x: 122, y: 468, width: 416, height: 26 }),
  label('txt_manJi', { ...look.outlined, text: 'Max', fontSize: 20, centerX: 23, y: 471 }),
  button('btn_xiang', { skin: 'common/btn_xiang.png', x: 550, y: 460 }),
  hbox(
    'nextBox',
    { x: 124, y: 508 },
    label('', { text: '下一级好感度：', fontSize: 22 }),
    attributeList('txt_next', { width: 316, height: 48, columns: 2, spaceY: 2 }),
  ),
  box(
    '',
    { x: 10, y: 572, width: 594, height: 140 },
    image('', look.inset),
    image(
      '',
      { skin: 'common/img_hdzbTitleBg.png', centerX: 0, y: -18, width: 340, height: 36 },
      label('txt_need', {
        font: 'KaiTi',
        fontSize: 24,
        color: '#5a3a12',
        width: 310,
        align: 'center',
        centerX: 0,
        centerY: 0,
      }),
    ),
    label('', { text: '主角加成', x: 30, y: 36, color: '#b5541c' }),
    attributeList('txt_attr', { x: 144, y: 36, width: 420, height: 26, columns: 2, fontSize: 23 }),
    label('', { text: '天赋效果', x: 30, y: 76, color: '#b5541c' }),
    mhtml('txt_desc', { x: 144, y: 76, width: 430, height: 56, wordWrap: true, fontSize: 22 }),
  ),
  box(
    'zlBox',
    FOOT,
    list('_list', { cell: DaoLvRoleGrid, centerX: 0, y: 12, maxWidth: 594, repeatY: 1, spaceX: 20 }),
    button('btn_zl', { ...ACTION, label: '赠 礼' }),
    checkBox('btn_check', { ...look.checkBox, label: '十连赠礼', x: 420, y: 154 }),
  ),
  box(
    'unLockBox',
    FOOT,
    label('', { text: '解锁条件', font: 'KaiTi', fontSize: 28, color: '#b5541c', centerX: 0, y: 30 }),
    mhtml('txt_unLockNeed', { y: 80, width: 614, align: 'center', fontSize: 22 }),
    button('btn_unLock', { ...ACTION, label: '解 锁' }),
  ),
  label('txt_max', { text: '好感度等级已满', font: 'KaiTi', fontSize: 34, color: '#b5541c', centerX: 0, y: 810 }),
) {}
