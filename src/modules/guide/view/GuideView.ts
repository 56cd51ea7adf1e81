import { single } from '#core/Singleton';
import { TimerManager } from '#core/schedule/TimerManager';
import { type DisplayNode, loader, stage, Tween, timers } from '#engine';
import { WindowManager } from '#modules/window/WindowManager';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { GuideControls } from '../GuideControls';
import type { GuideStepVO } from '../GuideStepVO';
import { GuideMask } from './GuideMask';
import { boxOf, bringIntoView, isCovered, takesPress, windowOf } from './places';
import { GuideViewUI } from './ui/GuideViewUI';

const CLICK_EFFECT = 'res/animation/clickEff.json';
const RETRY_MS = 200;
const WATCH_MS = 50;
/** Where the text stands on its picture. */
const TEXT = { y: 155, height: 54 };
const CIRCLE = { from: 500, ms: 300 };
const DRAG = { restMs: 300, ms: 1000 };
/** How far from the control's middle the arrow stands, and a drag without a target ends. */
const REACH = 50;
/** So much it needs beside and below that middle to be seen. */
const ARROW_ROOM = 100;

/** By direction, the side of the control on which the text stands: across and down, -1 is before it and 1 behind. */
const SIDES = [
  [0, -1],
  [1, -1],
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
  [-1, -1],
] as const;

const beside = (side: number, control: number, box: number) =>
  side < 0 ? -box : side > 0 ? control : (control - box) >> 1;

class Views extends Map<number, GuideView> {}

/** Points at a control: an arrow, a text beside it, and for a forced step the mask over everything else. */
export class GuideView extends GuideViewUI {
  /** That of the main guides, or of the second guide with an id. */
  static getInstance(key = 0): GuideView {
    const views = single(Views);
    if (!views.has(key)) views.set(key, new GuideView());
    return views.get(key)!;
  }

  /** Takes that of the main guides off the stage. It makes none, so it may be asked before the pictures are there. */
  static close(): void {
    single(Views).get(0)?.dispose();
  }

  static forget(key: number): void {
    const view = single(Views).get(key);
    single(Views).delete(key);
    view?.dispose();
    view?.focusSpr.destroy();
    view?.destroy();
  }

  readonly focusSpr = new GuideMask();
  targetUI: DisplayNode | undefined;
  stepVO: GuideStepVO | undefined;

  #direction = 0;
  #offset = { x: 0, y: 0 };
  /** With it the text box is only a picture, moved by so much. */
  #pictureOffset: { x: number; y: number } | undefined;
  /** The control's size, and its middle in the view. */
  #size = { width: 0, height: 0 };
  #middle = { x: 0, y: 0 };

  constructor() {
    super();
    this._contentBg.on('loaded', this, this.#placeText);
  }

  setData(control: DisplayNode, step: GuideStepVO): void {
    this.dispose();
    this.targetUI = control;
    this.stepVO = step;
    const arrow = [control, step.direction, step.text, step.offsetX, step.offsetY] as const;
    if (step.translate > 0) timers.once(step.translate, this, this.drawArrow, arrow);
    else this.drawArrow(...arrow);
    timers.loop(WATCH_MS, this, this.#showOrHide);
    this.#showOrHide();
  }

  /** It waits until the control is in a window. */
  drawArrow(control: DisplayNode, direction: number, text = '', offsetX = 0, offsetY = 0): void {
    const window = windowOf(control);
    this.targetUI = control;
    if (!window) {
      timers.once(RETRY_MS, this, this.drawArrow, [control, direction, text, offsetX, offsetY]);
      return;
    }
    this.#direction = direction;
    this.#offset = { x: offsetX, y: offsetY };
    this._contentTxt.text = text;
    this._contentTxt.y = TEXT.y + ((TEXT.height - this._contentTxt.textHeight) >> 1);
    this._contentBg.visible = this._arrowBox.visible = false;
    if (!this._contentBg.loaded) this.#awaitGround();
    window.addChild(this);
    bringIntoView(control);
    this.#standAt(control);
    this.#placeText();
    this.#shrinkCircle();
    if (this.stepVO?.closesOthers) LayerManager.tip.closeAll();
    if (this.stepVO?.focusing) this.focusSpr.closeIn(control, () => this.#arrive(control));
    else this.#arrive(control);
  }

  /** Shows a picture in place of the text. */
  setBgRes(url: string, offsetX = 45, offsetY = 5): void {
    this.#pictureOffset = { x: offsetX, y: offsetY };
    this._contentTxt.visible = false;
    this._contentBg.skin = url;
  }

  dispose(): void {
    UIEffectManager.getInstance().stopMoveUpDown(this._contentBg);
    TimerManager.removeFromSceond(this.#follow, this);
    Tween.clear(this._arrowImg);
    Tween.clear(this.circle);
    timers.clear(this);
    this.clickEff.stop();
    this.focusSpr.lift();
    this.removeSelf();
    this.targetUI = this.stepVO = undefined;
    this.#setVisible(true);
  }

  /** While its control takes no press a step closes nothing: the player must find the way back to it. */
  removeOtherWindow(): void {
    const { stepVO: step, targetUI: control } = this;
    if (step?.closesOthers && control && takesPress(control))
      WindowManager.getInstance().removeOtherWindow(step.extraClose, control);
  }

  /** Arrow and mask are there only while the player can do what they ask. Behind the mask he could do nothing else. */
  #showOrHide(): void {
    const { targetUI: control, stepVO: step } = this;
    if (!control || !step) return;
    const isThere = control.displayed && !!GuideControls.getInstance().get(step.control);
    const canDo = isThere && !isCovered(control, this.focusSpr) && (!step.isForced || takesPress(control));
    if (canDo !== this.visible) this.#setVisible(canDo);
  }

  #setVisible(visible: boolean): void {
    this.visible = this.focusSpr.visible = visible;
    if (visible && this.parent) this.#keepPlace();
  }

  #arrive(control: DisplayNode): void {
    const step = this.stepVO;
    this.focusSpr.lift();
    if (step?.isForced) this.focusSpr.lockTo(control);
    this._contentBg.visible = !!this._contentTxt.text;
    TimerManager.addToSecond(this.#follow, this);
    if (step?.drag) this.#showArrow(() => this.#drag());
    else if (!this.#pictureOffset) this.#showArrow(() => this.clickEff.play());
    this.removeOtherWindow();
  }

  #showArrow(animate: () => void): void {
    this._arrowBox.visible = true;
    this.clickEff.loadAtlas(CLICK_EFFECT);
    this.clickEff.visible = !this.stepVO?.drag;
    animate();
  }

  #follow(): void {
    if (!this.parent) return;
    this.#keepPlace();
    this.removeOtherWindow();
  }

  #keepPlace(): void {
    const control = this.targetUI;
    if (!control?.onStage) return;
    this.#standAt(control);
    if (this.focusSpr.parent && this.focusSpr.mouseEnabled) this.focusSpr.lockTo(control);
  }

  #standAt(control: DisplayNode): void {
    const box = boxOf(control, this.parent!);
    this.move(box.x + this.#offset.x, box.y + this.#offset.y);
    this.#size = box;
    this.#middle = { x: box.width >> 1, y: box.height >> 1 };
    const { x, y } = this.#middle;
    this.circle.move(x, y);
    if (this.stepVO?.drag) {
      const goal = this.#dragGoal(this.stepVO.drag);
      this.clickEff.move(goal.x, goal.y);
      this._arrowImg.scale(1);
    } else {
      this.clickEff.move(x, y);
      this.#pointAtMiddle();
    }
  }

  /** From below and the right, but at an edge of the screen from the other side. */
  #pointAtMiddle(): void {
    const { x, y } = this.toStage(this.#middle);
    const [scaleX, scaleY] = [stage.width - x, stage.height - y].map(room => (room < ARROW_ROOM ? -1 : 1));
    Object.assign(this._arrowImg, { scaleX, scaleY, x: this.#middle.x, y: this.#middle.y + scaleY! * REACH });
  }

  #dragGoal(id: number): { x: number; y: number } {
    const target = GuideControls.getInstance().get(id);
    if (!target) return { x: this.#middle.x - REACH, y: this.#middle.y };
    const { x, y, width, height } = boxOf(target, this);
    return { x: x + (width >> 1), y: y + (height >> 1) };
  }

  /** Bare, the text could not be read on what lies behind it. It shows so only when the picture is lost. */
  #awaitGround(): void {
    const { _contentBg: ground, _contentTxt: text } = this;
    const complete = () => {
      text.visible = !this.#pictureOffset;
      this.#placeText();
    };
    text.visible = false;
    loader.load(ground.skin, 'image', { complete });
  }

  #placeText(): void {
    const box = this._contentBg;
    const { width, height } = box.loaded ? box : { width: this._contentTxt.width, height: TEXT.y + TEXT.height };
    const sides = SIDES[this.#direction];
    if (!this.parent) return;
    UIEffectManager.getInstance().stopMoveUpDown(box);
    if (sides) {
      box.x = beside(sides[0], this.#size.width, width) + (this.#pictureOffset?.x ?? 0);
      box.y = beside(sides[1], this.#size.height, height) + (this.#pictureOffset?.y ?? 0);
      if (sides[0] >= 0 && sides[1] < 0 && this._arrowImg.scaleY < 0) box.y -= ARROW_ROOM;
    }
    if (this.#pictureOffset) UIEffectManager.getInstance().startMoveUpDown(box);
  }

  #shrinkCircle(): void {
    const { circle } = this;
    const { width = 0, height = 0 } = circle.texture ?? {};
    circle.size(CIRCLE.from, CIRCLE.from).visible = true;
    Tween.to(circle, { width, height }, CIRCLE.ms, { complete: () => (circle.visible = false) });
  }

  /** The arrow shows the way again and again. */
  #drag(): void {
    const { x, y } = this.clickEff;
    const complete = () => {
      this.clickEff.visible = true;
      this.clickEff.play(1);
      timers.once(DRAG.restMs, this, this.#drag);
    };
    Tween.to(this._arrowImg.move(this.#middle.x, this.#middle.y), { x, y }, DRAG.ms, { delay: DRAG.restMs, complete });
  }
}
