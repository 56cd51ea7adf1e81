import { box, button, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { portrait, stagePlate } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';
import { heroSlot, mountSlot, powerBar, spareSlot, treasureSlot, wornArts, wornPieces } from './bodyParts';

const guildLine = { x: 446, fontSize: 20, color: '#556067' };
const HERO = { x: 10, y: 62 };

export class CheckInfoPanelUI extends layout(
  { width: 614, height: 1010 },
  box(
    'content',
    { width: 614, height: 1010, visible: false },
    portrait('head', { x: 20, y: 10, width: 96, height: 96 }),
    label('txt_name', { x: 128, y: 20, width: 226 }),
    image(
      'bgStage2',
      { x: 126, y: 58, width: 140, height: 38 },
      label('lblStage2', { centerX: 0, width: 124, align: 'center', centerY: 0, fontSize: 21, color: '#fbf9fa' }),
    ),
    image('xianMeng', { x: 362, y: 18, width: 80, height: 80 }),
    label('txt_legionName', { x: 446, y: 18, width: 148 }),
    label('txt_legionLv', { ...guildLine, y: 50 }),
    label('txt_cy', { ...guildLine, y: 76 }),

    image('', { skin: 'res/bg/img_checkInfoBg.jpg', x: 20, y: 116, width: 574, height: 400 }),
    image('', { skin: 'res/bg/img_dz.png', x: 64, y: 326 }),
    box('bodySp', { x: 210, y: 374, scaleX: 1.35, scaleY: 1.35 }),
    stagePlate({ x: 139, y: 414 }),
    powerBar({ x: 64, y: 460 }),
    box(
      '',
      { x: 380, y: 128, width: 202, height: 376 },
      image('', { ...look.inset, alpha: 0.92 }),
      label('', { text: '总属性', x: 18, y: 16, font: 'KaiTi', fontSize: 28 }),
      button('btn_more', { skin: 'checkInfo/btn_more.png', right: 10, y: 9, width: 42, height: 42 }),
      image('', { ...look.divider, x: 8, y: 54, width: 186 }),
      mhtml('txt_attr', { x: 18, y: 68, width: 176, height: 300, leading: 1, overflow: 'scroll' }),
    ),

    wornPieces({ x: 20, y: 526 }),
    box(
      '',
      { x: 400, y: 526, width: 194, height: 284 },
      image('', look.inset),
      label('', { text: '随身', centerX: 0, y: 16, font: 'KaiTi', fontSize: 28 }),
      heroSlot(HERO),
      itemGrid('itemPet', HERO),
      image('ysz', { skin: 'checkInfo/img_ysz.png', x: HERO.x - 4, y: HERO.y - 8, mouseEnabled: false }),
      treasureSlot({ x: 100, y: 62 }),
      mountSlot({ x: 10, y: 168 }),
      spareSlot({ x: 100, y: 168 }),
    ),
    wornArts({ x: 20, y: 818 }),
    label('txt_server', { centerX: 0, y: 976, fontSize: 21, color: '#556067' }),
  ),
) {}
