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

/** Where something of a length stands beside a control, kept within the room. */
function beside(side: number, control: { start: number; length: number }, length: number, room: number): number {
  const middle = control.start + control.length / 2 + (side * (control.length + length)) / 2;
  return Math.max(0, Math.min(middle - length / 2, room - length));
}

/**
 * The layer on which tooltips stand. A click on a control that has a `tooltip` opens it, the next press beside it
 * closes it. The stage's "showTip" (request, control) and "hideTip" (request, control) do the same for the program.
 */
export class TooltipManager extends Box {
  /** How the tooltip in view came up. */
  tipState = 0;

  #tip: View | null = null;
  #request: TipRequest | null = null;
  #control: DisplayNode | null = null;
  #position: TipPosition | undefined;
  readonly #spare = new Map<new () => View, View>();
  #stage: Stage | null = null;

  constructor() {
    super();
    this.mouseThrough = true;
    this.left = this.right = this.top = this.bottom = 0;
    this.on('enter', this, this.#listen).on('leave', this, this.#leave);
  }

  /** The tooltip in view. */
  get currTip(): View | null {
    return this.#tip;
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
    this.#drop();
    const tip = (this.#spare.get(type) as V | undefined) ?? new type();
    this.#spare.set(type, tip);
    this.#tip = tip;
    this.#position = position;
    this.#follow(control);
    this.addChild(tip);
    tip.dataSource = value;
    tip.on('resize', this, this.#place);
    this.#place();
    return tip;
  }

  /** Closes whatever is open. */
  closeAll(): void {
    this.#drop();
    this.#follow(null);
    this.#request = null;
    this.tipState = 0;
  }

  #listen(): void {
    this.#stage = stage;
    stage.on('click', this, this.#openFor).on('resize', this, this.#place);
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
    this.closeAll();
    this.#request = request;
    this.tipState = state;
    this.#follow(control);
    if (typeof request === 'string') this.showToolTip(request, TextTip);
    else request.run(this);
  }

  /** Without arguments it closes whatever is open, else only what was opened by that request or for that control. */
  #hide(request?: unknown, control?: unknown): void {
    const asked = [request, control].filter(Boolean);
    if (!asked.length || asked.includes(this.#request) || asked.includes(this.#control)) this.closeAll();
  }

  #pressed({ target }: PointerInfo): void {
    if (!this.#tip?.contains(target)) this.closeAll();
  }

  #follow(control: DisplayNode | null): void {
    this.#control?.off('leave', this, this.#controlLeft);
    this.#control = control;
    control?.on('leave', this, this.#controlLeft);
  }

  #controlLeft(): void {
    later.add(this, this.#leaveWithControl);
  }

  /** Who shows his contents again may take a control off and put it back: its tooltip stays. */
  #leaveWithControl(): void {
    if (this.#control?.onStage === false) this.closeAll();
  }

  #drop(): void {
    const tip = this.#tip;
    this.#tip = null;
    tip?.off('resize', this, this.#place).removeSelf();
  }

  #place(): void {
    const tip = this.#tip;
    if (!tip) return;
    const control = this.#controlArea();
    const [across, down] = SIDES[this.#position ?? (control.y >= tip.height ? 'topCenter' : 'bottomCenter')];
    tip.move(
      beside(across, { start: control.x, length: control.width }, tip.width, this.width),
      beside(down, { start: control.y, length: control.height }, tip.height, this.height),
    );
  }

  /** Where the control lies on this layer; without one, where the pointer was. */
  #controlArea(): Rect {
    const control = this.#control;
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
