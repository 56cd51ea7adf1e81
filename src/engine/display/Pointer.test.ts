import { expect, test } from 'vitest';
import { DisplayNode, type PointerInfo, pointer, stage } from '#engine';
import { open, passTime, point } from '../headless/headless';

test('a press is let go wherever that happens, and is no click after a drag', () => {
  const log: string[] = [];
  const node = open(new DisplayNode().size(50, 50));
  for (const type of ['press', 'release', 'releaseOutside', 'click']) node.on(type, log, () => log.push(type));
  node.on('release', node, (event: PointerInfo) => event.stop());
  stage.on('release', log, () => log.push('stage'));
  pointer.on('release', log, () => log.push('ahead'));

  const press = (x: number, letGo: 'pointerup' | 'pointerupoutside') => {
    point('pointerdown', 10, 10);
    point('pointermove', x, 10);
    point(letGo, x, 10);
    return log.splice(0);
  };
  expect(press(20, 'pointerup')).toEqual(['press', 'ahead', 'release', 'click']);
  expect(press(60, 'pointerup')).toEqual(['press', 'ahead', 'stage', 'releaseOutside']);
  expect(press(900, 'pointerupoutside')).toEqual(['press', 'ahead', 'releaseOutside']);
  pointer.once('move', log, () => {
    pointer.dragging = true;
  });
  expect(press(20, 'pointerup')).toEqual(['press', 'ahead', 'release']);
  expect(press(20, 'pointerup')).toContain('click');
});

test('a page that loses the focus lets go of what is pressed', () => {
  const log: string[] = [];
  const node = open(new DisplayNode().size(50, 50));
  for (const type of ['release', 'releaseOutside']) node.on(type, log, () => log.push(type));
  point('pointerdown', 10, 10);
  stage.raise('blur');
  stage.raise('blur');
  expect(log).toEqual(['releaseOutside']);
});

test('only the first button of a mouse presses and clicks', () => {
  const log: string[] = [];
  const node = open(new DisplayNode().size(50, 50));
  for (const type of ['press', 'release', 'click', 'rightClick']) node.on(type, log, () => log.push(type));
  point('pointerdown', 10, 10, { button: 2 });
  point('pointerup', 10, 10, { button: 2 });
  expect(log).toEqual(['rightClick']);
});

test('the second click of two hits neither what the first one has uncovered nor what it has brought', () => {
  const layer = open(new DisplayNode());
  const log: string[] = [];
  const [page, dialog] = ['page', 'dialog'].map(name => {
    const window = new DisplayNode().size(50, 50);
    return window.on('click', log, () => log.push(name));
  }) as [DisplayNode, DisplayNode];
  layer.addChild(page.on('click', layer, () => layer.addChild(dialog)));
  dialog.on('click', dialog, dialog.removeSelf);
  // It is used again for the next question.
  dialog.once('click', layer, () => layer.addChild(dialog));
  for (const timeStamp of [1000, 1450, 1500, 1950, 2000, 2450, 2500]) {
    passTime();
    const x = timeStamp % 500 ? 45 : 10;
    point('pointerdown', x, 10, { timeStamp });
    point('pointerup', x, 10, { timeStamp });
    log.push('|');
  }
  expect(log.join(' ')).toBe('page | | dialog | | dialog | | page |');
});
