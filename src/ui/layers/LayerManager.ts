import { TimerManager } from '#core/schedule/TimerManager';
import {
  Box,
  Dialog,
  type DisplayNode,
  OVER_STAGE,
  pointer,
  type Rect,
  raisePointer,
  runCallback,
  type Stage,
  stage,
  TooltipManager,
} from '#engine';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import type { FlyItemLayer } from '#ui/effects/FlyItemLayer';
import type { GameScene } from '#world/scene/GameScene';
import { Arrivals } from './Arrivals';
import { asWindow } from './LayerWindow';
import { MaskWindowLayer } from './MaskWindowLayer';
import { WindowLayer } from './WindowLayer';

/** Layers that features of higher layers make. */
export interface SpecialLayers {
  flyItem?: FlyItemLayer;
}

const SHADE = 0.6;
const HIGHLIGHT_SHADE = 0.55;

const CORNERS = [0, 1].flatMap(right => [0, 1].map(bottom => ({ right, bottom })));

const ALERT = 'module.common.view.Alert';

const isAlert = (node: DisplayNode) => (node.constructor as { classType?: string }).classType === ALERT;
const isModal = (node: DisplayNode) => !!asWindow(node).isModal;

/** The layers of the stage, and the rules that work across them. */
export class LayerManager {
  /** The main screen. */
  static fix: WindowLayer;
  /** Item pictures that fly to the bag. */
  static flyItem: FlyItemLayer;
  static plot: WindowLayer;
  /** Large windows. */
  static panel: WindowLayer;
  /** Most windows. */
  static subPanel: MaskWindowLayer;
  /** Windows that are shown one at a time, such as rewards. */
  static singlePanel: MaskWindowLayer;
  /** What covers the whole screen, such as a fight. */
  static singleSuper: WindowLayer;
  static dialog: MaskWindowLayer;
  static prompt: WindowLayer;
  /** Alerts. */
  static top: WindowLayer;
  static tip: TooltipManager;
  /** What falls in front of everything, and what holds the weather behind the windows. */
  static weather1: DrawPoolLayer;
  static weather: DisplayNode | undefined;

  /** Pixels that stay free at the top and bottom of the screen. `setBands` sets them. */
  static cutTop = 0;
  static cutBottom = 0;
  static scene: GameScene | undefined;
  static fightScene: GameScene | undefined;
  /** What covers the screen may refuse to be closed by returning false. */
  static singleSuperCloseHandler: (() => boolean) | null = null;
  /** Shades what lies below the windows of the panel and prompt layers. `WindowManager` puts it in its place. */
  static maskLayer: Box;

  static #highlight: Box | undefined;

  static get stage(): Stage {
    return stage;
  }

  /** Those that hold windows. */
  static get layers(): readonly WindowLayer[] {
    const { fix, panel, subPanel, singlePanel, singleSuper, dialog, prompt, top } = LayerManager;
    return [fix, panel, subPanel, singlePanel, singleSuper, dialog, prompt, top];
  }

  /** Puts the layers on the stage, the lowest first. They follow its size. */
  static createLayers(special: SpecialLayers = {}): void {
    const { flyItem = new Box() } = special;
    const all = {
      fix: ['myfix', new WindowLayer()],
      flyItem: ['myFly', flyItem],
      plot: ['myPlot', new WindowLayer()],
      panel: ['mypanel', new WindowLayer()],
      subPanel: ['mySubPanel', new MaskWindowLayer()],
      singlePanel: ['mySinglePanel', new MaskWindowLayer()],
      singleSuper: ['singleSuper', new WindowLayer()],
      dialog: ['mydialog', new MaskWindowLayer()],
      prompt: ['myprompt', new WindowLayer()],
      top: ['mytop', new WindowLayer()],
      tip: ['mytips', new TooltipManager()],
      weather1: ['weather1', new DrawPoolLayer()],
    } as const;
    for (const [field, [name, layer]] of Object.entries(all)) {
      Object.assign(layer, { name, left: 0, right: 0, top: 0, bottom: 0 });
      // What comes and goes on one layer does not make PixiJS gather the others anew.
      layer.surface.enableRenderGroup();
      layer.mouseThrough = !(layer instanceof MaskWindowLayer);
      Object.assign(LayerManager, { [field]: stage.addChild(layer) });
    }
    LayerManager.maskLayer = LayerManager.#makeMask();
    stage.on('clickBeside', LayerManager, LayerManager.#clickBeside);
  }

  /** The main screen, and what belongs to it, keeps within the bands. */
  static setBands({ cutTop, cutBottom }: Pick<typeof LayerManager, 'cutTop' | 'cutBottom'>): void {
    Object.assign(LayerManager, { cutTop, cutBottom });
    const { fix, flyItem, plot } = LayerManager;
    for (const layer of [fix, flyItem, plot]) Object.assign(layer, { top: cutTop, bottom: cutBottom });
  }

  /** Closes the topmost window that may be closed. True when one was, or when an alert on top forbids it. */
  static removeWindowLayerTopHandler(): boolean {
    const { top, prompt, singleSuper, singlePanel, subPanel, panel, singleSuperCloseHandler } = LayerManager;
    if (top.children.some(isModal)) return true;
    const prompted = prompt.children.at(-1);
    if (prompted) return LayerManager.#takeOff(prompted);
    const overlay = singleSuper.children.at(-1);
    if (overlay && singleSuperCloseHandler?.() === false) return false;
    overlay?.removeSelf();
    const window = singlePanel.uiList.at(-1) ?? subPanel.uiList.at(-1);
    if (window) return LayerManager.#takeOff(window) || !!overlay;
    const large = panel.children.at(-1);
    if (!large) return !!overlay;
    const { hideHandler } = asWindow(large);
    if (hideHandler) runCallback(hideHandler);
    else large.removeSelf();
    return true;
  }

  /** Clears the screen of windows, but for the main screen and dialogs. */
  static removeAllWindowLayerHandler(): void {
    const { panel, top, plot, prompt, subPanel, singlePanel, singleSuper, tip } = LayerManager;
    for (const layer of [panel, top, plot, prompt, subPanel, singlePanel, singleSuper]) layer.removeChildren();
    tip.closeAll();
  }

  /**
   * Closes the windows of all other layers. Alerts stay, and so does what is shown one at a time. What stands on top and
   * is no window, such as the loading circle, stays too.
   */
  static closeOtherPanel(window: DisplayNode): void {
    const { fix, singlePanel, singleSuper, top, layers } = LayerManager;
    const kept = [fix, singlePanel, singleSuper, LayerManager.getParentLayer(window)];
    for (const layer of layers) {
      if (kept.includes(layer)) continue;
      const closed = layer.children.filter(child => !isAlert(child) && (layer !== top || child instanceof Dialog));
      for (const child of closed.reverse()) layer.removeChild(child);
    }
  }

  /** While it is on, what covers the screen stands alone: the layers of other windows are hidden. */
  static set onlyShowSingleSuper(on: boolean) {
    const { panel, prompt, top, subPanel, singlePanel, dialog } = LayerManager;
    for (const layer of [panel, prompt, top]) layer.visible = !on;
    for (const layer of [subPanel, singlePanel, dialog]) layer.setVisible(!on);
  }

  static hasOpenPanel(): boolean {
    const { panel, singleSuper, subPanel, singlePanel, dialog } = LayerManager;
    return (
      [panel, singleSuper].some(layer => layer.numChildren > 0) ||
      [subPanel, singlePanel, dialog].some(layer => layer.uiList.length > 0)
    );
  }

  /** The layer on which a node stands, at any depth. */
  static getParentLayer(node: DisplayNode): WindowLayer | undefined {
    return LayerManager.layers.find(layer => layer.contains(node));
  }

  /** Puts an icon on the fixed layer: over the main screen, but under the panels that stand there. */
  static addOverMainScreen<Icon extends DisplayNode>(icon: Icon): Icon {
    return LayerManager.fix.addChildAt(icon, Math.min(1, LayerManager.fix.numChildren));
  }

  /** Darkens the scene but for one part of the stage, for some ms or until `removeMaskRect`. */
  static showMaskRect(rect: Rect, ms = 0): void {
    LayerManager.removeMaskRect();
    const highlight = (LayerManager.#highlight = new Box());
    highlight.y = -LayerManager.cutTop;
    highlight.cached = true;
    highlight.mouseEnabled = false;
    highlight.graphics.rect({ x: 0, y: 0, width: stage.width, height: stage.height }, 0, HIGHLIGHT_SHADE);
    highlight.graphics.rect(rect, 0).blendMode = 'erase';
    LayerManager.fix.addChildAt(highlight, 0);
    if (ms > 0) TimerManager.setTimeout(LayerManager.removeMaskRect, LayerManager, ms, null, true);
  }

  static removeMaskRect(): void {
    TimerManager.clearTimeout(LayerManager.removeMaskRect, LayerManager);
    LayerManager.#highlight?.destroy();
    LayerManager.#highlight = undefined;
  }

  /** Back to the start values, for tests. */
  static reset(): void {
    Object.assign(LayerManager, {
      cutTop: 0,
      cutBottom: 0,
      scene: undefined,
      fightScene: undefined,
      weather: undefined,
    });
    LayerManager.singleSuperCloseHandler = null;
    LayerManager.#highlight = undefined;
  }

  static #takeOff(window: DisplayNode): boolean {
    if (isModal(window)) return false;
    window.removeSelf();
    return true;
  }

  static #makeMask(): Box {
    const mask = new Box();
    Object.assign(mask, { ...OVER_STAGE, backColor: '#000000', alpha: SHADE });
    mask.on('click', LayerManager, LayerManager.#closeBeside);
    return mask;
  }

  /** A click on the page beside the stage does what one beside the topmost window would, and what one on nothing does. */
  static #clickBeside(): void {
    const [width, height] = [stage.width - 1, stage.height - 1];
    const hits = CORNERS.map(({ right, bottom }) => stage.nodeAt({ x: right * width, y: bottom * height }));
    const target = hits.find(LayerManager.#isGround) ?? stage;
    // Tips, lists and bubbles go when the player presses elsewhere.
    pointer.raise('press', { target });
    raisePointer('click', target);
  }

  /** Whether it is a mask, or what a window has in place of one. */
  static #isGround(node: DisplayNode | undefined): boolean {
    const { maskLayer, subPanel, singlePanel, dialog } = LayerManager;
    const isMask = [maskLayer, subPanel.maskLayer, singlePanel.maskLayer, dialog.maskLayer].some(mask => mask === node);
    return isMask || (node?.name === 'close' && node.width >= stage.width && node.height >= stage.height);
  }

  static #closeBeside(): void {
    const { prompt, panel } = LayerManager;
    const windows = [...prompt.children, ...panel.children];
    if (!windows.some(window => Arrivals.isNew(window))) LayerManager.removeWindowLayerTopHandler();
  }
}
