import { GameEvent } from '#core/schedule/GameEvent';
import { Dialog, type DisplayNode, later, stage, View } from '#engine';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { asWindow } from '#ui/layers/LayerWindow';
import { Alert } from '#ui/messages/Alert';
import { flyOut } from './flyOut';
import { readWindowPositions, type WindowPositionVO } from './WindowPositionVO';
import { WindowQueue } from './WindowQueue';
import { WindowSets } from './WindowSets';

const MOST_SUB_PANELS = 7;

const idOf = (window: DisplayNode) => Math.max(asWindow(window)._param ?? 0, 0);
const isModal = (window: DisplayNode | undefined) => !!window && !!asWindow(window).isModal;
const topmostFirst = (windows: readonly DisplayNode[]) => [...windows].reverse();

/** Watches the layers on which windows come and go: it places them, queues them, and shades what lies below. */
export class WindowManager extends BaseModule {
  readonly #sets = new WindowSets();
  readonly #singlePanels = new WindowQueue(LayerManager.singlePanel);
  readonly #singleSupers = new WindowQueue(LayerManager.singleSuper);
  /** By the guide's numbers. */
  readonly #controls = new Map<number, DisplayNode | null | undefined>();
  #positions: ReadonlyMap<number, WindowPositionVO> | undefined;

  protected override initListeners(): void {
    const { panel, subPanel, singlePanel, singleSuper, prompt, top } = LayerManager;
    for (const change of [GameEvent.CHILDREN_ADDED, GameEvent.CHILDREN_REMOVED]) {
      panel.on(change, this, this.#panelChanged);
      subPanel.on(change, this, this.#subPanelChanged);
      singlePanel.on(change, this, this.#singlePanelChanged);
      singleSuper.on(change, this, this.#singleSuperChanged);
      for (const layer of [panel, singleSuper, prompt, top]) layer.on(change, this, this.#maskLater);
    }
    stage.on('resize', this, () => later.add(this.#sets, this.#sets.computePosition));
    this.addMessageListener(ModuleCommand.CLOSE_WINDOW_BY_ID, this.onCloseWindow);
    this.addMessageListener(ModuleCommand.GUIDE_REGISTER, this.#noteControl);
  }

  /** Of the windows that are shown one at a time, the one that the player sees. */
  get currSubPanleWindow(): DisplayNode | undefined {
    return this.#singleSupers.front ?? this.#singlePanels.front;
  }

  /**
   * Closes all windows but those with these ids, and that of a control. A fight goes on to its result. What stands on top
   * and is no window, such as the loading circle, stays too.
   */
  removeOtherWindow(keptIds: readonly number[] = [], control: DisplayNode | null = null): void {
    const { fix, panel, subPanel, singleSuper, singlePanel, top } = LayerManager;
    const onTop = top.children.filter(child => child instanceof Dialog);
    const onMainScreen = fix.children.filter(child => idOf(child) === FunctionUIConst.UI_SHOP_CARRY).slice(-1);
    const covers = GlobalFlags.isTurnFight ? [] : singleSuper.children;
    const layers = [panel.children, subPanel.uiList, covers, singlePanel.uiList, onTop, onMainScreen];
    for (const window of layers.flatMap(topmostFirst)) {
      const isKept = keptIds.includes(idOf(window)) || asWindow(window).mustBeRead || window.contains(control);
      if (!window.parent || isKept) continue;
      if (window instanceof Alert) window.close();
      else window.removeSelf();
    }
  }

  /** The things of the main scene are seen again when no window is left that could cover them. */
  chkHasBigPanel(): void {
    if (LayerManager.panel.numChildren || LayerManager.subPanel.uiList.length) return;
    GlobalFlags.hasBigPanel = false;
    LayerManager.scene?.sceneBG?.setAllThingVisible(true);
  }

  private onCloseWindow(id: number): void {
    const windows = [LayerManager.panel.children, LayerManager.subPanel.uiList].flatMap(topmostFirst);
    for (const window of windows) if (id > 0 && idOf(window) === id) window.removeSelf();
  }

  private onMaskContrl(): void {
    const { top, prompt, panel, maskLayer } = LayerManager;
    // A fight hides alerts and prompts. Their mask would lie over it and take every press.
    const below = prompt.visible ? [prompt, panel] : [panel];
    const shaded = top.visible && top.children.some(isModal) ? top : below.find(layer => layer.numChildren);
    const layers = stage.children.filter(child => child !== maskLayer);
    if (shaded) stage.addChildAt(maskLayer, layers.indexOf(shaded));
    else maskLayer.removeSelf();
    this.chkHasBigPanel();
  }

  #maskLater(): void {
    later.add(this, this.onMaskContrl);
  }

  #noteControl(id: number, control?: DisplayNode | null): void {
    this.#controls.set(id, control);
  }

  #panelChanged(window: DisplayNode): void {
    if (!(window instanceof Dialog)) return;
    const id = idOf(window);
    const position = id ? (this.#positions ??= readWindowPositions()).get(id) : undefined;
    if (position) this.#sets.changed(window, position);
    else if (window.parent) window.centerX = window.centerY = 0;
    if (!id || window.parent) return;
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, id);
    if (!GameParams.onPC) return;
    const control = position?.control && this.#controls.get(position.control);
    if (control) flyOut(window, control);
    this.dispatch(ModuleCommand.CLOSE_WINDOW_INFO, id);
  }

  #subPanelChanged(window: DisplayNode): void {
    if (window instanceof View)
      for (const lowest of LayerManager.subPanel.uiList.slice(0, -MOST_SUB_PANELS)) lowest.removeSelf();
    later.add(this, this.chkHasBigPanel);
  }

  #singlePanelChanged(window: DisplayNode): void {
    if (!(window instanceof View)) return;
    this.#singlePanels.changed(window);
    this.#queueChanged();
  }

  #singleSuperChanged(window: DisplayNode): void {
    this.#singleSupers.changed(window);
    const { front } = this.#singleSupers;
    LayerManager.onlyShowSingleSuper = !!front;
    LayerManager.singleSuper.mouseThrough = !isModal(front);
    if (!front) later.add(this, this.chkHasBigPanel);
    this.#queueChanged();
  }

  #queueChanged(): void {
    later.add(this, this.#lowerBackdrop);
    this.dispatch(ModuleCommand.SUBPANELCHILDCHANGE);
  }

  /** The layer keeps it under its newest window, but the one in sight is the oldest. */
  #lowerBackdrop(): void {
    LayerManager.singlePanel.setChildIndex(LayerManager.singlePanel.maskLayer, 0);
  }
}
