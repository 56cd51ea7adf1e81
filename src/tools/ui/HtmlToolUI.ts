import { button, Dialog, image, input, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import { LIGHT, toolInput } from './toolLook';

export class HtmlToolUI extends layoutOf(Dialog)(
  { width: 600, height: 500 },
  image('', { skin: 'common/blackBg.png', sizeGrid: '1,1,1,1', left: 0, right: 0, top: 0, bottom: 0 }),
  label('', { name: 'drag', width: 591, height: 56 }),
  input('input', {
    ...toolInput,
    align: 'left',
    padding: '8,10,8,10',
    prompt: '输入html原始文本,按Enter预览',
    multiline: true,
    x: 20,
    y: 60,
    width: 560,
    height: 158,
  }),
  label('', { text: '文本宽：', color: LIGHT, x: 20, y: 236 }),
  input('txtWidth', { ...toolInput, text: '560', x: 116, y: 232 }),
  mhtml('html', { x: 20, y: 282, width: 560, color: LIGHT, wordWrap: true }),
  button('btnClose', { ...look.close, right: 4, top: 2 }),
) {}
