import { box, data, image, label, layout } from '#engine';
import type { JianFaBaseItemVO } from '../../jianFaRules';

const picture = { x: 5, y: 8, width: 80, height: 80 } as const;

/** Words on a dark strip that ask for a click. */
export const invitation = (text: string) =>
  [
    image('', { skin: 'jianFa/img_d1.png', centerX: 0, centerY: 0, width: 88, height: 26 }),
    label('', { text, centerX: 0, centerY: 0, fontSize: 20, color: '#fff60f' }),
  ] as const;

export class JianFaBaseItemUI extends layout(
  { width: 90, height: 120 },
  data<JianFaBaseItemVO>(),
  image('bg', { ...picture, skin: 'jianFa/img_skillBg.png' }),
  image('icon', picture),
  image('selectBox', { skin: 'jianFa/img_select.png', width: 90, height: 96, visible: false, mouseEnabled: false }),
  box('xxBox', { y: 28, width: 90, height: 40 }, ...invitation('点击学习')),
  image('nameBg', { skin: 'jianFa/img_d1.png', x: 1, y: 95, mouseEnabled: false }),
  label('txt_name', { centerX: 0, y: 95, width: 86, align: 'center', mouseEnabled: false }),
  image('sxz', { skin: 'jianFa/img_sxz.png', visible: false, mouseEnabled: false }),
) {}
