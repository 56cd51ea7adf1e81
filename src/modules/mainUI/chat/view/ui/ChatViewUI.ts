/*
 * Lays out the chat window: a tab bar below, and above it the title, the scrolling panel, the
 * input field and the buttons that `ChatView` wires up by name. There is a single panel for both
 * tabs, so a change of tab has to exchange its content. The bar starts at y 850, 6 pixels above
 * the end of the 856 high box.
 */
import { box, button, Dialog, image, input, label, layoutOf, panel } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';

export class ChatViewUI extends layoutOf(Dialog)(
  { width: 626, height: 919, mouseThrough: true },
  tabPlus('tab', {
    skin: 'common/tab_plus1.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'common/lab1.png,common/lab2.png',
    space: 7,
    x: 45,
    y: 850,
  }),
  box(
    '',
    { x: 15, width: 596, height: 856 },
    image('', look.dialog),
    label('txt_title', { ...look.dialogTitle, text: '世界', fontSize: 25, centerX: 0, y: 22 }),
    box(
      'chatLayer',
      { x: 11, y: 70, width: 574, height: 700 },
      panel('panel', { x: 5, y: 5, width: 564, height: 690, vScrollBarSkin: 'common/vscrollHide.png' }),
    ),
    image('', { ...look.inset, left: 24, right: 197, top: 780, bottom: 22 }),
    input('chatInput', {
      x: 36,
      y: 784,
      width: 351,
      height: 46,
      fontSize: 26,
      prompt: '点击输入聊天内容',
      promptColor: '#556067',
      maxChars: 40,
    }),
    button('btn_send', { ...look.mainButton, label: '发 送', right: 22, y: 779, width: 160, height: 56 }),
    button('btn_close', look.close),
  ),
) {}
