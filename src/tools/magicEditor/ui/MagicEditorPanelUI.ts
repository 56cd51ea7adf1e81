/*
 * Lays out the editor along the right edge: tabs, the list of entries, tool buttons, and a
 * scrolling column with the buttons of four sections. `MagicEditor` extends it and reaches the
 * named parts as members; those with an empty name need no handler. An open section is inserted
 * into `column`, which therefore has to hold the section buttons directly.
 */
import { box, button, label, layout, list, panel, tabBar, vbox } from '#engine';
import { PAPER, small, toolTabs, wideButton } from '#tools/ui/toolLook';
import { MagicEntryUI } from './MagicEntryUI';

const LIST = { x: 10, y: 60, width: 370, height: 260 };
/**
 * Places a button in a grid beside the list: column 1, row 1 gives x 494 and y 102, with 6 px
 * between columns.
 */
const tool = (label: string, column: number, row: number) => {
  return { ...wideButton, label, x: 392 + 102 * column, y: LIST.y + 42 * row, width: 96, height: 34 };
};
const head = (label: string) => ({ ...wideButton, label, width: 580, height: 35, labelSize: 16 });

export class MagicEditorPanelUI extends layout(
  { width: 600, top: 0, bottom: 0, right: 0, backColor: PAPER },
  tabBar('tab', {
    ...toolTabs,
    skin: 'common/tab_plus5.png',
    labels: '技能列表,buff特效',
    labelSize: 18,
    selectedIndex: 0,
    x: 10,
    y: 12,
  }),
  box('', { ...LIST, backColor: '#ffffff' }),
  list('list', { ...LIST, cell: MagicEntryUI, vScrollBarSkin: '' }),
  button('btnImport', tool('导入XML', 0, 0)),
  button('btnEffects', tool('导入特效', 1, 0)),
  button('btnExport', tool('导出XML', 0, 1)),
  button('btnRefresh', tool('刷新场景', 1, 1)),
  button('', { ...tool('新建', 0, 2), disabled: true }),
  button('', { ...tool('删除', 1, 2), disabled: true }),
  label('', { ...small, text: '技能设置', bold: true, fontSize: 18, x: 10, y: 332 }),
  panel(
    '',
    { x: 10, width: 580, top: 362, bottom: 10, vScrollBarSkin: '' },
    vbox(
      'column',
      { space: 4 },
      button('btnBase', head('基础参数设置')),
      button('btnAction', head('动作设置')),
      button('btnEffect', head('特效设置')),
      button('btnSound', head('音效设置')),
    ),
  ),
) {}
