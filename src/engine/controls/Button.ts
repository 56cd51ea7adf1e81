import type { Texture } from 'pixi.js';
import type { PointerInfo, PointerType } from '../display/Pointer';
import { textures } from '../loading/index';
import { type Align, Label } from '../text/index';
import { later } from '../time/Later';
import { type Callback, runCallback } from './Callback';
import { controlDefaults } from './defaults';
import { Skinned } from './Skinned';

const NORMAL = 0;
const OVER = 1;
const DOWN = 2;

const POINTER_STATES: Partial<Record<PointerType, number>> = {
  press: DOWN,
  over: OVER,
  move: OVER,
  out: NORMAL,
  release: NORMAL,
  releaseOutside: NORMAL,
};

const oneOf = <T>(list: readonly T[], state: number): T | undefined => list[Math.min(state, list.length - 1)];

/**
 * A picture with a caption that can be clicked. The skin holds one picture for each state, one below the other:
 * normal, over, down or selected. Where it has fewer, the last one serves. Raises "change" when it is selected or
 * no longer so.
 */
export class Button extends Skinned {
  /** Each click turns the selection over. */
  toggle = false;
  /** Runs at each click and sees the new selection. */
  clickHandler: Callback = null;

  #stateNum = controlDefaults.stateNum;
  #pictures: readonly Texture[] = [];
  #recut = false;
  #state = NORMAL;
  #selected = false;
  #caption?: Label;
  #labelColors = '';
  #strokeColors = '';

  /** How many pictures the skin holds, 1 to 6. */
  get stateNum(): number {
    return this.#stateNum;
  }
  set stateNum(value: number) {
    const count = Math.min(Math.max(Math.floor(value) || 1, 1), 6);
    if (count === this.#stateNum) return;
    this.#stateNum = count;
    this.skinChanged();
  }

  get selected(): boolean {
    return this.#selected;
  }
  set selected(value: boolean) {
    if (value === this.#selected) return;
    this.#selected = value;
    this.shownState = this.selectionState(value);
    this.raise('change');
  }

  /** The caption, for what the label properties do not cover. Made when it is first asked for. */
  get caption(): Label {
    this.#caption ??= this.makeCaption();
    return this.#caption;
  }

  get label(): string {
    return this.#caption?.text ?? '';
  }
  set label(value: string) {
    this.caption.text = value;
  }
  get labelFont(): string {
    return this.caption.font;
  }
  set labelFont(value: string) {
    this.caption.font = value;
  }
  get labelSize(): number {
    return this.caption.fontSize;
  }
  set labelSize(value: number) {
    this.caption.fontSize = value;
  }
  get labelBold(): boolean {
    return this.caption.bold;
  }
  set labelBold(value: boolean) {
    this.caption.bold = value;
  }
  get labelAlign(): Align {
    return this.caption.align;
  }
  set labelAlign(value: Align) {
    this.caption.align = value;
  }
  /** "top,right,bottom,left". */
  get labelPadding(): string {
    return this.caption.padding;
  }
  set labelPadding(value: string) {
    this.caption.padding = value || controlDefaults.labelPadding;
  }
  get labelStroke(): number {
    return this.caption.stroke;
  }
  set labelStroke(value: number) {
    this.caption.stroke = value;
  }
  get labelStrokeColor(): string {
    return this.caption.strokeColor;
  }
  set labelStrokeColor(value: string) {
    this.caption.strokeColor = value;
  }
  /** One for each state, joined by commas. */
  get labelColors(): string {
    return this.#labelColors;
  }
  set labelColors(value: string) {
    this.#labelColors = value;
    this.redraw();
  }
  /** One for each state, joined by commas. */
  get strokeColors(): string {
    return this.#strokeColors;
  }
  set strokeColors(value: string) {
    this.#strokeColors = value;
    this.redraw();
  }

  /** Which state is drawn. */
  protected get shownState(): number {
    return this.#state;
  }
  protected set shownState(value: number) {
    if (value === this.#state) return;
    this.#state = value;
    this.redraw();
  }

  /** Draws the state anew before the frame is drawn. */
  protected redraw(): void {
    later.add(this, this.#draw);
  }

  protected override skinChanged(): void {
    this.#recut = true;
    this.resized();
    this.redraw();
  }

  /** Hook: the pictures of the states, none while the skin is not loaded. */
  protected cutSkin(): readonly Texture[] {
    return textures.cells(this.skin, 1, this.stateNum);
  }

  /** Hook: shows a state. */
  protected drawState(state: number): void {
    this.drawSkin(oneOf(this.#pictures, state));
    if (!this.#caption) return;
    if (this.#labelColors) this.#caption.color = oneOf(this.#labelColors.split(','), state)!;
    if (this.#strokeColors) this.#caption.strokeColor = oneOf(this.#strokeColors.split(','), state)!;
  }

  /** Hook: the state after `selected` has changed. */
  protected selectionState(selected: boolean): number {
    return selected ? DOWN : NORMAL;
  }

  /** Hook: the pointer asks for a state. */
  protected pointerState(state: number): void {
    if (!this.selected) this.shownState = state;
  }

  /** Hook: the player has clicked. */
  protected clicked(): void {
    if (this.toggle) this.selected = !this.selected;
    runCallback(this.clickHandler);
  }

  /** Hook: makes the caption, which by default fills the button. */
  protected makeCaption(): Label {
    const caption = this.addChildAt(new Label(), 0);
    caption.mouseEnabled = false;
    caption.align = 'center';
    caption.valign = 'middle';
    caption.padding = controlDefaults.labelPadding;
    caption.left = caption.right = caption.top = caption.bottom = 0;
    this.redraw();
    return caption;
  }

  /** Hook: whether the pointer does nothing. A selected button that does not toggle has had its click. */
  protected get deaf(): boolean {
    return this.selected && !this.toggle;
  }

  protected override pointed(event: PointerInfo): void {
    if (this.deaf) return;
    if (event.type === 'click') this.clicked();
    const state = POINTER_STATES[event.type];
    if (state !== undefined) this.pointerState(state);
  }

  /** Off the stage no pointer event tells that the pointer has gone. */
  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    if (!onStage) this.pointerState(NORMAL);
  }

  protected override measureWidth(): number {
    return this.skinTexture?.width ?? this.#caption?.textWidth ?? 0;
  }
  protected override measureHeight(): number {
    return this.skinTexture ? this.skinTexture.height / this.#stateNum : (this.#caption?.textHeight ?? 0);
  }

  #draw(): void {
    if (this.#recut) this.#pictures = this.cutSkin();
    this.#recut = false;
    this.drawState(this.#state);
  }
}
