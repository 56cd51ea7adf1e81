/*
 * Lays out the form in which a message is written and sent: id and class name on top, the message
 * below them as text or as a table, then the buttons, a count and a gap.
 */
import { box, button, input, label, layout, tabBar } from '#engine';
import { small, smallArea, smallInput, toolTabs, wideButton } from '#tools/ui/toolLook';

/**
 * Stands 4 lower than the y it is given, so that a caption and its input can take the same y: 36
 * puts the text at 40.
 */
const caption = (text: string, x: number, y: number) => label('', { ...small, text, x, y: y + 4 });
/**
 * Shared by txtMessage and boxTable, which lie on one spot. The tab starts at index 1, the text,
 * so boxTable has to start hidden.
 */
const page = { x: 10, y: 124, width: 300, height: 404 };

export class ProtocolDetailUI extends layout(
  { width: 320, height: 650 },
  caption('协议号：', 10, 4),
  input('txtId', { ...smallInput, x: 72, y: 4, width: 238 }),
  caption('协议类：', 10, 36),
  input('txtName', { ...smallInput, x: 72, y: 36, width: 238 }),
  tabBar('tab', { ...toolTabs, skin: 'common/tab_plus5.png', labels: '表格,文本', selectedIndex: 1, x: 10, y: 72 }),
  input('txtMessage', { ...smallArea, ...page }),
  box(
    'boxTable',
    { ...page, backColor: '#e2dccb', visible: false },
    caption('属性名', 10, 2),
    caption('属性值', 150, 2),
  ),
  button('btnAdd', { ...wideButton, label: '添加', x: 10, y: 538 }),
  button('btnInterrupt', { ...wideButton, label: '中断接收', x: 86, y: 538 }),
  button('btnClear', { ...wideButton, label: '清理', x: 162, y: 538 }),
  button('btnCopy', { ...wideButton, label: '拷贝', x: 238, y: 538 }),
  caption('发送次数', 10, 576),
  input('txtCount', { ...smallInput, text: '1', x: 72, y: 576 }),
  caption('间隔(毫秒)', 162, 576),
  input('txtGap', { ...smallInput, text: '0', x: 238, y: 576 }),
  button('btnSend', { ...wideButton, label: '发送/接收', centerX: 0, y: 612, width: 120 }),
) {}
