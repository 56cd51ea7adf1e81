/*
 * Checks the display list: where nodes stand, which node a point hits, in what order children are
 * drawn and when events are heard. Trees are built with make and put on the stage with open, then
 * asked through reads that settle the layout, or through surface once passTime() has applied it.
 * Later nodes lie above earlier ones, so the order of opening decides what the pointer finds.
 * Errors thrown by listeners are collected, and takeFaults() hands them over for counting.
 */
import { Matrix, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { DisplayNode, GlowFilter, HitArea, raisePointer, Stage, stage } from '#engine';
import { click, nodeAt, open, passTime, takeFaults } from '../headless/headless';

/**
 * Properties are set before the children join, so pins and sizes already stand when a child is
 * added.
 */
const make = (props: object, ...children: DisplayNode[]) => {
  const node = Object.assign(new DisplayNode(), props);
  for (const child of children) node.addChild(child);
  return node;
};

test('sizes, anchors and edges follow the parent', () => {
  const child = make({ width: 100, height: 40, right: 10, centerY: 5, anchorX: 0.5 });
  const within = make({ left: 10, right: 10 });
  const stretched = make({ left: 5, right: 5, height: 3 }, within);
  const panel = open(make({ width: 300, height: 200 }, child, stretched));
  // The right pin puts the left edge at 300 - 10 - 100 = 190, and the anchor adds 50, so x is 240.
  // centerY gives (200 - 40) / 2 + 5 = 85. Stretching leaves 290, and 270 within that.
  expect([child.x, child.y, stretched.width, within.width]).toEqual([240, 85, 290, 270]);
  panel.width = 400;
  expect([child.x, stretched.width, within.width, child.scaleX]).toEqual([340, 390, 370, 1]);
  passTime();
  // The node's own origin is its left edge, not its anchor: 340 - 50 = 290.
  expect(child.toStage({ x: 0, y: 0 })).toEqual({ x: 290, y: 85 });
  expect(child.fromStage({ x: 290, y: 85 })).toEqual({ x: 0, y: 0 });
  child.right = undefined;
  child.x = 7;
  expect(child.x).toBe(7);

  const content = make({ x: 20, width: 80, height: 10 });
  const loose = open(make({ centerX: 0 }, content, make({ right: 0, width: 10, height: 10 })));
  // Only content makes the width, 20 + 80 = 100, as a child pinned right follows it. On a stage
  // 720 wide the middle puts x at (720 - 100) / 2 = 310.
  expect([loose.width, loose.hasWidth, loose.x, loose.childAt(1)!.x]).toEqual([100, false, 310, 90]);
  content.width = 180;
  passTime();
  expect([loose.x, loose.surface.x]).toEqual([260, 260]);
});

test('a stretched node that was made ahead moves its children when it joins a parent behind another child', () => {
  const foot = make({ height: 50, bottom: 0 });
  const screen = make({ top: 0, bottom: 0 }, foot);
  const layer = open(make({ width: 300, height: 200 }));
  passTime();
  layer.addChild(make({}));
  layer.addChild(screen);
  // The new parent stretches screen to 200, and that must reach foot as well: 200 - 50 = 150.
  expect(foot.y).toBe(150);
});

test('stage events reach descendants at once, bear changes, and ignore re-ordering', () => {
  const log: string[] = [];
  const named = (name: string, ...children: DisplayNode[]) => {
    const node = make({ name }, ...children);
    node.on('enter', node, () => log.push(`+${name}`)).on('leave', node, () => log.push(`-${name}`));
    return node;
  };
  const c = named('c');
  const b = named('b', c);
  const a = named('a', b, named('d'));
  const other = make({});
  stage.addChild(other);
  stage.addChild(a);
  expect(log.splice(0)).toEqual(['+a', '+b', '+c', '+d']);
  // b is a child already, so this only moves it behind d. That is why "-d" comes before "-b"
  // below.
  a.addChild(b);
  stage.addChildAt(a, 0);
  expect(log.splice(0)).toEqual([]);
  b.on('leave', b, () => {
    expect(b.onStage).toBe(false);
    c.removeSelf();
    b.removeSelf();
    other.addChild(c);
  });
  // The listener on b rebuilds the tree while the news is still going round. c must hear one
  // "leave", then "enter" from its new place.
  a.removeSelf();
  expect(log.splice(0)).toEqual(['-a', '-d', '-b', '-c', '+c']);
  // a leaves again while it is being told, so its child d hears neither event.
  a.on('enter', a, () => a.removeSelf());
  stage.addChild(a);
  expect(log.splice(0)).toEqual(['+a', '-a']);
  // c moves itself to the stage while a.addChild(c) is taking it from other. The listener's choice
  // wins, and a must not list c as well.
  c.on('leave', c, () => {
    if (c.parent !== stage) stage.addChild(c);
  });
  a.addChild(c);
  expect([c.parent === stage, c.onStage, a.indexOf(c), other.numChildren]).toEqual([true, true, -1, 0]);
});

test('z-order stands above child order and sorts stably', () => {
  const [a, b, c, d] = [make({ name: 'a' }), make({ name: 'b' }), make({ name: 'c' }), make({ name: 'd' })];
  const box = open(make({ width: 9, height: 9 }, a, b, c, d));
  const drawn = () => box.surface.children.map(surface => (surface as typeof a.surface).node.name).join('');
  a.zOrder = 10;
  b.zOrder = 10;
  // Equal z-orders keep child order, so a stays before b, and indexOf still counts by child order.
  expect([drawn(), box.indexOf(a)]).toEqual(['cdab', 0]);
  box.addChildAt(make({ name: 'e' }), 0);
  expect(drawn()).toBe('ecdab');
  a.removeSelf();
  b.zOrder = 0;
  expect(drawn()).toBe('ebcd');
  box.orderChildren([...box.children].reverse());
  expect(drawn()).toBe('dcbe');
});

test('draw commands follow their fields and matrix, under the children', () => {
  const box = open(make({ x: 100 }));
  const child = box.addChild(make({}));
  const matrix = new Matrix();
  const command = box.graphics.texture(Texture.WHITE, 10, 5, { width: 20, height: 20, matrix });
  // The drawing takes the first place on the surface but does not count as a child.
  expect([box.numChildren, box.indexOf(child), box.surface.children.indexOf(child.surface)]).toEqual([1, 0, 1]);
  const left = () => {
    // Runs the render hook by hand, which carries changed fields and matrix over to the command.
    box.graphics.onRender!(null as never);
    return command.getBounds().x;
  };
  matrix.scale(-1, 1);
  // Mirroring turns 10 to 30 into -30 to -10, and the box at 100 makes the left edge 70. With x at
  // 30 it is 100 - 50 = 50.
  expect(left()).toBe(70);
  command.x = 30;
  expect(left()).toBe(50);
});

test('the pointer finds controls, passes through empty parts and holes, and bubbles', () => {
  const log: string[] = [];
  const below = open(make({ name: 'below', width: 100, height: 100 }));
  const button = make({ name: 'button', width: 20, height: 20 });
  const window = open(make({ name: 'window', width: 100, height: 100 }, button));
  for (const node of [below, button, window, stage]) node.on('click', node, () => log.push(node.name));
  click(button);
  expect(log.splice(0)).toEqual(['button', 'window', 'stage']);
  expect(() => click(below)).toThrow('"window" is hit instead');
  window.mouseThrough = true;
  expect(nodeAt(50, 50)).toBe(below);
  window.mouseThrough = false;
  // The second list cuts a hole from 40 to 60, so 50, 50 falls through to the node below. Children
  // are hit regardless of this area.
  window.hitArea = new HitArea([{ x: 0, y: 0, width: 100, height: 100 }], [{ x: 40, y: 40, width: 20, height: 20 }]);
  expect([nodeAt(50, 50), nodeAt(70, 50), nodeAt(5, 5)]).toEqual([below, window, button]);
  window.hitArea = null;
  button.disabled = true;
  expect(() => click(button)).toThrow('cannot be reached');
  window.on('click', window, (event: { stop(): void }) => event.stop());
  // Raised directly, the event skips the hit test that the disabled button fails. stop() keeps it
  // from the stage, though both listeners of window are run.
  raisePointer('click', button);
  expect(log.splice(0)).toEqual(['button', 'window']);
});

test('a clipped node is hit only inside its clip, which may shift the content', () => {
  const content = make({ name: 'content', width: 200, height: 200 });
  const panel = open(make({ x: 100, name: 'panel', width: 50, height: 50 }, content));
  panel.clip = { x: 0, y: 100, width: 50, height: 50 };
  panel.clipShifts = true;
  passTime();
  // The shift adds 100 to y: 10 becomes 110, inside the clip of 100 to 150, and 60 becomes 160,
  // outside it.
  expect([nodeAt(110, 10)?.name, nodeAt(110, 60)?.name]).toEqual(['content', 'stage']);
  expect(content.toStage({ x: 0, y: 100 })).toEqual({ x: 100, y: 0 });
});

test('a listener that throws does not stop the others, one that is removed meanwhile is not run', () => {
  const log: string[] = [];
  const node = new Stage(10, 10);
  node.on('ping', node, () => {
    throw new Error('broken');
  });
  // Bound arguments come before raised ones, which gives "boundraised".
  node.on('ping', log, (first: string, second: string) => log.push(first + second), ['bound']);
  const late = () => log.push('late');
  // The first of these removes late before its turn in the same raise.
  node.on('ping', node, () => node.off('ping', log, late)).on('ping', log, late);
  node.raise('ping', 'raised');
  expect([log, takeFaults().length]).toEqual([['boundraised'], 1]);
});

test('a masked node is there only where its mask is, and whole again without it', () => {
  const glow = new GlowFilter('#ffff00', { blur: 2 });
  const cover = open(make({ width: 100, height: 100, cached: true, filters: [glow] }));
  const hole = make({ x: 60, width: 40, height: 100 });
  const hits = () => [nodeAt(20, 20) === cover, nodeAt(70, 20) === cover, nodeAt(120, 20) === cover];
  // Without a parent the mask counts in the pixels of cover, here from 60 to 100.
  cover.mask = hole;
  expect(hits()).toEqual([false, true, false]);
  // Put elsewhere it masks from there, and the node's children stand as before.
  stage.addChildAt(make({ x: -50 }, hole), 0);
  const child = cover.addChild(make({ width: 5, height: 5 }));
  // The mask now covers 60 - 50 = 10 to 50. The child stays at 0 and does not move with it, so 12,
  // 2 misses it.
  expect([hits(), nodeAt(12, 2) === child]).toEqual([[true, false, false], false]);
  cover.mask = null;
  expect([hits(), nodeAt(2, 2) === child, cover.filters[0]]).toEqual([[true, true, false], true, glow]);
});
