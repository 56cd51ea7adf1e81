import { box, image, layout } from '#engine';
import { sectionTitle } from '#ui/controls/plates';

const tool = (skin: string, text: string, centerX: number) =>
  box(
    '',
    { centerX, y: 24, width: 180, height: 176 },
    image('', { skin, centerX: 0, width: 128, height: 128 }),
    sectionTitle(text, { bottom: 0, width: 180 }),
  );

export class HuntTqPanelUI extends layout(
  { width: 560, height: 220 },
  tool('hunt/img_ye.png', '特制诱饵', -120),
  tool('hunt/img_dao.png', '特制猎刀', 120),
) {}
