import { data, image, label, layout } from '#engine';
import type { DoufaChallengeVO } from '#proto';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { portrait } from '#ui/players/parts';

export class DouFaFightItemUI extends layout(
  { width: 574, height: 124 },
  data<DoufaChallengeVO>(),
  image('', look.row),
  portrait('head', { x: 14, y: 20 }),
  image('zdType', { x: 4, y: 8, width: 36, height: 36, mouseEnabled: false }),
  label('txt_name', { x: 110, y: 16 }),
  label('txt_power', { x: 110, y: 49, fontSize: 21, color: '#b5541c' }),
  label('txt_score', { x: 110, y: 81, fontSize: 21, color: '#2c925b' }),
  itemGridHBox('itemBox', { type: 4, space: 6, x: 310, y: 30, width: 136, height: 66 }),
  emblemButton('btn_fight', 'douFa/btn_fight.png', { right: 20, centerY: 0 }),
) {}
