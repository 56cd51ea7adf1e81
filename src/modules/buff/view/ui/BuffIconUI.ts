import { data, image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';
import type { IconBuff } from '../../BuffTipData';

export class BuffIconUI extends layout(
  { width: 24, height: 24 },
  data<IconBuff>(),
  image('icon', { skin: 'mainUI_mobile/buffBg.png', width: 24, height: 24 }),
  fontImage('num', {
    skin: 'mainUI_mobile/font_buffNum.png',
    chars: '/0123456789',
    gap: -6,
    align: 'right',
    width: 20,
    right: 1,
    bottom: 1,
  }),
) {}
