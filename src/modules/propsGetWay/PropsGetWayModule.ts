import { catalogText, notice1 } from '#core/globals';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGetConfig } from '#data/items/ItemGetConfig';
import type { ItemGetWayVO } from '#data/items/ItemGetWayVO';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { type DisplayNode, type Handler, type PointerInfo, pointer, runCallback, stage } from '#engine';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { GoodsOffer } from './GoodsOffer';
import { PropsGetWayView } from './view/PropsGetWayView';

/** What is listed, and for whom. */
interface Listing {
  readonly ways: readonly ItemGetWayVO[];
  onClose?: Handler | null;
  /** Runs when the player has followed one of the ways. */
  onSuccess?: Handler | null;
  /** The place of a list that pops up in a window, one of `PLACES`. */
  readonly position?: number;
}

/** Where a list pops up: shares of the free room beside and above it, clockwise. */
const PLACES = [
  [0.5, 0],
  [1, 0],
  [1, 0.5],
  [1, 1],
  [0.5, 1],
  [0, 1],
  [0, 0.5],
  [0, 0],
] as const;
/** The place at which a press elsewhere does not close the list. */
const FIRM_PLACE = 7;
const NO_WAY = 8016501;

/** Shows the player where an item comes from, and leads him there. */
export class PropsGetWayModule extends BaseModule<PropsGetWayView> {
  readonly #offer = new GoodsOffer();
  #listing: Listing = { ways: [] };

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_PROPS_GET_WAY, this.showWaysOf);
    this.addMessageListener(ModuleCommand.OPEN_PROPS_GET_WAY2, this.popUpWays);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/propsGetWay.json'];
    this.addOpenWindowIds(FunctionUIConst.UI_PROPS_GET_WAY);
  }

  /** Shows the tooltip of an item, which in turn lists the ways to it. Asked for with [template, count]. */
  override openWindow(_id: number, params?: unknown): void {
    const [tempId, count] = Array.isArray(params) ? params : [];
    const item = ItemConfig.getInstance().itemVO(Number(tempId));
    if (!item) return;
    item.needNum = Math.max(1, Number(count) || 0);
    item.fromType = ItemSource.WAYS;
    stage.raise('showTip', ItemConfig.getInstance().getToolTip(item));
  }

  /** What the window id has opened is the tooltip, which must not stay without its list. */
  override closeWindow(): void {
    super.closeWindow();
    LayerManager.tip.closeAll();
  }

  protected override onActive(): void {
    this.moduleUI ??= Object.assign(new PropsGetWayView(), { pickHandler: (way: ItemGetWayVO) => this.#follow(way) });
  }

  protected override onOpen(): void {
    const view = this.moduleUI!;
    const { ways, position } = this.#listing;
    view.dataSource = ways;
    view.move(0, 0);
    view.imgBg.visible = position !== undefined;
    if (position !== undefined) this.#placePopUp(view, position);
  }

  protected override onClose(): void {
    const { onClose } = this.#listing;
    this.#listing = { ways: [] };
    pointer.off('press', this, this.#pressed);
    this.moduleUI?.removeSelf();
    runCallback(onClose ?? null);
  }

  private showWaysOf(item: ItemVO, box: DisplayNode, onClose?: Handler | null): void {
    const ways = [...(ItemGetConfig.getInstance().getBaseCfgs(item.tempId) ?? [])];
    this.#list(box, { ways: ways.sort(ArrayUtil.ascendingAttr<ItemGetWayVO>('order')), onClose });
  }

  private popUpWays(
    wayIds: readonly number[],
    window?: DisplayNode | null,
    onSuccess?: Handler | null,
    position = FIRM_PLACE,
  ): void {
    const { uidDic } = ItemGetConfig.getInstance();
    this.#list(window, { ways: wayIds.flatMap(id => uidDic.get(id) ?? []), onSuccess, position });
  }

  #list(parent: DisplayNode | null | undefined, listing: Listing): void {
    this.close();
    if (!listing.ways.length) {
      notice1(catalogText(NO_WAY));
      return;
    }
    this.#listing = listing;
    this.parentLayer?.off('leave', this, this.close);
    this.parentLayer = parent ?? undefined;
    parent?.on('leave', this, this.close);
    this.show();
  }

  /** A list that popped up closes when the map changes, and mostly when the player presses beside it. */
  #placePopUp(view: PropsGetWayView, position: number): void {
    const [across, down] = PLACES[position] ?? PLACES[FIRM_PLACE];
    const { width = 0, height = 0 } = this.parentLayer ?? {};
    view.move(Math.floor((width - view.width) * across), Math.floor((height - view.height) * down));
    this.addMessageListener(ModuleCommand.CHANGE_MAP_ID, this.close);
    if (position !== FIRM_PLACE) pointer.on('press', this, this.#pressed);
  }

  #pressed({ target }: PointerInfo): void {
    if (!this.moduleUI?.contains(target)) this.close();
  }

  /** Where the way leads may close the list, so what is to be told is taken first. */
  #follow({ funcId, goodsId, link }: ItemGetWayVO): void {
    if (funcId && !FuncOpenManager.getInstance().checkAndShowTips(funcId)) return;
    const { onSuccess } = this.#listing;
    this.#listing.onSuccess = undefined;
    if (goodsId) this.#offer.make(goodsId);
    else {
      TextLinkParser.parseText(link);
      LayerManager.tip.closeAll();
    }
    runCallback(onSuccess ?? null);
    this.dispatch(ModuleCommand.PROPS_GET_WAY_GO_TO);
  }
}
