import { data, image, layoutOf } from '#engine';
import type { PropsVO } from '#proto';
import { PackRow } from '#ui/rewards/PackRow';
import type { ListedPack } from '../../../offer/packRules';

export type DailyPack = ListedPack & { readonly name: string; readonly reward: readonly PropsVO[] };

export class SuperGiftItemUI extends layoutOf(PackRow)(
  { width: 590 },
  data<DailyPack>(),
  image('imgStrip', { skin: 'superGift/img_itemTitleBg.png', x: 10, y: 9, width: 320, height: 36 }),
  image('imgFree', {
    skin: 'superGift/img_free.png',
    right: 53,
    y: 73,
    width: 76,
    height: 32,
    visible: false,
    mouseEnabled: false,
  }),
) {}
