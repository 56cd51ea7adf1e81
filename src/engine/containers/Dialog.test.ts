import { expect, test } from 'vitest';
import { Box, Dialog, DialogManager, NodeDrag, stage } from '#engine';
import { click, drag, nodeAt, open, passTime, point } from '../headless/headless';

const named = (name: string, x = 0) => Object.assign(new Box().size(50, 20), { name, x });

function dialogWith(...parts: Box[]) {
  const dialog = new Dialog();
  dialog.size(200, 100);
  for (const part of parts) dialog.addChild(part);
  return dialog;
}

test('a dialog stands in the middle until it is placed or dragged, and closes by its buttons', () => {
  const strip = named('drag');
  const cancel = named('cancel', 60);
  const dialog = open(dialogWith(strip, cancel, named('other', 120)));
  expect([dialog.x, dialog.y]).toEqual([260, 590]);
  drag(strip, -100, 30);
  expect([dialog.x, dialog.y, dialog.mouseEnabled]).toEqual([160, 620, true]);
  click(dialog.childNamed('other')!);
  expect(dialog.onStage).toBe(true);
  click(cancel);
  expect(dialog.onStage).toBe(false);
  open(dialog);
  expect([dialog.x, dialog.y]).toEqual([260, 590]);
  dialog.y = 7;
  const names: string[] = [];
  dialog.closeHandler = name => names.push(name);
  click(cancel);
  expect([dialog.x, dialog.y, dialog.onStage, names]).toEqual([260, 7, true, ['cancel']]);
});

test('the backdrop lies below the topmost modal dialog, also when it cannot be seen', () => {
  const below = open(new Box().size(720, 1280));
  const manager = open(new DialogManager());
  manager.opacity = 0;
  const plain = manager.open(dialogWith());
  expect(nodeAt(1, 1)).toBe(below);
  const modal = dialogWith();
  modal.isModal = true;
  manager.open(modal);
  expect([nodeAt(1, 1) === below, manager.dialogs]).toEqual([false, [plain, modal]]);
  manager.close(modal);
  expect(nodeAt(1, 1)).toBe(below);
  manager.open(modal);
  manager.closeAll();
  expect(manager.numChildren).toBe(0);
});

test('a dragged node stays in its area and lets go when the page loses the focus', () => {
  const node = open(new Box().size(40, 40));
  node.centerX = node.centerY = 0;
  passTime();
  point('pointerdown', 360, 640);
  new NodeDrag(node, { x: 0, y: 0, width: 720, height: 1280 });
  point('pointermove', 370, 650);
  expect([node.x, node.y, nodeAt(370, 650)]).toEqual([350, 630, stage]);
  point('pointermove', 715, 5);
  expect([node.x, node.y]).toEqual([680, 0]);
  stage.raise('blur');
  point('pointermove', 300, 300);
  expect([node.x, nodeAt(690, 10)]).toEqual([680, node]);
});
