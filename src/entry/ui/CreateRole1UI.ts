/*
 * Lays out the screen for creating a role: portraits to choose from, a name field, a start button
 * and lines for messages.
 */
import { box, button, htmlText, image, input, label, layout } from '#engine';
import { ROLE_PICTURE } from '../atlases';

/**
 * Shared by the three portrait frames, which differ only in `x` and visibility.
 */
const head = { skin: 'createRole1/img_headframe.png', width: 150, height: 150, y: 232 } as const;
/**
 * Centred in its frame, a face leaves a border of (150 - 108) / 2 = 21.
 */
const face = { width: 108, height: 108, centerX: 0, centerY: 0 } as const;

/**
 * Two portraits stand evenly in the box of 575: 112 is free on the left, and 313 + 150 = 463
 * leaves 112 on the right. The third starts at 425 and would cover the second by 38, so showing it
 * means moving the others. `boxRight` spans 598 to 1215 of the height of 1280, which puts the
 * portraits at 830, just under the name field that ends at 784 + 42 = 826.
 */
export class CreateRole1UI extends layout(
  { width: 720, height: 1280, centerX: 0, centerY: 0 },
  image('imgBg', { skin: ROLE_PICTURE, centerX: 0, centerY: 0 }),
  box(
    'boxCreate',
    { left: 0, right: 0, height: 1280, mouseThrough: true },
    box('iconJob', { centerX: 0, y: 746 }),
    box(
      'boxRight',
      { width: 575, height: 617, centerX: 0, bottom: 65, mouseThrough: true },
      image('imgJob1', { ...head, x: 112 }, image('', { ...face, skin: 'createRole1/img_head1.png' })),
      image('imgJob2', { ...head, x: 313 }, image('', { ...face, skin: 'createRole1/img_head2.png' })),
      image('imgJob3', { ...head, x: 425, visible: false }, image('', { ...face, skin: 'createRole1/img_head3.png' })),
      image('imgSelect', { skin: 'createRole1/img_select.png', centerX: 0, centerY: 0 }),
      label('txtPrompt', {
        font: 'SimHei',
        fontSize: 20,
        color: '#ef0000',
        stroke: 2,
        strokeColor: '#fdf3d8',
        centerX: 0,
        y: 396,
      }),
      button('btnStartGame', { skin: 'createRole1/btn_start.png', centerX: 0, y: 432 }),
      htmlText('timeText', { font: 'SimHei', fontSize: 23, color: '#fbf9fa', centerX: 0, y: 540 }),
    ),
    input('txtInput', {
      skin: 'createRole1/enterNameBg.png',
      width: 265,
      height: 42,
      font: 'SimHei',
      color: '#ffffff',
      align: 'center',
      centerX: 0,
      y: 784,
    }),
  ),
  box(
    'boxHtml',
    { width: 429, height: 120, visible: false, mouseEnabled: false },
    htmlText('htmlEnterName', { font: 'SimHei', fontSize: 16, color: '#fbf9fa', leading: 8, width: 429, bottom: 0 }),
  ),
) {}
