/*
 * Lays out the controls over the scene: a title, a row of four check boxes and a button. The
 * subclass reads the boxes before each run and listens for clicks on all five.
 */
import { button, checkBox, hbox, label, layout } from '#engine';
import { look } from '#ui/controls/look';

const white = { color: '#ffffff', stroke: 3, strokeColor: '#1f3037' };
/**
 * One look for the four boxes, which differ only in name and text.
 */
const choice = (text: string) => ({
  skin: 'common/checkbox.png',
  stateNum: 2,
  label: text,
  labelColors: '#ffffff',
  labelStroke: 3,
  labelStrokeColor: '#1f3037',
});

export class MagicGalleryUI extends layout(
  { width: 720, height: 1280, mouseThrough: true },
  label('title', { ...white, fontSize: 30, centerX: 0, y: 40 }),
  hbox(
    '',
    { space: 24, centerX: 0, y: 100 },
    checkBox('main', choice('主场景')),
    checkBox('fast', choice('二倍速')),
    checkBox('fromRight', choice('从右侧')),
    checkBox('remote', choice('他人施放')),
  ),
  button('again', { ...look.mainButton, label: '再放一次', centerX: 0, y: 150 }),
) {}
