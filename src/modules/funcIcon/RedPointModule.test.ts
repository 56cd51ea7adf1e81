/*
 * Runs the red point module on a small tree, with one button per control id, and reads the outcome
 * back as the ids of the buttons that carry a dot. State changes go in through the red point
 * helpers or a dispatched message, and time must pass before a check, since drawing is deferred.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Button } from '#engine';
import { passTime } from '#engine/headless/headless';
import { startModules } from '#modules/base/headless';
import { RedPointEvent } from '#ui/controls/RedPointEvent';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { RedPointModule } from './RedPointModule';

const TREE = `<root>
  <f id="1" ui="1" isOpen="1">
    <f id="2" ui="2" order="2" oId="702"><f id="20" ui="20"><f id="200" ui="200"/></f><f id="21" ui="21"/></f>
    <f id="3" ui="3" order="1" oId="703" t="-1"/>
  </f>
  <f id="4" ui="4"/><f id="0" id2="four" ui="4"/>
  <f id="5" ui="5"><f id="6" ui="6" sc="1"><f id="7" ui="7"/><f id="8" ui="8"/></f></f>
</root>`;

let controls: Button[];

beforeEach(() => {
  startModules();
  vi.spyOn(ConfigManager, 'getConfig').mockReturnValueOnce(TREE);
  // The tree has to be read before the controls are registered, since an id without nodes is
  // ignored at registration.
  RedPointModule.instance.initRedPointXml();
  controls = Array.from({ length: 9 }, () => new Button());
  for (const [id, control] of controls.entries()) RedPointUtil.regUI(id, control);
});

/** The control ids that carry a dot, once everything is drawn. */
function dots(): number[] {
  // Outlasts the 110 ms that newly registered controls wait for their first drawing.
  passTime(300);
  return [...controls.keys()].filter(id => RedPointUtil.hasRedFromUI(controls[id]!));
}

const send = (...list: object[]) => DispatchManager.dispatchEventN(RedPointEvent.add, { list });

test('red leads up to the root, also from a node without controls, and goes with the last one below', () => {
  RedPointUtil.addRedIcon(20);
  expect([dots(), controls[3]!.visible]).toEqual([[1, 2], false]);
  expect(RedPointModule.instance.checkOpenIdByRed(controls[1]!)).toBe(702);

  RedPointUtil.addRedIcon(3);
  expect([dots(), controls[3]!.visible]).toEqual([[1, 2], true]);
  // Node 2 is still red, but node 3 has order 1 against its 2, so 703 wins over 702.
  expect(RedPointModule.instance.checkOpenIdByRed(controls[1]!)).toBe(703);

  RedPointUtil.removeRedIcon(20);
  expect(dots()).toEqual([1]);
  RedPointUtil.removeRedIcon(3);
  expect([dots(), RedPointUtil.hasRedId(1)]).toEqual([[], false]);
});

test('a shared control is red while any of its nodes is; the earlier entry of a message counts', () => {
  // Entries are applied from last to first: key 4 goes off, then on, and ends red. Key 99 has no
  // node and changes nothing.
  send({ id: 4, status: 1 }, { id: 4, status: 0 }, { id: 0, idTwo: 'four', status: 1 }, { id: 99, status: 1 });
  RedPointUtil.removeRedIcon(4);
  expect(dots()).toEqual([4]);
  send({ id: 0, idTwo: 'four', status: 0 });
  expect(dots()).toEqual([]);
});

test('of two nodes that share a control, the upper one has the last word', () => {
  // Button 2 now serves nodes 2 and 20. Drawing 20, which is not red, takes the dot off; 2, red
  // through 21, is drawn later and puts it back.
  RedPointUtil.regUI(20, controls[2]!);
  send({ id: 200, status: 0 }, { id: 21, status: 1 });
  expect(dots()).toEqual([1, 2]);
});

test('a scoped node follows the selected child, and lets red through to those above', () => {
  RedPointUtil.addRedIcon(7);
  expect(dots()).toEqual([5, 7]);
  controls[7]!.selected = true;
  expect(dots()).toEqual([5, 6, 7]);
  // Deselecting redraws nothing; it is the selection of 8, which is not red, that takes the dot
  // off 6.
  controls[7]!.selected = false;
  controls[8]!.selected = true;
  expect(dots()).toEqual([5, 7]);
});
