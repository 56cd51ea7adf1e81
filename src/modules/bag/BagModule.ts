import { DebugAlert } from '#core/DebugAlert';
import { catalogText, goodNews, notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { ConsumablesVO } from '#data/items/ConsumablesVO';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { SettingManager } from '#data/SettingManager';
import { later } from '#engine';
import type {
  AutoUseChange_C,
  BackpackList_C,
  BackpackUpdate_C,
  BackpackVO,
  MoveProps_S,
  PropsGiftData_C,
  UseProps_C,
} from '#proto';
import { BagEvent } from '#tables/BagEvent';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { type EventArguments, ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { BaseModule } from '../base/BaseModule';
import { ConsumableUse } from './ConsumableUse';
import { wear } from './EquipmentUse';
import { BagPanel } from './view/BagPanel';
import { ItemUseCount } from './view/ItemUseCount';

/** An item of the storage that goes into the bag. */
type TakenItem = EventArguments[typeof BagEvent.WAREHOUSE_ITEM_TO_BAG][0];

/** What has changed, by the status of an update. */
const Update = { bag: 0, wornTaken: 3 };
const FEW_GRIDS = 10;
const MIDNIGHT_MINUTES = 15;

/** Keeps the bag as the server tells it, and carries out what the player does with his items. */
export class BagModule extends BaseModule<BagPanel> {
  readonly #consumables = new ConsumableUse(this);
  /** As the player knows it. */
  #freeGrids = 20;
  // What the next events tell of.
  readonly #changedIds = new Set<number>();
  readonly #changedItems: ItemVO[] = [];
  readonly #newPieces = new Set<EquipVO>();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.BackpackList_C, this.onBackpackList);
    this.addSocketListener(Cmd.BackpackUpdate_C, this.onBackpackUpdate);
    this.addSocketListener(Cmd.UseProps_C, this.onUseProps);
    this.addSocketListener(Cmd.SellProps_C, this.onSellProps_C);
    this.addSocketListener(Cmd.DestroyProps_C, this.onDestroyProps_C);
    this.addSocketListener(Cmd.PropsGiftData_C, this.onPropsGiftData_C);
    this.addSocketListener(Cmd.AutoUseChange_C, this.onAutoUseChange_C);

    this.addMessageListener(BagEvent.BAG_ITEM_USE, this.usePropsHandler);
    this.addMessageListener(BagEvent.BAG_EQUIP_USE, this.requestEquipUse);
    this.addMessageListener(BagEvent.BAG_ITEM_MOVE, this.onBagItemMove);
    this.addMessageListener(BagEvent.BAG_OPEN_SPLIT_PANEL, this.openSplitPanel);
    this.addMessageListener(BagEvent.WAREHOUSE_ITEM_TO_BAG, this.onItemToBagEvent);
    this.addMessageListener(ModuleCommand.SELL_PROPS, this.onSellProps_S);
    this.addMessageListener(ModuleCommand.UPDATE_ROLE_EQUIP_DATA, this.onUpdateRoleEquip);
    // What the server said while the link was lost is missing.
    this.addMessageListener(ModuleCommand.Quick_Login_Enter, this.askItems);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/bag.json'];
    this.disposeOnClose = false;
  }

  protected override onActive(): void {
    this.moduleUI ??= new BagPanel();
  }

  /** The player sees what is known while the server tells how it is now. */
  protected override onOpen(): void {
    this.moduleUI?.showAllItem();
    this.askItems();
  }

  protected override onClose(): void {
    this.dispatch(ModuleCommand.BAG_PANEL_CLOSE);
  }

  private askItems(): void {
    this.askFor({}, Cmd.BackpackList_S);
  }

  private onBackpackList({ list, openNum, storageOpenNum }: BackpackList_C): void {
    const bag = BagData.getInstance();
    bag.openGridNum = storageOpenNum;
    bag.openPageNum = Math.ceil(storageOpenNum / ItemConfig.warePageNum);
    bag.initData(list);
    bag._bagTotalGrid = openNum;
    this.#countFreeGrids();
    if (this.moduleUI?.onStage) this.moduleUI.showAllItem();
    later.add(this, this.dispatchBagChange);
    later.add(this, this.dispatchBagEquipChange);
  }

  private onBackpackUpdate({ status, gridVO }: BackpackUpdate_C): void {
    if (status === Update.bag) this.#updateBag(gridVO.filter(record => record.status === Update.bag));
    else if (status === Update.wornTaken) this.#takeWorn(gridVO);
  }

  private onUseProps({ msg }: UseProps_C): void {
    if (msg) goodNews(HtmlUtil.escape(msg));
  }

  private onSellProps_C(): void {
    goodNews('出售成功');
  }

  private onDestroyProps_C(): void {
    goodNews('摧毁成功');
  }

  private onPropsGiftData_C({ tid, list }: PropsGiftData_C): void {
    const items = ItemConfig.getInstance();
    const content = items.getItemByTemplateId(tid).tempId ? items.getItemVoByPropsVOs(list) : undefined;
    if (content) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [content]);
  }

  private onAutoUseChange_C({ id, canUse }: AutoUseChange_C): void {
    const { noUseList } = ItemConfig.getInstance();
    ArrayUtil.remove(noUseList, id);
    if (canUse === 0) noUseList.push(id);
  }

  private usePropsHandler(item: ItemVO): void {
    if (item instanceof ConsumablesVO) this.#consumables.use(item);
  }

  private requestEquipUse(item: ItemVO, grid = -1): void {
    if (item instanceof EquipVO) wear(item, grid, this);
  }

  private onBagItemMove({ id, targetGridId }: MoveProps_S): void {
    this.sendSocketMessage({ id, targetGridId }, Cmd.MoveProps_S);
  }

  private openSplitPanel(item: ItemVO): void {
    ItemUseCount.instance.showSplit(item, num => this.sendSocketMessage({ id: item.id, num }, Cmd.SplitProps_S));
  }

  private onItemToBagEvent({ id, num, targetGridId, itemVO }: TakenItem): void {
    const take = (count: number) => {
      this.sendSocketMessage({ id, grid: targetGridId || 0, num: count }, Cmd.StorageGet_S);
    };
    if (num > 1 && itemVO) ItemUseCount.instance.showTakeout(itemVO, take);
    else take(num);
  }

  private onSellProps_S(ids: readonly number[]): void {
    this.sendSocketMessage({ ids: [...ids] }, Cmd.SellProps_S);
  }

  private onUpdateRoleEquip(): void {
    BagData.getInstance().updateArrows();
    this.dispatch(ModuleCommand.UPDATE_BAG_EQUIP_ARROW_DATA);
  }

  /** Tells at the end of the frame, once for all that has changed in it. */
  private dispatchBagChange(): void {
    const [ids, items] = [[...this.#changedIds], this.#changedItems.splice(0)];
    this.#changedIds.clear();
    this.dispatch(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [ids, items]);
    this.#checkRedDot();
  }

  private dispatchBagEquipChange(): void {
    const pieces = [...this.#newPieces];
    this.#newPieces.clear();
    this.dispatch(ModuleCommand.BAG_EQUIP_CHANGE_EVENT, [pieces]);
  }

  #updateBag(records: readonly BackpackVO[]): void {
    for (const record of records) {
      const item = BagData.getInstance().updateItemVOByID(record);
      if (item) this.#noteChange(item);
      else DebugAlert.alert_message(`${record.gridId}背包格子不存在`);
    }
    this.#countFreeGrids();
    later.add(this, this.dispatchBagChange);
    if (this.#newPieces.size) later.add(this, this.dispatchBagEquipChange);
    if (records.some(({ canUseNum }) => canUseNum > 0)) this.#useAfterMidnight();
  }

  #noteChange(item: ItemVO): void {
    if (item instanceof EquipVO && item.num > 0 && this.#isAnnounced(item)) this.#newPieces.add(item);
    this.moduleUI?.refreshItemGrid(item);
    this.#changedIds.add(item.tempId);
    this.#changedItems.push(item);
  }

  /** Plain pieces come in numbers while digging. They are told of only when the player has just opened a box. */
  #isAnnounced({ tempId }: EquipVO): boolean {
    const { baseAttrs } = ItemConfig.getInstance().getItemByTemplateId(tempId);
    const link = Connection.getInstance();
    // Of a stack he is first asked how many he means. Its use may stay unanswered, and he may dig meanwhile.
    const isUsing = link.isWaitingOn(Cmd.UseProps_S) && !link.isWaitingOn(Cmd.StoneDig_S);
    return !!baseAttrs?.length || (!SettingManager.autoDig && (GlobalFlags.useEquipBox || isUsing));
  }

  /** The server has taken pieces that were worn. */
  #takeWorn(records: readonly BackpackVO[]): void {
    const isSound = ({ num, tempId }: BackpackVO) => num <= 0 && tempId > 0;
    for (const record of records) if (!isSound(record)) notice1(`BackpackUpdate_C返回格子${record.gridId}`);
    const pieces = records.filter(isSound).map(({ tempId, gridId, id }) => {
      return { type: ItemConfig.getInstance().getItemByTemplateId(tempId).type, gridId, id };
    });
    if (pieces.length) this.dispatch(ModuleCommand.DISPOSE_ROLE_EQUIP, [pieces]);
  }

  #countFreeGrids(): void {
    const bag = BagData.getInstance();
    const free = bag._bagTotalGrid - bag.getBagUseGridNum();
    if (free <= FEW_GRIDS && free < this.#freeGrids) notice1(catalogText(8010240, free));
    this.#freeGrids = BagData.surplusNum = Math.max(0, free);
    if (free <= FEW_GRIDS) this.dispatch(ModuleCommand.SPE_EQUIP_AUTO_RECYCLING);
    else this.dispatch(ModuleCommand.MAIN_BAG_ICON_SHOW_EQUIP_RECYCLING_HINT, 0);
  }

  /** Shortly after midnight items can be used again, and those that are used by themselves are. */
  #useAfterMidnight(): void {
    const now = TimeUtil.getServerDate();
    if (now.getHours() !== 0 || now.getMinutes() >= MIDNIGHT_MINUTES) return;
    const { noUseList } = ItemConfig.getInstance();
    for (const item of BagData.getInstance().getAutoUseItems()) {
      if (!noUseList.includes(item.tempId)) this.#consumables.use(item);
    }
  }

  #checkRedDot(): void {
    const { v21 } = RedID;
    const isDue = BagData.getInstance().hasRedItem;
    if (isDue === RedPointUtil.hasRedId(v21)) return;
    if (isDue) RedPointUtil.addRedIcon(v21);
    else RedPointUtil.removeRedIcon(v21);
  }
}
