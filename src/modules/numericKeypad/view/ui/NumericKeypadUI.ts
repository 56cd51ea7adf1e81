import { button, Dialog, data, image, layoutOf } from '#engine';
import type { KeypadEntry } from '../../KeypadEntry';

const size = { width: 60, height: 58, stateNum: 1 } as const;
const action = { ...size, skin: 'numericKeypad/btn_2.png', labelSize: 22, labelColors: '#ead3ad' } as const;

const placeOf = (digit: number) =>
  digit ? { x: 16 + ((digit - 1) % 3) * 67, y: 18 + 63 * Math.floor((digit - 1) / 3) } : { x: 215, y: 81 };

const digits = Array.from({ length: 10 }, (_, digit) =>
  button('', {
    ...size,
    ...placeOf(digit),
    name: `btnNum${digit}`,
    skin: 'numericKeypad/btn_1.png',
    label: `${digit}`,
    labelSize: 30,
    labelColors: '#ead3ad,#ead3ad,#ead3ad',
  }),
);

export class NumericKeypadUI extends layoutOf(Dialog)(
  { width: 288, height: 224 },
  data<KeypadEntry | undefined>(),
  image('', { skin: 'itemRes/img_tipDown.png', sizeGrid: '40,49,36,49', left: 0, right: 0, top: 0, bottom: 0 }),
  button('btnDelete', { ...action, label: '删除', x: 216, y: 18 }),
  button('btnSure', { ...action, label: '确认', x: 216, y: 146 }),
  ...digits,
) {}
