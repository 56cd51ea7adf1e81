import { BagData } from '#data/bag/BagData';
import { type ComposeRow, ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { CastingDrop_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { BaseModule } from '../base/BaseModule';
import { ComposePanel } from './view/ComposePanel';

/** A recipe's product, with the number of times that the player can pay for it. */
function cellOf(recipe: ComposeRow): ItemGridVO {
  const items = ItemConfig.getInstance();
  const { tempId, num } = recipe.props;
  const count = Math.floor(BagData.getInstance().getItemTotalNumByTempId(tempId) / num);
  const cell = items.getItemGridVO(items.getItemByTemplateId(recipe.targetId));
  return Object.assign(cell, { num: count, composeMode: recipe, showTip: false, redDot: count > 0 });
}

/** Turns materials into better things, with some luck. */
export class CastingModule extends BaseModule<ComposePanel> {
  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.onBagChange);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.onBagChange);
    this.addMessageListener(ModuleCommand.FUNC_OPEN_INIT_EVENT, this.onBagChange);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/bag.json', 'res/ui/compose.json', 'proto/Casting.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new ComposePanel((id, num) => this.sendOnce({ id, num }, Cmd.CastingDrop_S, Cmd.CastingDrop_C));
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.CastingDrop_C, this.onCastingDrop_C);
    // A refused cast has taken nothing: its counts show again.
    this.addSocketListener(Cmd.Exception_C, this.onBagChange);
    this.onBagChange();
  }

  private onBagChange(): void {
    const cells = ItemConfig.getInstance().composeList.map(cellOf);
    const [castable, others] = [cells.filter(({ num }) => num > 0), cells.filter(({ num }) => num <= 0)];
    const isOpen = FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_CASTING);
    if (isOpen && castable.length) RedPointUtil.addRedIcon(RedID.v2101);
    else RedPointUtil.removeRedIcon(RedID.v2101);
    if (this._ispop && this.moduleUI) this.moduleUI.dataSource = [...castable, ...others];
  }

  private onCastingDrop_C(reply: CastingDrop_C): void {
    this.moduleUI?.onComposeBack(reply);
  }
}
