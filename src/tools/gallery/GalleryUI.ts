/*
 * Declares one page with the engine's controls in captioned sections, and the row that its list
 * repeats. Each name given to a part becomes a property of the class, through which `Gallery`
 * fills the parts and connects them; the options here only set the starting state. Some of that
 * state is written more than once: the slider's 40, the bar's 0.4 and the text "40%" describe the
 * same value and have to be changed together. The box `hole` is declared empty, and its circle is
 * drawn later.
 */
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
  Movie,
  panel,
  part,
  progressBar,
  radioGroup,
  slider,
  tabBar,
  vbox,
} from '#engine';
import { captionsAt } from './sheet';

/**
 * 50 is also the left edge of the first column of controls. Captions over the second column pass
 * 380 as a third argument, which matches the x of the parts below them.
 */
const caption = captionsAt(50);

/**
 * The record behind one row. `data<Row>()` gives `dataSource` this type, so `GalleryRow` reads
 * both fields without a cast.
 */
export interface Row {
  /**
   * A complete resource path, assigned to the picture's skin as it stands.
   */
  icon: string;
  name: string;
}

/**
 * The look of a row without the code that fills it; `Gallery` puts its subclass `GalleryRow` in
 * place as the list's cell. The height is tied to the list: three rows of 76 with two gaps of 4
 * make exactly its 236. The width of 300 leaves 16 of the list's 316 free beside the rows. The
 * select frame comes last so that it is drawn over the icon and the name, and both it and the
 * background are pinned to all four sides and follow the size of the row.
 */
export class GalleryRowUI extends layout(
  { width: 300, height: 76 },
  data<Row>(),
  image('bg', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', left: 0, right: 0, top: 0, bottom: 0 }),
  image('icon', { x: 8, centerY: 0, width: 60, height: 60 }),
  label('txt_name', { x: 80, centerY: 0, fontSize: 21 }),
  image('selectBox', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', left: 0, right: 0, top: 0, bottom: 0 }),
) {}

/** A place in the field of pictures, three in a row. */
const place = (index: number) => ({ x: (index % 3) * 98, y: Math.floor(index / 3) * 92, width: 80, height: 80 });
/**
 * Shared by the gray, glowing and masked pictures, which therefore differ only in their effect.
 * `place` sets them on a grid: index 4 gives x 98 and y 92. The last two pictures work out their
 * places by hand. The mirrored one is drawn leftwards from x 178, so it covers 98 to 178, the cell
 * of index 7. The turned one is placed by its middle, and 236, 224 is the centre of the cell of
 * index 8, which starts at 196, 184.
 */
const icon = { skin: 'res/icon/big/1.png' };

/** Every control of the engine on one page, in use. */
export class GalleryUI extends layout(
  { width: 720, height: 1280 },
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_title', { text: '引擎控件', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 0, y: 32 }),

  hbox(
    'buttons',
    { x: 50, y: 108, space: 12, align: 'middle' },
    button('btn_count', { skin: 'common/btn_1.png', label: '点 我', labelColors: '#fffbe8,#fffbe8,#ffe9a8' }),
    button('btn_dialog', { skin: 'common/btn_2.png', label: '弹 窗', labelColors: '#fffbe8' }),
    button('btn_disabled', { skin: 'common/btn_1.png', label: '未开放', labelColors: '#fffbe8', disabled: true }),
    checkBox('chk', { skin: 'common/checkbox.png', stateNum: 2, label: '自动', selected: true }),
  ),
  tabBar('tab', {
    x: 50,
    y: 178,
    skin: 'common/tab_plus6.png',
    stateNum: 2,
    labels: '修炼,法宝,坐骑,帮派',
    labelColors: '#cfe0da,#fff4cf',
    space: 6,
    selectedIndex: 0,
  }),

  caption('列表', 236),
  list('_list', {
    x: 50,
    y: 270,
    width: 316,
    height: 236,
    cell: GalleryRowUI,
    spaceY: 4,
    vScrollBarSkin: 'common/vscroll.png',
  }),

  caption('文字', 236, 380),
  vbox(
    'texts',
    { x: 380, y: 270, space: 8, align: 'left' },
    label('txt_stroke', { text: '剑气纵横三万里', fontSize: 26, color: '#fff4cf', stroke: 4, strokeColor: '#3a2a12' }),
    label('txt_wrap', {
      text: '道可道，非常道。名可名，非常名。无名天地之始。',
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

  caption('输入与选择', 520),
  input('inp', {
    x: 50,
    y: 554,
    width: 300,
    height: 44,
    skin: 'common/img_numBg.png',
    sizeGrid: '8,10,8,10',
    prompt: '请输入道号',
    padding: '0,10,0,10',
    maxChars: 12,
  }),
  comboBox('combo', {
    x: 50,
    y: 610,
    width: 166,
    height: 44,
    skin: 'common/combobox.png',
    sizeGrid: '8,44,8,12',
    labels: '全部品质,蓝色以上,紫色以上,橙色以上',
    labelSize: 20,
    labelPadding: '0,36,0,0',
    selectedIndex: 1,
  }),
  radioGroup('radios', {
    x: 228,
    y: 616,
    skin: 'common/checkbox.png',
    stateNum: 2,
    labels: '男,女',
    space: 8,
    selectedIndex: 0,
  }),
  input('inp_long', {
    x: 380,
    y: 554,
    width: 290,
    height: 100,
    skin: 'common/img_numBg.png',
    sizeGrid: '8,8,8,8',
    multiline: true,
    text: '宗门公告：\n每日酉时在后山论剑，迟到者罚抄道德经一遍。',
    fontSize: 20,
    padding: '8,10,8,10',
  }),

  caption('数值', 668),
  slider('slider', { x: 50, y: 704, width: 300, skin: 'common/buyCountSet.png', min: 0, max: 100, value: 40 }),
  progressBar('bar', {
    x: 380,
    y: 710,
    width: 226,
    height: 20,
    skin: 'common/progBig.png',
    sizeGrid: '6,8,6,8',
    value: 0.4,
  }),
  label('txt_value', { x: 620, y: 706, text: '40%' }),

  caption('滚动区', 748),
  panel('scroller', { x: 50, y: 782, width: 316, height: 196, vScrollBarSkin: 'common/vscroll.png' }),

  caption('图片、滤镜与遮罩', 748, 380),
  box(
    'pictures',
    { x: 380, y: 782 },
    image('img_gray', { ...icon, ...place(0), gray: true }),
    image('img_glow', { ...icon, ...place(1) }),
    image('img_masked', { ...icon, ...place(2) }),
    box('', { ...place(3), cached: true, backColor: '#1d3038' }, box('hole', { blendMode: 'destination-out' })),
    box('drawn', place(4)),
    clip('clip_close', { ...place(5), skin: 'common/btn_close.png', rows: 3, interval: 400, playing: true }),
    image('img_missing', place(6)),
    image('img_mirrored', { x: 178, y: 184, skin: 'res/icon/big/7.png', width: 80, height: 80, scaleX: -1 }),
    image('img_turned', { x: 236, y: 224, skin: 'res/icon/big/2.png', rotation: 20, anchorX: 0.5, anchorY: 0.5 }),
  ),

  caption('动画', 992),
  box('body', { x: 120, y: 1216 }),
  part(Movie)('movie', {
    url: 'res/animation/fighting.json',
    autoPlay: true,
    x: 210,
    y: 1070,
    scaleX: 0.7,
    scaleY: 0.7,
    tooltip: "点动画看<span color='#ffd479'>说明</span>",
  }),
) {}
