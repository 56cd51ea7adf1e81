import { box, button, hbox, image, label, layout, list } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import { bandHeading } from '#ui/text/headings';
import { FaBaoMonsterGridUI } from './FaBaoGridUI';

const emblem = { stateNum: 1, y: 8, width: 76, height: 76 } as const;

export class FaBaoRoleItemUI extends layout(
  { width: 196, height: 250 },
  image('base', { skin: 'faBao/img_state2.png', centerX: 0, y: 30, width: 170, height: 190 }),
  box(
    'box',
    { width: 196, height: 250, visible: false },
    image('', { skin: 'faBao/img_zsBg.png', centerX: 0, y: 156, width: 170, height: 64 }),
    movieBone('body', { x: 98, y: 88, scaleX: 0.8, scaleY: 0.8, mouseEnabled: false }),
    image('', { skin: 'faBao/img_freeBg.png', sizeGrid: '0,16,0,16', centerX: 0, y: 212, width: 96, height: 30 }),
    label('txt_lv', { centerX: 0, centerY: 102, fontSize: 21, color: '#fbf9fa' }),
  ),
  label('txt_tip', { centerX: 0, y: 216, fontSize: 21, color: '#fbf9fa', stroke: 3, strokeColor: '#16252b' }),
) {}

export class FaBaoPanelUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'res/bg/img_publicBg.png', width: 614, height: 974, alpha: 0.4 }),
  image('', { skin: 'res/bg/img_faBaoStage.jpg', width: 614, height: 330 }),
  hbox('figureBox', { centerX: 0, y: 72 }),
  button('tanHao', { skin: 'common/img_notice.png', stateNum: 1, x: 16, y: 16 }),
  button('btn_change', { ...emblem, skin: 'faBao/btn_change.png', right: 94 }),
  button('btn_edit', { ...emblem, skin: 'faBao/btn_bj.png', right: 12 }),
  label('txt_count', { x: 24, y: 342, font: 'KaiTi', fontSize: 25 }),
  box('', { x: 14, y: 378, width: 586, height: 410 }, image('', look.inset)),
  list('_list', {
    cell: FaBaoMonsterGridUI,
    x: 24,
    y: 382,
    width: 566,
    height: 402,
    repeatX: 5,
    spaceX: 4,
    spaceY: 2,
    vScrollBarSkin: '',
  }),
  bandHeading('收集总加成', 798),
  attributeList('_attrList', { x: 30, y: 842, width: 554, height: 52, columns: 4, spaceX: 3, separator: '' }),
  button('btn_gm', { ...look.sideButton, label: '共 鸣', centerX: -130, bottom: 18 }),
  button('btn_call', { ...look.mainButton, label: '寻觅神兵', labelSize: 28, centerX: 130, bottom: 18 }),
) {}
