/*
 * Lays out the alert window: ground, title, scrolling rich text, tick box, side text and buttons.
 * The picture title and the text title share one place at the top, and both let the mouse through
 * to the drag strip beneath them. `yesButton` starts hidden because it stands in the middle,
 * between `okButton` and `noButton`.
 */
import { box, button, checkBox, Dialog, image, label, layoutOf, preload } from '#engine';
import { look } from '#ui/controls/look';
import { buttonPlus } from '#ui/controls/parts';
import { mhtml } from '#ui/text/parts';

/**
 * Spread after the look of each button, so these values win over the look's own.
 */
const below = { labelStateNum: 1, bottom: 31 };

/**
 * The inner ground spans y 70 to 310. The text ends at 86 + 139 = 225, the tick box follows at 239
 * and the side text ends at 300, so a taller text needs the rest moved.
 */
export class AlertUI extends layoutOf(Dialog)(
  { width: 651, height: 418 },
  preload('common/img_alertTitle.png'),
  box(
    'box',
    { left: 0, right: 0, top: 0, bottom: 0 },
    image('imgBg', look.dialog),
    image('', { skin: 'common/img_laShenDi.png', sizeGrid: '20,20,20,20', x: 31, y: 70, width: 589, height: 240 }),
  ),
  label('lblDrag', { name: 'drag', left: 0, right: 0, height: 52 }),
  image('titleBmp', { name: 'imgTitle', skin: 'common/img_tips.png', centerX: 0, y: 11, mouseEnabled: false }),
  label('txtTitle', {
    font: 'KaiTi',
    fontSize: 36,
    color: '#f7e6b5',
    stroke: 4,
    strokeColor: '#5c3a12',
    centerX: 0,
    y: 10,
    mouseEnabled: false,
  }),
  mhtml('txtContent', {
    x: 54,
    y: 86,
    width: 544,
    height: 139,
    fontSize: 26,
    leading: 10,
    wordWrap: true,
    valign: 'middle',
    overflow: 'scroll',
  }),
  checkBox('noMoreCheck', {
    skin: 'common/checkbox.png',
    stateNum: 2,
    label: '本次登录不再提示',
    labelSize: 21,
    labelColors: '#2d3f48',
    centerX: 0,
    y: 239,
  }),
  mhtml('leftTxt', { x: 54, y: 277, width: 242, height: 23, fontSize: 23 }),
  buttonPlus('noButton', { ...look.sideButton, ...below, name: 'no', label: '取 消', centerX: 130 }),
  buttonPlus('okButton', { ...look.mainButton, ...below, name: 'ok', label: '确 认', centerX: -130 }),
  buttonPlus('yesButton', {
    ...look.mainButton,
    ...below,
    name: 'yes',
    label: '确 定',
    centerX: 0,
    visible: false,
  }),
  button('btnClose', look.close),
) {}
