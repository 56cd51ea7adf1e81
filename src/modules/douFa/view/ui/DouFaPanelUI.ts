import { button, image, label, layout, list } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { podium } from '#modules/contest/view/ui/podium';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { DouFaRankItemUI } from './DouFaRankItemUI';

export class DouFaPanelUI extends layout(
  { width: 614, height: 1040 },
  image('', { skin: 'douFa/img_stage.png', x: 8, y: 4, width: 598, height: 420 }),
  podium({ y: 46, width: 598 }, 0.55),
  image('btn_help', { ...contestLook.help, x: 20, y: 16 }),
  image('', { ...look.inset, left: 8, right: 8, top: 430, bottom: 150 }),
  image(
    '',
    { ...contestLook.heads, x: 8, y: 430, width: 598 },
    label('', { text: '排名', x: 36, centerY: 0 }),
    label('', { text: '玩家', x: 208, centerY: 0 }),
    label('', { text: '积分', x: 480, centerY: 0 }),
  ),
  list('_list', { cell: DouFaRankItemUI, x: 16, y: 476, width: 582, height: 406, spaceY: 4, vScrollBarSkin: '' }),
  label('txt_myRank', { text: '我的排行：未上榜', x: 30, y: 902 }),
  image('', { skin: 'common/img_honor.png', x: 460, y: 898, width: 32, height: 32 }),
  label('txt_myScore', { text: '0', x: 498, y: 902 }),
  emblemButton('btn_gift', 'douFa/btn_gift.png', { x: 40, bottom: 14 }),
  emblemButton('btn_log', 'douFa/btn_log.png', { right: 40, bottom: 14 }),
  button('btn_fight', { ...look.mainButton, label: '挑 战', centerX: 0, bottom: 26 }),
) {}
