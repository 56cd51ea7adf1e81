import { data, htmlText, image, layout } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { filled } from '#ui/controls/look';

export class AnQiSkillTipsUI extends layout(
  { centerX: 10, centerY: 0 },
  data<string>(),
  image('bg', { skin: 'anQi/img_hd.png', sizeGrid: '12,12,12,12', ...filled }),
  htmlText('txt_desc', {
    x: 16,
    y: 14,
    width: 480,
    wordWrap: true,
    fontSize: 20,
    leading: 4,
    color: ClientConst.GREEN,
  }),
) {}
