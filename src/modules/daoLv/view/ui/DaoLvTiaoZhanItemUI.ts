import { box, button, data, image, label, layout } from '#engine';
import { filled, look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import type { ChallengeEntry } from '../../DaoLvConfig';

/** The middle of what tells the state. */
const STATE = { centerX: 198, centerY: 0 } as const;

export class DaoLvTiaoZhanItemUI extends layout(
  { width: 598, height: 136 },
  data<ChallengeEntry>(),
  image('', { ...look.row, top: 3, bottom: 3 }),
  image(
    '',
    { skin: 'daoLv/img_nameDi.png', x: 10, y: 9, width: 34, height: 118 },
    label('txt_jie', {
      ...look.outlined,
      font: 'KaiTi',
      fontSize: 21,
      leading: 1,
      width: 34,
      height: 108,
      centerY: 0,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
    }),
  ),
  image('', { skin: 'res/head/4.png', x: 50, centerY: 0, width: 100, height: 100 }, image('head', filled)),
  itemGridHBox('_list', { x: 166, centerY: 0, width: 230, height: 100, valign: 'middle', type: 2, space: 10 }),
  image('ytz', { ...STATE, skin: 'common/img_hasFight.png' }),
  box(
    'lock',
    { ...STATE, width: 180, height: 104 },
    image('', { skin: 'common/img_lock.png', centerX: 0 }),
    label('txt_lockTip', { fontSize: 21, centerX: 0, y: 48 }),
    label('txt_lockTip2', { fontSize: 21, centerX: 0, y: 78 }),
  ),
  label('txt_tip2', { ...STATE, text: '前一关胜出后解锁', fontSize: 21 }),
  button('btn_fight', { ...look.mainButton, ...STATE, label: '挑 战' }),
) {}
