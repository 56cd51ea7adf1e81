import { type Box, box, button, Dialog, image, label, layoutOf, type Props, panel } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { countdown, mhtml } from '#ui/text/parts';

const plate = { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', width: 160, height: 44 } as const;
const sign = { ...plate, centerX: 0, bottom: 26 } as const;
const emblem = { stateNum: 1, width: 96, height: 96 } as const;
const time = { ...look.outlined, fontSize: 20, centerY: 0, width: 96, align: 'center' } as const;

const words = (text: string) =>
  label('', { text, font: 'KaiTi', fontSize: 28, color: '#ffeebb', centerX: 0, centerY: 0 });
const house = (name: string, { width, height }: Props<Box>) =>
  image('', { skin: `legion/img_${name}.png`, width, height });

const HALL = { x: 460, y: 350, width: 400, height: 400 };
const SMALL = { width: 270, height: 320 };
const TOWER = { x: 862, y: 372, width: 150, height: 260 };

export class LegionUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  panel(
    'panel',
    { width: 720, height: 1560, centerY: 0, hScrollBarSkin: '' },
    image('', { skin: 'res/ui/legion/img_legionBg.jpg', width: 1440, height: 1560 }),
    movieBitmap('effExit', { x: 660, y: 880, alignCenter: true, rateGapTime: 100, mouseEnabled: false }),
    box('boxHall', HALL, house('hall', HALL), image('', sign, words('帮派大厅'))),
    box(
      'btnCangbao',
      TOWER,
      house('cangBao', TOWER),
      image('', { ...sign, width: 130, bottom: 34 }, words('藏宝阁')),
      image(
        'cangBaoBg',
        { ...look.darkPlate, centerX: 0, bottom: 2, width: 110, height: 30 },
        countdown('timeCangbao', { ...time, x: 7 }),
      ),
    ),
    box('boxTask', { ...SMALL, x: 270, y: 660 }, house('task', SMALL), image('imgTask', sign, words('帮派任务'))),
    box(
      'boxFight',
      { ...SMALL, x: 780, y: 660 },
      house('trial', SMALL),
      image('imgFight', sign, words('帮派试炼')),
      image(
        'imgFightingBg',
        { ...look.darkPlate, centerX: 0, bottom: -6, width: 184, height: 30, visible: false },
        label('lblFighting', { text: '进行中', fontSize: 20, color: '#7be3a4', x: 12, centerY: 0 }),
        countdown('timeFight', { ...time, x: 78 }),
      ),
    ),
    box('boxShop', { ...SMALL, x: 385, y: 985 }, house('shop', SMALL), image('imgShop', sign, words('帮派集市'))),
    box('boxHelp', { ...SMALL, x: 675, y: 995 }, house('help', SMALL), image('imgHelp', sign, words('帮派协助'))),
  ),
  movieBitmap('effLight', { scaleX: 2, scaleY: 2, rateGapTime: 80, visible: false, mouseEnabled: false }),
  box(
    'boxTop',
    { top: 0, width: 720, height: 250, mouseThrough: true },
    button('btnBack', { skin: 'common/btn_close2.png', x: 18, y: 30, width: 62, height: 62 }),
    image(
      'imgMyLegion',
      { skin: 'common/img_tipsBg.png', sizeGrid: '14,14,14,14', x: 96, y: 16, width: 380, height: 92 },
      image('imgFlag', { x: 10, centerY: 0, width: 76, height: 76 }),
      label('txtLegionName', { font: 'KaiTi', fontSize: 30, color: '#ffeebb', x: 96, y: 12, width: 270 }),
      label('', { text: '成员', fontSize: 20, color: '#b9c7c9', x: 96, y: 54 }),
      label('txtMemberNum', { fontSize: 20, color: '#fbf9fa', x: 144, y: 54 }),
    ),
    button('btnhelp', { skin: 'common/img_notice.png', stateNum: 1, x: 490, y: 40, width: 42, height: 42 }),
    button('btnRank', { ...emblem, skin: 'legion/btn_rank.png', right: 16, y: 14 }),
    button('btnApply', { ...emblem, skin: 'legion/btn_apply.png', x: 14, y: 130, visible: false }),
  ),
  button('btn_xieLi', { ...emblem, skin: 'legion/btn_xieLi.png', right: 16, bottom: 20 }),
  image(
    'imgChat',
    { ...look.darkPlate, x: 16, bottom: 34, width: 580, height: 52 },
    image('', { skin: 'legion/img_chat.png', x: 10, centerY: 0, width: 36, height: 36 }),
    mhtml('htmlChat', {
      text: '点击与道友聊天',
      fontSize: 20,
      color: '#b9c7c9',
      x: 54,
      y: 14,
      width: 514,
      height: 28,
      overflow: 'hidden',
    }),
  ),
) {}
