import { box, button, data, image, label, layout } from '#engine';
import type { DTLogVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { rowButton } from './landParts';

export class DongTianRecordItemUI extends layout(
  { width: 596, height: 112 },
  data<DTLogVO>(),
  image('', look.row),
  portrait('head', { x: 14, centerY: 0 }),
  label('txt_name', { x: 114, y: 20, fontSize: 24 }),
  box(
    'meBox',
    { x: 114, y: 16 },
    image('', { skin: 'dongTian/img_me.png', width: 36, height: 36 }),
    label('', { text: '福地', x: 42, y: 4, fontSize: 24 }),
  ),
  label('txt_time', { x: 380, y: 22, fontSize: 21, color: '#7d8a8f' }),
  label('txt_desc', { x: 114, y: 64 }),
  button('btn_go', { ...look.mainButton, ...rowButton, label: '前 往', right: 14, centerY: 0 }),
) {}
