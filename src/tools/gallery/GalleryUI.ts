import {
  box,
  button,
  checkBox,
  clip,
  comboBox,
  data,
  digitText,
  hbox,
  htmlText,
  image,
  input,
  label,
  layout,
  list,
  panel,
  progressBar,
  radioGroup,
  slider,
  tabBar,
  vbox,
} from '#engine';

export interface Row {
  icon: string;
  name: string;
}

export class GalleryRowUI extends layout(
  { width: 300, height: 76 },
  data<Row>(),
  image('bg', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', left: 0, right: 0, top: 0, bottom: 0 }),
  image('icon', { x: 8, centerY: 0, width: 60, height: 60 }),
  label('txt_name', { x: 80, centerY: 0, fontSize: 21 }),
  image('selectBox', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', left: 0, right: 0, top: 0, bottom: 0 }),
) {}

const caption = (text: string, y: number, x = 50) =>
  label('', { text, x, y, font: 'KaiTi', fontSize: 24, color: '#8a5a1e' });

/** Every control of the engine on one page, in use. */
export class GalleryUI extends layout(
  { width: 720, height: 1280 },
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_title', { text: '引擎控件', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 0, y: 32 }),

  caption('按钮', 112),
  hbox(
    'buttons',
    { x: 50, y: 146, space: 14, align: 'middle' },
    button('btn_count', { skin: 'common/btn_1.png', label: '点 我', labelColors: '#fffbe8,#fffbe8,#ffe9a8' }),
    button('btn_second', { skin: 'common/btn_2.png', label: '次要', labelColors: '#fffbe8' }),
    button('btn_disabled', { skin: 'common/btn_1.png', label: '未开放', labelColors: '#fffbe8', disabled: true }),
  ),
  tabBar('tab', {
    x: 50,
    y: 226,
    skin: 'common/tab_plus6.png',
    stateNum: 2,
    labels: '修炼,法宝,坐骑,帮派',
    labelColors: '#cfe0da,#fff4cf',
    space: 6,
    selectedIndex: 0,
  }),
  checkBox('chk', { x: 540, y: 236, skin: 'common/checkbox.png', stateNum: 2, label: '自动', selected: true }),

  caption('列表', 290),
  list('_list', { x: 50, y: 324, width: 300, height: 316, cell: GalleryRowUI, spaceY: 4, vScrollBarSkin: '' }),

  caption('文字', 290, 380),
  vbox(
    'texts',
    { x: 380, y: 324, space: 10, align: 'left' },
    label('txt_stroke', { text: '剑气纵横三万里', fontSize: 26, color: '#fff4cf', stroke: 4, strokeColor: '#3a2a12' }),
    label('txt_wrap', {
      text: '道可道，非常道。名可名，非常名。无名天地之始，有名万物之母。',
      width: 290,
      wordWrap: true,
      fontSize: 20,
      leading: 4,
    }),
    htmlText('html', {
      width: 290,
      wordWrap: true,
      text: "获得<span color='#c0392b'>九转金丹</span><img src='common/img_iconGold.png' width='28' height='28'/>×3，<u><a href='event:go' color='#1f7a5c'>前往查看</a></u>",
    }),
    digitText('digits', { skin: 'common/font_rmb.png', chars: '0123456789.¥', text: '¥648.00' }),
    label('txt_marquee', {
      text: '系统公告：今晚八点仙盟争霸正式开启，请诸位道友准时参加！',
      width: 280,
      overflow: 'scroll',
    }),
  ),

  caption('输入与选择', 654),
  input('inp', {
    x: 50,
    y: 690,
    width: 250,
    height: 44,
    skin: 'common/img_numBg.png',
    sizeGrid: '8,10,8,10',
    prompt: '请输入道号',
    padding: '0,10,0,10',
    valign: 'middle',
    maxChars: 12,
  }),
  comboBox('combo', {
    x: 320,
    y: 690,
    width: 170,
    height: 44,
    skin: 'common/combobox.png',
    sizeGrid: '8,44,8,12',
    labels: '全部品质,蓝色以上,紫色以上,橙色以上',
    selectedIndex: 1,
  }),
  radioGroup('radios', {
    x: 514,
    y: 700,
    skin: 'common/checkbox.png',
    stateNum: 2,
    labels: '男,女',
    space: 16,
    selectedIndex: 0,
  }),

  caption('数值', 750),
  slider('slider', { x: 50, y: 800, width: 260, skin: 'common/buyCountSet.png', min: 0, max: 100, value: 40 }),
  progressBar('bar', {
    x: 340,
    y: 796,
    width: 260,
    height: 20,
    skin: 'common/progBig.png',
    sizeGrid: '6,8,6,8',
    value: 0.4,
  }),
  label('txt_value', { x: 614, y: 792, text: '40%' }),

  caption('滚动区', 840),
  panel('scroller', { x: 50, y: 876, width: 300, height: 190, vScrollBarSkin: '' }, box('scrolled', { width: 300 })),
  caption('滤镜与遮罩', 840, 380),
  box(
    'effects',
    { x: 380, y: 876, width: 290, height: 190 },
    image('img_plain', { skin: 'res/icon/big/1.png', width: 80, height: 80 }),
    image('img_gray', { skin: 'res/icon/big/1.png', x: 100, width: 80, height: 80, gray: true }),
    image('img_turned', {
      skin: 'res/icon/big/2.png',
      x: 240,
      y: 40,
      width: 80,
      height: 80,
      anchorX: 0.5,
      anchorY: 0.5,
      rotation: 20,
    }),
    image('img_missing', { skin: 'res/icon/none/../missing', y: 100, width: 80, height: 80 }),
    clip('clip_close', { skin: 'common/btn_close.png', rows: 3, x: 100, y: 110, interval: 400, playing: true }),
    box('drawn', { x: 180, y: 100, width: 90, height: 90 }),
  ),
  button('btn_dialog', {
    skin: 'common/btn_157.png',
    label: '打开弹窗',
    labelColors: '#fffbe8',
    bottom: 60,
    centerX: 0,
  }),
) {}
