import { button, image, label, layout, part } from '#engine';
import { MonsterFigure } from '#ui/bodies/MonsterFigure';
import { look } from '#ui/controls/look';
import { emblemButton, namedPlate, sectionTitle } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { countdown } from '#ui/text/parts';

export class YiShouRqPanelUI extends layout(
  { width: 614, height: 860 },
  image('', { skin: 'yiShouRQ/img_scene.png', width: 614, height: 580 }),
  part(MonsterFigure)('body', { x: 307, y: 490, bodyScale: 0.9, scaleX: -1 }),
  image(
    'tipBg',
    { ...look.darkPlate, centerX: 0, y: 14, width: 440, height: 38 },
    countdown('txt_time', { width: 440, centerY: 0, align: 'center', fontSize: 22, color: '#fbf9fa' }),
  ),
  button('btn_tanHao', { skin: 'common/img_notice.png', stateNum: 1, x: 14, y: 12 }),
  emblemButton('btn_rank', 'yiShouRQ/btn_rank.png', { right: 12, y: 70 }),
  emblemButton('btn_gift', 'yiShouRQ/btn_gift.png', { right: 12, y: 162 }),
  namedPlate('txt_name', { centerX: 0, y: 522, width: 240 }),
  sectionTitle('概率掉落', { centerX: 0, y: 594 }),
  itemGridHBox('giftList', { type: 2, x: 20, y: 640, width: 574, height: 86, align: 'center' }),
  label('txt_count', { centerX: 0, y: 742 }),
  button('btn_fight', { ...look.mainButton, label: '挑 战', centerX: 0, bottom: 20 }),
) {}
