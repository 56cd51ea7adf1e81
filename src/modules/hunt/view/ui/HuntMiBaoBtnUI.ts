import type { MallPageRow } from '#data/bag/MallConfig';
import { button, data, image, layout } from '#engine';
import { look } from '#ui/controls/look';

const face = { labelSize: 26, width: 180, height: 56 };

export class HuntMiBaoBtnUI extends layout(
  { width: 180, height: 56 },
  data<{ pzVO: MallPageRow; isLocked: boolean }>(),
  button('btn', { ...look.sideButton, ...face }),
  button('selectBox', { ...look.mainButton, ...face, visible: false }),
  image('lock', { skin: 'common/img_lock2.png', right: -6, y: -10 }),
) {}
