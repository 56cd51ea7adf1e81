/*
 * Lays out a chat line with a stretchable ground and a name over it; the card with its label
 * starts hidden until code shows it.
 */
import { image, label, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

export class ChatItemUI extends layout(
  { width: 574, height: 140 },
  image('img_bg', { x: 99, y: 43, sizeGrid: '31,67,39,65' }),
  image(
    'img_card',
    { y: 55, visible: false },
    label('txt_buy', { text: '买它买它', fontSize: 20, color: '#e74444', underline: true, right: 10, bottom: 12 }),
  ),
  mhtml('html_name', { x: 130, y: 26, width: 370, fontSize: 24, color: '#ed8907' }),
) {}
