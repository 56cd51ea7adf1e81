import { FederatedPointerEvent, updateRenderGroupTransforms } from 'pixi.js';
import type { DisplayNode } from '../display/DisplayNode';
import { pointer } from '../display/Pointer';
import { Stage, stage, useStage } from '../display/Stage';
import { onFault } from '../events/faults';
import { hearMistakes, Mistake } from '../events/mistakes';
import { Browser, useBrowser } from '../host/browser';
import { LocalStore, useLocalStore } from '../host/localStore';
import { Sounds, useSounds } from '../sound/Sounds';
import type { TextInput } from '../text/TextInput';
import { clock } from '../time/clock';
import { frames } from '../time/frames';
import { later } from '../time/Later';
import { timers } from '../time/Timers';
import { startLoading } from './loading';

const START = Date.UTC(2026, 0, 1, 4);
const FRAME_MS = 17;
let time = 0;
/** By how much the device's clock was set forward. */
let wallShift = 0;
let faults: unknown[] = [];

/** A fresh stage, clock and host for each test, and nothing loaded. */
export function startHeadless(): void {
  time = wallShift = frames.startedAt = 0;
  clock.now = () => START + time + wallShift;
  clock.steady = () => time;
  faults = [];
  onFault(fault => faults.push(fault));
  hearMistakes(false);
  useLocalStore(new LocalStore());
  reloadPage();
}

/** Nothing runs, loads or is shown any more. The clock goes on, and what was stored is still there. */
export function reloadPage(): void {
  later.reset();
  timers.reset();
  pointer.offAll();
  startLoading();
  useBrowser(new Browser());
  useSounds(new Sounds());
  useStage(new Stage(720, 1280));
  frames.draw = draw;
}

/** The errors that listeners and timers have thrown so far. Taking them keeps the test from failing. */
export function takeFaults(): unknown[] {
  return faults.splice(0);
}

export function failOnFaults(): void {
  const all = takeFaults();
  if (all.length > 1) throw new Error(all.join('\n'), { cause: all[0] });
  if (all.length) throw all[0];
}

/** Somebody sets the device's clock forward, or back. */
export function setWallClock(byMs: number): void {
  wallShift += byMs;
}

/** Steps frames until some ms have passed; without a number, one frame. */
export function passTime(ms = FRAME_MS, frameMs = FRAME_MS): void {
  const end = time + ms;
  while (time < end) {
    time = Math.min(end, time + frameMs);
    frames.step();
  }
}

/** Lets promises settle and runs a frame after each, until a condition holds. A mistake ends the wait. */
export async function until(condition: () => unknown, what = 'the condition'): Promise<void> {
  for (let turn = 0; turn < 2000; turn++) {
    if (condition()) return;
    if (faults.some(fault => fault instanceof Mistake)) failOnFaults();
    await new Promise(resolve => setTimeout(resolve, turn < 100 ? 0 : 5));
    passTime();
  }
  throw new Error(`Waited in vain for ${what}`, { cause: faults[0] });
}

/** Puts a view on the stage and runs a frame. */
export function open<T extends DisplayNode>(view: T | (new () => T)): T {
  const shown = stage.addChild(typeof view === 'function' ? new view() : view);
  passTime();
  return shown;
}

/** What drawing does for the pointer: everything is hit where it stands. */
function draw(): void {
  stage.surface.updateLocalTransform();
  updateRenderGroupTransforms(stage.surface.renderGroup, true);
}

function settle(): void {
  later.flush();
  draw();
}

/** What lies topmost at a point of the stage. */
export function nodeAt(x: number, y: number): DisplayNode | undefined {
  settle();
  return stage.nodeAt({ x, y });
}

const describe = (node: DisplayNode | undefined) => (node ? `${node.constructor.name} "${node.name}"` : 'nothing');

function middleOf(control: DisplayNode): { x: number; y: number } {
  settle();
  const point = control.toStage({ x: control.width / 2, y: control.height / 2 });
  const hit = nodeAt(point.x, point.y);
  if (!hit || !control.contains(hit))
    throw new Error(`${describe(control)} cannot be reached: ${describe(hit)} is hit instead`);
  return point;
}

/** Sends a pointer event at a point of the stage, as the page would. Without a time it belongs to no double click. */
export function point(
  type: 'pointerdown' | 'pointerup' | 'pointerupoutside' | 'pointermove',
  x: number,
  y: number,
  { button = 0, timeStamp = Number.NaN } = {},
): void {
  settle();
  const event = new FederatedPointerEvent(stage.boundary);
  const pointerType = button ? 'mouse' : 'touch';
  Object.assign(event, { type, pointerId: 1, pointerType, button, nativeEvent: { type, timeStamp } });
  event.global.copyFrom(stage.toCanvas({ x, y }));
  event.screen.copyFrom(event.global);
  stage.boundary.mapEvent(event);
}

/** Clicks where the control stands, as a player would: a covered, hidden or disabled one fails and tells why. */
export function click(control: DisplayNode): void {
  const { x, y } = middleOf(control);
  point('pointerdown', x, y);
  point('pointerup', x, y);
  passTime();
}

/** Presses a control, moves the pointer by some pixels and lets go. */
export function drag(control: DisplayNode, byX: number, byY: number): void {
  const { x, y } = middleOf(control);
  point('pointerdown', x, y);
  for (let step = 1; step <= 4; step++) {
    point('pointermove', x + (byX * step) / 4, y + (byY * step) / 4);
    passTime();
  }
  point('pointerup', x + byX, y + byY);
  passTime();
}

/** Types at the end of a field, as a player would; "\n" presses Enter. A field that takes no typing fails. */
export function type(field: TextInput, text: string): void {
  if (!field.focused) click(field);
  if (!field.focused) throw new Error(`${describe(field)} takes no typing`);
  for (const char of text) {
    const key = { key: char === '\n' ? 'Enter' : char };
    field.pressed('keyDown', key);
    if (char !== '\n') field.typed(field.text + char);
    field.pressed('keyUp', key);
  }
  passTime();
}
