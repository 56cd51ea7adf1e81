import { type EventBoundary, type FederatedEvent, type FederatedPointerEvent, FederatedWheelEvent } from 'pixi.js';
import { Dispatcher } from '../events/Dispatcher';
import { frames } from '../time/frames';
import type { DisplayNode } from './DisplayNode';
import { Surface } from './Surface';

/** What pointer listeners get. */
export interface PointerInfo {
  readonly type: PointerType;
  /** The topmost node that was hit. */
  readonly target: DisplayNode;
  /** The node whose listener runs. */
  readonly current: DisplayNode;
  readonly stageX: number;
  readonly stageY: number;
  readonly touchId: number;
  /** How far the wheel turned; 0 for other events. */
  readonly delta: number;
  /** Keeps the event from the nodes above. */
  stop(): void;
}

const RAISED = {
  pointerdown: 'press',
  pointerup: 'release',
  pointermove: 'move',
  pointerover: 'over',
  pointerout: 'out',
  pointertap: 'click',
  rightclick: 'rightClick',
  wheel: 'wheel',
} as const;

export type PointerType = (typeof RAISED)[keyof typeof RAISED] | 'releaseOutside' | 'doubleClick';

interface PointerPlace {
  stageX: number;
  stageY: number;
  touchId: number;
  delta: number;
}

/** Browsers tell the way of the wheel in pixels, lines or pages. */
const WHEEL_UNITS = [1, 33, 800];

const NOWHERE: PointerPlace = { stageX: 0, stageY: 0, touchId: 0, delta: 0 };

/** A press turns into a drag when the pointer has moved by so many pixels. */
export const DRAG_DISTANCE = 10;
/** The second tap of a double one comes within this time, in ms. */
export const DOUBLE_TAP_MS = 500;
/** And lands so near the first one, in stage pixels. */
const DOUBLE_TAP_DISTANCE = 80;
/** Who taps so soon after something has come up has not seen it yet, in ms. */
const UNSEEN_MS = 300;

/** Whether a tap is meant for what stood there before a change. It waits while a slow frame is drawn. */
export const isUnseen = (changedAt: number, unseenMs = UNSEEN_MS) => frames.startedAt - changedAt < unseenMs;

/** Raises a pointer event on a node and on all above it. Programs may use it to click for the player. */
export function raisePointer(type: PointerType, target: DisplayNode, place: Partial<PointerPlace> = {}): void {
  const path: DisplayNode[] = [];
  for (let node: DisplayNode | null = target; node; node = node.parent) path.push(node);
  let stopped = false;
  const stop = () => {
    stopped = true;
  };
  for (const current of path) {
    if (stopped) return;
    const info: PointerInfo = { ...NOWHERE, ...place, type, target, current, stop };
    current['pointed'](info);
    current.raise(type, info);
  }
}

/** Where the pointer is, in stage pixels. Raises "press", "move" and "release" ahead of all nodes, whatever these stop. */
class PointerState extends Dispatcher {
  x = 0;
  y = 0;
  /** The mouse or a finger holds something down. */
  pressing = false;
  /** The press has become a drag, so letting go makes no click. */
  dragging = false;
}

export const pointer = new PointerState();

/** With Ctrl the wheel zooms the page. */
const isForPage = (type: PointerType, { ctrlKey }: FederatedPointerEvent) => type === 'wheel' && ctrlKey;

/** PixiJS raises the same events for all buttons of a mouse. Only the first one presses and clicks. */
const isOtherButton = ({ button }: FederatedPointerEvent) => button > 0;

/** When the page heard of it. What comes without a time belongs to no double click. */
const timeOf = ({ nativeEvent }: FederatedPointerEvent) =>
  (nativeEvent as { timeStamp?: number }).timeStamp ?? Number.NaN;

/** What stands on a layer of the stage. Layers are the stage's children. */
function windowOf(node: DisplayNode): DisplayNode {
  let window = node;
  while (window.belongsTo?.belongsTo?.belongsTo) window = window.belongsTo;
  return window;
}

/** Turns what PixiJS finds under the pointer into events that bubble over our nodes. */
export class PointerInput {
  /** What the mouse and each finger hold down. */
  readonly #pressed = new Map<number, DisplayNode>();
  readonly #toStage: (event: FederatedPointerEvent) => void;
  /** The last click, and whether its node has left the stage since. It may be back: windows are used again. */
  #clicked?: {
    readonly node: DisplayNode;
    readonly x: number;
    readonly y: number;
    readonly time: number;
    hasLeft: boolean;
  };

  /** Takes what writes an event's place to `pointer`. */
  constructor(boundary: EventBoundary, toStage: (event: FederatedPointerEvent) => void) {
    this.#toStage = toStage;
    boundary.enableGlobalMoveEvents = false;
    for (const [type, raised] of Object.entries(RAISED)) {
      boundary.dispatch.on(type, (event: FederatedEvent) => {
        if (event.target instanceof Surface) this.#hear(raised, event.target.node, event as FederatedPointerEvent);
      });
    }
    // Let go beside the canvas: PixiJS tells only the pressed container itself.
    boundary.addEventMapping('pointerupoutside', event => {
      if (!isOtherButton(event as FederatedPointerEvent)) this.#releaseOutside(this.#placeOf(event as never));
    });
  }

  /** Lets go of all that is pressed, when the page will not hear of the release. */
  letGo(): void {
    const { x: stageX, y: stageY } = pointer;
    for (const touchId of this.#pressed.keys()) this.#releaseOutside({ ...NOWHERE, stageX, stageY, touchId });
  }

  #placeOf(event: FederatedPointerEvent): PointerPlace {
    this.#toStage(event);
    const delta = event instanceof FederatedWheelEvent ? event.deltaY * WHEEL_UNITS[event.deltaMode]! : 0;
    return { stageX: pointer.x, stageY: pointer.y, touchId: event.pointerId ?? 0, delta };
  }

  #hear(type: PointerType, node: DisplayNode, event: FederatedPointerEvent): void {
    if (isForPage(type, event) || (isOtherButton(event) && type !== 'rightClick')) return;
    const place = this.#placeOf(event);
    if (type === 'click' && (pointer.dragging || this.#isAstray(node, event))) return;
    if (type === 'press') {
      pointer.pressing = true;
      pointer.dragging = false;
      this.#pressed.set(place.touchId, node);
    }
    if (type === 'click') this.#note(node, event);
    pointer.raise(type, { ...place, target: node });
    raisePointer(type, node, place);
    if (type === 'release') this.#leavePressed(place, node);
    if (type === 'click' && event.detail === 2) raisePointer('doubleClick', node, place);
  }

  #note(node: DisplayNode, event: FederatedPointerEvent): void {
    this.#clicked?.node.off('leave', this, this.#clickedLeft);
    this.#clicked = { node, x: pointer.x, y: pointer.y, time: timeOf(event), hasLeft: false };
    node.once('leave', this, this.#clickedLeft);
  }

  #clickedLeft(): void {
    this.#clicked!.hasLeft = true;
  }

  /** The first click of two may close a window or open one. The second one shall not hit what is there now. */
  #isAstray(target: DisplayNode, event: FederatedPointerEvent): boolean {
    if (!this.#clicked) return false;
    const { node, x, y, time, hasLeft } = this.#clicked;
    const distance = Math.hypot(pointer.x - x, pointer.y - y);
    const isSecond = timeOf(event) - time < DOUBLE_TAP_MS && distance < DOUBLE_TAP_DISTANCE;
    return isSecond && (hasLeft || !node.displayed || windowOf(node) !== windowOf(target));
  }

  #releaseOutside(place: PointerPlace): void {
    pointer.raise('release', place);
    this.#leavePressed(place);
  }

  #leavePressed(place: PointerPlace, over?: DisplayNode): void {
    const node = this.#pressed.get(place.touchId);
    this.#pressed.delete(place.touchId);
    pointer.pressing = this.#pressed.size > 0;
    if (node && !(over && node.contains(over))) raisePointer('releaseOutside', node, place);
  }
}
