/*
 * Keeps what has changed until the atlas is loaded, then hands it to a popup for power and a
 * flying column for attributes. Both messages store their change first and then show it, schedule
 * it or start the load; onActive shows what had to wait. Power keeps one number, the last, while
 * attributes gather in a list. Each view is made on first need and used again after that.
 */
import { AttrConfig } from '#data/roles/AttrConfig';
import { type DisplayNode, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { type AttributeChange, AttributeFlyLayer } from './view/AttributeFlyLayer';
import { PowerChangeView } from './view/PowerChangeView';

/** Changes that come within this time fly together. */
const BATCH_MS = 200;

/** One that is shown already begins anew. */
function raise<Node extends DisplayNode>(node: Node): Node {
  // Leaving the stage stops a running column, and adding the node again puts it over the layer's
  // other children.
  node.removeSelf();
  return LayerManager.top.addChild(node);
}

/** Shows over everything how the role's power and attributes have just changed. */
export class PowerChangeModule extends BaseModule {
  popupView: PowerChangeView | undefined;
  column: AttributeFlyLayer | undefined;
  /** What has not been shown yet. */
  #difference: number | undefined;
  #changes: AttributeChange[] = [];

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_POWER_CHANGE, this.openWinPower);
    this.addMessageListener(ModuleCommand.OPEN_ATTRIBUTE_FLY, this.openWinAttrFly);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/powerChange.json'];
    this.disposeOnClose = this.isShowLoadBar = false;
  }

  protected override onActive(): void {
    this.#showPower();
    this.#flyBatch();
  }

  /** The next change tries again, and these would be stale by then. */
  override onLoadError(): void {
    super.onLoadError();
    this.#difference = undefined;
    this.#changes = [];
  }

  openWinPower(difference = 0): void {
    this.#difference = difference;
    if (this.isLoaded) this.#showPower();
    else this.#load();
  }

  openWinAttrFly(targetId: string, changes: readonly AttributeChange[]): void {
    for (const { key, value } of changes) {
      this.#changes.push({ key, value });
      if (GameParams.debugMode) console.log(`${AttrConfig.getAttrName(key)}---${value}---${key} target:${targetId}`);
    }
    // Once loaded, the first change starts a wait of BATCH_MS and later ones join it. Before that
    // they wait for onActive.
    if (!this.isLoaded) this.#load();
    else if (!timers.has(this, this.#flyBatch)) timers.once(BATCH_MS, this, this.#flyBatch);
  }

  #load(): void {
    // Power and attributes often change together, and this lets the second request share the load
    // of the first.
    if (!this.isLoading) this.startLoadModule(this.UIResUrls);
  }

  #showPower(): void {
    // The check is for undefined, so a difference of 0 is shown as well.
    if (this.#difference !== undefined) raise((this.popupView ??= new PowerChangeView())).setLinkData(this.#difference);
    this.#difference = undefined;
  }

  #flyBatch(): void {
    if (!this.#changes.length) return;
    // raise must come before setLinkData: the leave it causes clears the column's timers and
    // tweens, which would halt rows already started. splice empties the store as it hands the
    // changes on.
    raise((this.column ??= new AttributeFlyLayer())).setLinkData(this.#changes.splice(0));
    // A change 50 ms after a batch thus flies at 200 ms, not at once. With nothing left to fly,
    // the chain of timers ends.
    timers.once(BATCH_MS, this, this.#flyBatch);
  }
}
