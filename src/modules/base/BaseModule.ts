import { notice1 } from '#core/globals';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { single } from '#core/Singleton';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { attempt, type DisplayNode, Handler, type Listener, startOver } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { FrameTab } from '#ui/frames/FrameTab';
import { LayerManager } from '#ui/layers/LayerManager';
import { ModuleMessages } from './ModuleMessages';
import { ModuleResources } from './ModuleResources';
import type { TabLabelVO } from './TabLabelVO';
import { WindowRoutes } from './WindowRoutes';

/** A window with tabs or entries, as its module sees it. */
export interface ModuleFrame extends DisplayNode {
  /** Where the content of a tab goes. */
  readonly boxUI?: DisplayNode;
  /** Runs when a tab is chosen. */
  selectChange?: ((tab: FrameTab) => unknown) | null;
  refreshTab?(tabs: readonly FrameTab[]): void;
}

/** The controls by which a window is closed. */
interface Closable {
  readonly btnClose?: DisplayNode;
  readonly btn_close?: DisplayNode;
}

/** A large window may have a sound of its own for its opening. */
interface Sounding {
  readonly openSound?: string;
}

/** A window wider than this covers the main scene. */
const BIG = 500;
const OPEN_SOUND = 'Action_window_open.mp3';
const CLOSE_SOUND = 'Action_window_close.mp3';

export function sameParams(one: unknown, other: unknown): boolean {
  if (Array.isArray(one) && Array.isArray(other)) return ArrayUtil.equal(one, other);
  return (one ?? null) === (other ?? null);
}

/**
 * A feature: it owns a window, answers the window ids that it registers, and talks to the game server.
 *
 * A feature says in `onInit` what its window needs and where it goes, makes the window in `onActive` and fills it in
 * `onOpen`. The rest happens by itself: what is listed in `UIResUrls` loads at the first opening and goes when the
 * window has been closed for a while, `btnClose` closes the window, tabs show their modules, and listeners that are
 * added while the window opens are gone when it has closed.
 */
export abstract class BaseModule<UI extends DisplayNode = DisplayNode> extends ModuleMessages {
  /** The one module of its class. Its hooks run when it stands, so they may ask for it too. */
  static getInstance<Module extends BaseModule>(this: new () => Module): Module {
    const module = single(this);
    module.#begin();
    return module;
  }

  /** The layer on which the window goes, or the box of another window. */
  parentLayer: DisplayNode | undefined;
  /** What is loaded before the window is made: atlases, and sections of the protocol such as "proto/Guild.proto". */
  UIResUrls: readonly string[] = [];
  /** The tabs of the window. */
  tabLabelDatas: readonly TabLabelVO[] | undefined;
  /** Whether the atlases may go when the window has been closed for a while. */
  disposeOnClose = true;
  /** Whether a loading circle shows when loading takes long. */
  isShowLoadBar = true;

  /** The tab that the window shows or is about to show. */
  openTarget: TabLabelVO | undefined;
  /** What the window was last opened with. */
  winParams: unknown;
  /** The module in whose tab this one is shown. */
  parentModule: BaseModule | undefined;
  /** With false, this module is shown without the window of its parent. */
  openParentUI: boolean | undefined;

  /** Whether the window is to be shown. It may still load. */
  protected _ispop = false;

  readonly #resources = new ModuleResources(this);
  #begun = false;
  #window: UI | undefined;
  /** The window was opened and has not been closed since. */
  #isOpen = false;
  #loadHandlers: Handler[] = [];

  /** Hook: add the listeners that last for the whole run. */
  protected initListeners(): void {}

  /** Hook: say what the window needs, where it goes and which ids open it. */
  protected onInit(): void {}

  /** Hook: everything is loaded. Make the window, unless it is there: `this.moduleUI ??= new MailView()`. */
  protected onActive(): void {}

  /** Hook: the window is about to be shown. */
  protected onOpen(): void {}

  /** Hook: the window has left the stage, whoever took it off. */
  protected onClose(): void {}

  /** Hook: the window comes up, also when it is only raised, or has gone. */
  protected changeListeners(_on: boolean): void {}

  /** Hook: show the content of a tab. By default it is the tab's module. */
  protected onChangeUI(tab: TabLabelVO, _params?: unknown): void {
    (tab.module ?? this).show();
  }

  /** Hook: whether a tab can be chosen. */
  protected checkFuncUIOpen(tab: TabLabelVO): boolean {
    return FuncOpenManager.getInstance().checkFuncOpen(tab.funcId);
  }

  get isLoaded(): boolean {
    return this.#resources.isLoaded;
  }
  get isLoading(): boolean {
    return this.#resources.isLoading;
  }

  /** The window. It is kept for the whole run. */
  get moduleUI(): UI | undefined {
    return this.#window;
  }
  set moduleUI(window: UI | undefined) {
    if (window === this.#window) return;
    this.#window = window;
    if (!window) return;
    const { btnClose, btn_close } = window as DisplayNode & Closable;
    for (const button of [btnClose, btn_close]) button?.on('click', this, this.close);
    if (this.tabFrame) this.#useFrame(this.tabFrame);
  }

  /** The window, when it has tabs. */
  get tabFrame(): ModuleFrame | undefined {
    return this.tabLabelDatas && this.#window;
  }

  /** Whether the window is shown. Setting it opens the window, after loading what it needs, or closes it. */
  get isPop(): boolean {
    return this._ispop && !!this.moduleUI?.onStage;
  }
  set isPop(on: boolean) {
    this._ispop = on;
    if (!on) this.#takeOff();
    else if (this.#mustLoad) this.#load();
    else if (this.isLoaded && this.moduleUI) this.#bringUp(this.moduleUI);
  }

  show(): void {
    this.isPop = true;
  }

  close(): void {
    this.isPop = false;
  }

  /** Opens the window, or closes it when it is open. */
  popup(): void {
    this.isPop = !this.isPop;
  }

  /** Somebody asks for a window id of this module. A window that is open closes. */
  openWindow(id: number, params?: unknown): void {
    this.winParams = params;
    if (!this.tabLabelDatas) {
      this.popup();
      return;
    }
    const previous = this.openTarget;
    const isSame = sameParams(previous?.params, params);
    const asked = this.tabLabelDatas.find(tab => tab.uiId === id);
    for (const tab of this.tabLabelDatas) tab.isOpen = this.checkFuncUIOpen(tab);
    if (asked) asked.params = params;
    const target = asked ?? this.tabLabelDatas.find(tab => tab.isOpen);
    this.#choose(target);
    if (this.isPop && target === previous && (!asked || isSame)) {
      this.close();
      this.openTarget = undefined;
    } else if (this.tabFrame) {
      this.tabFrame.boxUI?.removeChildren();
      this.popup();
    } else if (target) {
      this.onChangeUI(target, target.params);
    }
  }

  /** A tab that still loads would bring the window up. */
  closeWindow(_id?: number): void {
    if (this._ispop) this.close();
    else this.#closeTabs();
  }

  /**
   * The player has bought or claimed something in this window, or been dealt something new: with what comes next, its
   * lists choose anew. Otherwise those that follow their entries keep to his choice.
   */
  protected chooseAnew(): void {
    if (this.moduleUI) startOver(this.moduleUI);
  }

  /** Looks anew at which tabs are open. */
  refreshTab(): void {
    if (!this.tabLabelDatas) return;
    for (const tab of this.tabLabelDatas) tab.isOpen = this.checkFuncUIOpen(tab);
    this.tabFrame?.refreshTab?.(this.tabLabelDatas);
  }

  /** The window id of the first tab whose function is open, else 0. */
  getInitUiId(tabs: readonly TabLabelVO[]): number {
    return tabs.find(tab => this.checkFuncUIOpen(tab))?.uiId ?? 0;
  }

  clearParams(index: number): void {
    const tab = this.tabLabelDatas?.find(one => one.index === index);
    if (tab) tab.params = undefined;
  }

  /** Loads files for this module. Then `onComplete` is called, and `onActive`. */
  startLoadModule(
    paths: string | readonly string[],
    onComplete?: Listener,
    args: readonly unknown[] = [],
    caller: object = this,
  ): void {
    if (onComplete) this.#loadHandlers.push(new Handler(caller, onComplete, args));
    this.#resources.load(typeof paths === 'string' ? [paths] : paths);
  }

  /** Everything that was asked for is there. */
  onModuleLoadComplete(): void {
    this.#resources.complete();
    for (const handler of this.#loadHandlers.splice(0).reverse()) attempt(() => handler.run());
    this.onActive();
    if (this._ispop !== this.isPop) this.isPop = this._ispop;
  }

  /** Something is lost: the window stays closed, and the next opening loads again. */
  onLoadError(): void {
    // Some modules show more than their own window. Who sees a circle waits for something.
    const isAwaited = this.isShowLoadBar && this.#loadHandlers.length > 0;
    this.#loadHandlers = [];
    if (isAwaited || (this._ispop && !this.isPop)) notice1('加载失败，请重试');
    this._ispop = this.isPop;
  }

  /** Makes this module the one that opens the windows with these ids, and closes them unless another one does. */
  addOpenWindowIds(...ids: number[]): void {
    WindowRoutes.getInstance().addOpener(this, ids);
  }

  addCloseWindowIds(...ids: number[]): void {
    WindowRoutes.getInstance().addCloser(this, ids);
  }

  #begin(): void {
    if (this.#begun) return;
    this.#begun = true;
    this.initListeners();
    this.onInit();
    for (const { uiId, funcId, module, openParentUI } of this.tabLabelDatas ?? []) {
      this.addOpenWindowIds(uiId, funcId);
      this.addCloseWindowIds(uiId, funcId);
      if (module) Object.assign(module, { parentModule: this, openParentUI });
    }
    WindowRoutes.getInstance().canUseModules.push(this);
  }

  /** The parent's window, which has to come up with this one. */
  get #hiddenParent(): BaseModule | undefined {
    const parent = this.openParentUI === false ? undefined : this.parentModule;
    return parent?._ispop ? undefined : parent;
  }

  get #mustLoad(): boolean {
    if (!this.isLoaded && !this.isLoading) return true;
    return !!this.#hiddenParent && !this.#hiddenParent.isLoaded;
  }

  /** Loads what is missing, for the parent too, whose window is made first. */
  #load(): void {
    const parent = this.#hiddenParent;
    if (!parent || parent.isLoaded) {
      this.startLoadModule(this.UIResUrls);
      return;
    }
    parent.#resources.share(parent.UIResUrls);
    this.startLoadModule(
      [...new Set([...this.UIResUrls, ...parent.UIResUrls])],
      parent.onModuleLoadComplete,
      [],
      parent,
    );
  }

  #bringUp(window: UI): void {
    if (!this.#isOpen && !this.#open()) return;
    this.runOpening(() => this.changeListeners(true));
    window.visible = true;
    window.once('leave', this, this.#left);
    if (this.parentLayer) this.#addTo(this.parentLayer, window);
    if (this._ispop) this.#resources.use();
  }

  /** Opens the window, and the parent's window round it. False when nothing is left to do. */
  #open(): boolean {
    this.#isOpen = true;
    this.refreshTab();
    this.runOpening(() => this.onOpen());
    if (!this._ispop) {
      this.dropOpeningListeners();
      return false;
    }
    this.#playSound((this.moduleUI as Sounding).openSound ?? OPEN_SOUND);
    const parent = this.#hiddenParent;
    if (!parent) return true;
    parent.#choose(parent.tabLabelDatas?.find(tab => tab.module === this && tab.isSelect) ?? parent.#tabOf(this));
    parent.show();
    // The parent has shown its tab, and this module with it.
    return this._ispop && !this.isPop && !!this.parentLayer;
  }

  #takeOff(): void {
    this.moduleUI?.removeSelf();
    this.#left();
  }

  #left(): void {
    if (!this.#isOpen) return;
    this.#isOpen = this._ispop = false;
    this.#playSound(CLOSE_SOUND);
    this.#resources.rest();
    this.dropOpeningListeners();
    this.#closeTabs();
    this.changeListeners(false);
    this.onClose();
  }

  #playSound(name: string): void {
    if (this.parentLayer === LayerManager.panel) SoundPlayer.playSound(name);
  }

  #addTo(layer: DisplayNode, window: UI): void {
    if (window.width > BIG && (layer === LayerManager.panel || layer === LayerManager.subPanel)) {
      GlobalFlags.hasBigPanel = true;
      LayerManager.scene?.sceneBG?.setAllThingVisible(false);
    }
    layer.addChild(window);
  }

  #useFrame(frame: ModuleFrame): void {
    if ('selectChange' in frame) frame.selectChange = tab => this.#changeTab(tab as TabLabelVO);
    for (const { module } of this.tabLabelDatas ?? []) if (module) module.parentLayer ??= frame.boxUI;
  }

  #tabOf(module: BaseModule): TabLabelVO | undefined {
    return this.tabLabelDatas?.find(tab => tab.module === module);
  }

  #choose(target: TabLabelVO | undefined): void {
    this.openTarget = target;
    for (const tab of this.tabLabelDatas ?? []) tab.isSelect = tab === target;
  }

  #changeTab(tab: TabLabelVO): void {
    this.#choose(tab);
    this.#closeTabs(tab.module);
    this.onChangeUI(tab, tab.params);
  }

  /** A tab's module that still loads must not come up when its tab is no longer shown. */
  #closeTabs(kept?: BaseModule): void {
    for (const { module, openParentUI } of this.tabLabelDatas ?? []) {
      if (module && module !== kept && openParentUI !== false) module.close();
    }
  }
}
