import { Box } from '../controls/Box';
import type { View } from '../controls/View';
import type { DisplayNode } from '../display/DisplayNode';
import { type PointerInfo, pointer } from '../display/Pointer';
import type { Rect } from '../display/Rect';
import { type Stage, stage } from '../display/Stage';
import { Handler } from '../events/Handler';
import { later } from '../time/Later';
import { TextTip } from './TextTip';

/** On which side of its control a tooltip stands: -1 left or above, 0 in line with it, 1 right or below. */
const SIDES = {
  topLeft: [-1, -1],
  topCenter: [0, -1],
  topRight: [1, -1],
  middleLeft: [-1, 0],
  middleCenter: [0, 0],
  middleRight: [1, 0],
  bottomLeft: [-1, 1],
  bottomCenter: [0, 1],
  bottomRight: [1, 1],
} as const;
export type TipPosition = keyof typeof SIDES;

/** How a tooltip came up: by the program, or by the player's click on a control. Then it may offer actions. */
export const TIP_SHOWN = 1;
export const TIP_CLICKED = 2;

/** What opens a tooltip: a markup text, or a handler that takes the manager and calls its `showToolTip`. */
type TipRequest = Handler | string;

const isRequest = (tooltip: unknown): tooltip is TipRequest =>
  tooltip instanceof Handler || (typeof tooltip === 'string' && tooltip !== '');

/** A tooltip in view, and by what and for which control it was opened. */
interface OpenTip {
  readonly view: View;
  readonly request: TipRequest | null;
  readonly control: DisplayNode | null;
  readonly position: TipPosition | undefined;
}

/** Where something of a length stands beside a control, kept within the room. */
function beside(side: number, control: { start: number; length: number }, length: number, room: number): number {
  const middle = control.start + control.length / 2 + (side * (control.length + length)) / 2;
  return Math.max(0, Math.min(middle - length / 2, room - length));
}

/**
 * The layer on which tooltips stand. A click on a control that has a `tooltip` opens it, the next press beside it
 * closes it. What is on a tooltip may have one too, which then lies above. The stage's "showTip" (request, control) and
 * "hideTip" (request, control) do the same for the program.
 */
export class TooltipManager extends Box {
  /** How the last tooltip came up. */
  tipState = 0;

  /** Each but the first was opened by a control on the one before it. */
  readonly #tips: OpenTip[] = [];
  /** Whose tooltip is being opened. */
  #request: TipRequest | null = null;
  #control: DisplayNode | null = null;
  readonly #spare = new Map<new () => View, View>();
  #stage: Stage | null = null;

  constructor() {
    super();
    this.mouseThrough = true;
    this.left = this.right = this.top = this.bottom = 0;
    this.on('enter', this, this.#listen).on('leave', this, this.#leave);
  }

  /** The tooltip in view, the uppermost of several. */
  get currTip(): View | null {
    return this.#tips.at(-1)?.view ?? null;
  }

  /**
   * Shows a view of a class with a value as its record. It stands above its control, or below where there is no
   * room, unless a position is named, and always inside the stage.
   */
  showToolTip<V extends View>(
    value: V['dataSource'],
    type: new () => V,
    position?: TipPosition,
    control: DisplayNode | null = this.#control,
  ): V {
    this.#closeAllBut(control);
    const spare = this.#spare.get(type) as V | undefined;
    const view = spare && !spare.parent ? spare : new type();
    this.#spare.set(type, view);
    const tip = { view, request: this.#request, control, position };
    this.#tips.push(tip);
    control?.on('leave', this, this.#controlLeft);
    this.addChild(view);
    view.dataSource = value;
    view.on('resize', this, this.#place, [tip]);
    this.#place(tip);
    return view;
  }

  /** Closes whatever is open. */
  closeAll(): void {
    this.#closeFrom(0);
    this.tipState = 0;
  }

  #listen(): void {
    this.#stage = stage;
    stage.on('click', this, this.#openFor).on('resize', this, this.#placeAll);
    stage.on('showTip', this, this.#show).on('hideTip', this, this.#hide);
    pointer.on('press', this, this.#pressed);
  }

  #leave(): void {
    this.#stage?.offCaller(this);
    pointer.offCaller(this);
    this.closeAll();
  }

  #openFor(event: PointerInfo): void {
    let control: DisplayNode | null = event.target;
    while (control && !isRequest(control.tooltip)) control = control.parent;
    if (control) this.#open(control.tooltip as TipRequest, control, TIP_CLICKED);
  }

  #show(request: unknown, control: unknown): void {
    if (isRequest(request)) this.#open(request, (control as DisplayNode | null) ?? null, TIP_SHOWN);
  }

  #open(request: TipRequest, control: DisplayNode | null, state: number): void {
    this.#closeAllBut(control);
    this.#request = request;
    this.#control = control;
    this.tipState = state;
    if (typeof request === 'string') this.showToolTip(request, TextTip);
    else request.run(this);
    this.#request = this.#control = null;
  }

  /** Without arguments it closes whatever is open, else only what was opened by that request or for that control. */
  #hide(request?: unknown, control?: unknown): void {
    const asked = [request, control].filter(Boolean);
    if (!asked.length) this.closeAll();
    else this.#closeWhere(tip => asked.includes(tip.request) || asked.includes(tip.control));
  }

  #pressed({ target }: PointerInfo): void {
    this.#closeAllBut(target);
  }

  #controlLeft(): void {
    later.add(this, this.#leaveWithControls);
  }

  /** Who shows his contents again may take a control off and put it back: its tooltip stays. */
  #leaveWithControls(): void {
    this.#closeWhere(({ control }) => control?.onStage === false);
  }

  /** A tooltip that holds a node stays, with those below it. */
  #closeAllBut(node: DisplayNode | null): void {
    this.#closeFrom(this.#tips.findIndex(({ view }) => !!node && view.contains(node)) + 1);
  }

  #closeWhere(isOver: (tip: OpenTip) => boolean): void {
    const first = this.#tips.findIndex(isOver);
    if (first >= 0) this.#closeFrom(first);
  }

  /** With a tooltip go those that were opened from it. */
  #closeFrom(index: number): void {
    for (const { view, control } of this.#tips.splice(index)) {
      control?.off('leave', this, this.#controlLeft);
      view.off('resize', this, this.#place).removeSelf();
    }
  }

  #placeAll(): void {
    for (const tip of this.#tips) this.#place(tip);
  }

  #place({ view, control, position }: OpenTip): void {
    const area = this.#areaOf(control);
    const [across, down] = SIDES[position ?? (area.y >= view.height ? 'topCenter' : 'bottomCenter')];
    view.move(
      beside(across, { start: area.x, length: area.width }, view.width, this.width),
      beside(down, { start: area.y, length: area.height }, view.height, this.height),
    );
  }

  /** Where a control lies on this layer; without one, where the pointer was. */
  #areaOf(control: DisplayNode | null): Rect {
    if (!control) return { ...this.fromStage(pointer), width: 0, height: 0 };
    const start = this.fromStage(control.toStage({ x: 0, y: 0 }));
    const end = this.fromStage(control.toStage({ x: control.width, y: control.height }));
    return {
      x: Math.min(start.x, end.x),
      y: Math.min(start.y, end.y),
      width: Math.abs(end.x - start.x),
      height: Math.abs(end.y - start.y),
    };
  }
}
