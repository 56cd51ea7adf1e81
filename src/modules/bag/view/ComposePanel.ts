import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { type ComposeRow, ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { CastingDrop_C, PropsVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { ItemGrid } from '#ui/items/ItemGrid';
import { CastShow } from './CastShow';
import { ComposePanelUI } from './ui/ComposePanelUI';

/** Columns that hold shares are in ten-thousandths. */
const WHOLE = 10_000;
const PERCENT = 100;
/** How often a recipe is cast at a time. */
const CASTS = 1;

/** Shows the recipes, what the chosen one takes and gives, and how a cast went. */
export class ComposePanel extends ComposePanelUI {
  readonly #show = new CastShow(this, () => this.#end());
  /** What the player has made and has yet to be told of. */
  readonly #made: PropsVO[] = [];
  /** The player has cast, and has neither left nor chosen a recipe since. */
  #isAwaited = false;

  constructor(private readonly cast: (recipeId: number, count: number) => void) {
    super();
    // The recipe on show stays. Without one it is the first, which can be cast if any can.
    const select = (cells: readonly ItemGridVO[]) => cells.findIndex(cell => cell.composeMode === this.#recipe);
    this.list.follow(({ composeMode }) => composeMode!.id, { select });
    this.list.renderHandler = (cell: ItemGrid, index: number) => this.#mark(cell, index);
    this.list.selectHandler = () => this.#showRecipe();
    this.btnCompose.clickHandler = () => this.#startCast();
    this.on('leave', this, this.#leave);
  }

  onComposeBack({ success, error }: CastingDrop_C): void {
    this.#made.push(...success);
    this.#showLoss(error > 0 ? error : '');
    this.#show.play(this.item1, this.item2, success.length > 0);
  }

  /** Whatever comes into the bag changes the list: the player's choice stays. */
  protected override onData(): void {
    this.list.scrollBar.stop();
    this.list.array = this.dataSource;
    if (this.#isCasting) this.num1.text = this.num2.text = '';
    else this.#showRecipe();
  }

  /** The server has yet to say how the cast went, or the player to see it. */
  get #isCasting(): boolean {
    const isUnderWay = Connection.getInstance().isWaitingOn(Cmd.CastingDrop_S) || this.#show.isPlaying;
    return this.#isAwaited && isUnderWay;
  }

  get #recipe(): ComposeRow | undefined {
    return this.list.selectedItem?.composeMode;
  }

  #showRecipe(): void {
    const recipe = this.#recipe;
    this.#isAwaited = false;
    this.list.refresh();
    if (!recipe) return;
    const items = ItemConfig.getInstance();
    const { props: material, targetId, probability } = recipe;
    this.item1.dataSource = items.getItemGridVO(material);
    this.item2.dataSource = Object.assign(items.getItemGridVO(items.getItemByTemplateId(targetId)), { num: CASTS });
    this.lblProbability.text = `成功率:${probability / PERCENT}%`;
    this.#showCounts(recipe);
    this.#showLoss(this.#lossOf(recipe));
  }

  #showCounts({ props: { tempId, num } }: ComposeRow): void {
    const owned = BagData.getInstance().getItemTotalNumByTempId(tempId);
    const isEnough = owned >= num * CASTS;
    this.num1.text = `${owned}/${num * CASTS}`;
    this.num2.text = CASTS;
    this.num1.color = this.num2.color = isEnough ? ClientConst.GREEN : ClientConst.RED;
    this.btnCompose.visible = isEnough;
    this.lblTips.visible = !isEnough;
  }

  /** What a failure takes: so many, or a share while there is too little for a cast. */
  #lossOf({ props, probability, failCos }: ComposeRow): string | number {
    if (probability >= WHOLE) return '';
    const canCast = (this.list.selectedItem?.num ?? 0) > 0;
    return canCast ? Math.ceil((props.num * CASTS * failCos) / WHOLE) : `${failCos / PERCENT}%`;
  }

  #showLoss(loss: string | number): void {
    this.boxFail.visible = loss !== '';
    this.lblFail.text = loss;
  }

  #startCast(): void {
    const recipe = this.#recipe;
    if (!recipe) return;
    const { tempId, num } = recipe.props;
    if (BagData.getInstance().getItemTotalNumByTempId(tempId) < num * CASTS) {
      notice1('材料不足');
      return;
    }
    this.#isAwaited = true;
    this.cast(recipe.id, CASTS);
  }

  #end(): void {
    this.#tellMade();
    this.#showRecipe();
  }

  #tellMade(): void {
    const items = ItemConfig.getInstance().getItemVoByPropsVOs(this.#made.splice(0));
    if (items) DispatchManager.dispatchEvent(ModuleCommand.OPEN_CONGRATULATE_GET, [items]);
  }

  #leave(): void {
    this.#isAwaited = false;
    this.#show.stop();
    this.#tellMade();
  }

  /** The one mark lies on the chosen cell. Cells are used again for other recipes. */
  #mark(cell: ItemGrid, index: number): void {
    const mark = this.imgSelect2;
    if (index === this.list.selectedIndex) cell.addChild(mark).visible = true;
    else if (mark.parent === cell) mark.visible = false;
  }
}
