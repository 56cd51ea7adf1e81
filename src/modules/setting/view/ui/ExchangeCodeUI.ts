import { box, button, image, input, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { field } from './field';

export class ExchangeCodeUI extends layout(
  { width: 614, height: 300 },
  box(
    '',
    { x: 20, y: 20, width: 574, height: 160 },
    image('', look.inset),
    label('', { text: '兑换码:', fontSize: 26, x: 36, centerY: 0 }),
    input('txtCode', { ...field, prompt: '点击输入兑换码', x: 140, centerY: 0, width: 398 }),
  ),
  button('btnExchange', { ...look.mainButton, label: '兑 换', centerX: 0, bottom: 30 }),
) {}
