/*
 * Builds item and equipment tooltips from the tables and stacks them in two columns. Each one is
 * made, given an item with extra fields laid over it, filled, and then placed at the end of the
 * shorter column. The filling has to come before the placing, because the size of a tooltip
 * depends on its contents.
 */
import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { AttrUtil } from '#data/roles/AttrUtil';
import { stage, TIP_CLICKED, TooltipManager, View } from '#engine';
import { PropsGetWayModule } from '#modules/propsGetWay/PropsGetWayModule';
import type { BaseTips } from '#modules/tips/view/BaseTips';
import { EquipTips } from '#modules/tips/view/EquipTips';
import { ItemTips } from '#modules/tips/view/ItemTips';
import { FunctionConst } from '#tables/FunctionConst';
import { readTables } from './readTables';
import { startGallery } from './startGallery';

const SCALE = 0.68;
const COLUMNS = 2;
const MARGIN = 14;
const SWORD = 10_110;
const HOUR_MS = 3_600_000;

const BACKPACK = { id: 1, fromType: 1 };
const WORN = { id: 2, fromType: 5 };

/** Shows tooltips of all kinds side by side. They are larger in the game. */
export class TipsGallery extends View {
  readonly #layer = this.addChild(new TooltipManager());
  /**
   * The y at which the next tooltip of each column begins.
   */
  readonly #ends = new Array<number>(COLUMNS).fill(MARGIN);

  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    this.size(stage.width, stage.height);
    startGallery(this);
  }

  #fill(): void {
    FuncOpenManager.getInstance().initFuncOpen([{ id: FunctionConst.FUNCTION_EQUIP_QUENCH }]);
    PropsGetWayModule.getInstance();
    this.#layer.tipState = TIP_CLICKED;
    const refineAttrs = AttrUtil.getAttrVOs('gongJi,144|fangYu,96|hpMax,1440');
    const strengthen = { refineLv: 3, refineAttrs };
    this.#show(EquipTips, SWORD + 7, { ...WORN, tipVO: { strengthen } });
    this.#show(ItemTips, 42_003, BACKPACK);
    this.#show(EquipTips, SWORD + 2);
    // Reckoned from the moment of filling, so the time lies one hour ahead whenever the gallery is
    // opened.
    this.#show(ItemTips, 42_004, { timestamp: TimeUtil.getMilliseconds() + HOUR_MS });
    this.#show(EquipTips, SWORD + 5);
    this.#show(ItemTips, 240_002);
    // Puts three of this item in the bag before its tooltip is made, so that the tooltip finds it
    // owned.
    this.#hold(40_012);
    this.#show(ItemTips, 40_012);
    this.#show(ItemTips, 230_102, { fromType: 103 });
  }

  #hold(tempId: number): void {
    // The cast lets a partial record through the compiler; it has no fields beyond these five.
    BagData.getInstance().updateItemVOByID({ id: 9, gridId: 1, tempId, num: 3, canUseNum: 3 } as never);
  }

  #show(Tips: new () => BaseTips, id: number, fields: object = {}): void {
    const tips = this.#layer.addChild(new Tips());
    // The extra fields are written onto the object itemVO returns and win over its own fields of
    // the same name. The id has to be in the tables.
    tips.vo = Object.assign(ItemConfig.getInstance().itemVO(id)!, fields) as ItemVO;
    tips.setDataSource(tips.vo);
    // On a tie indexOf finds the left column. The first tooltip, if 500 high, moves that column's
    // end from 14 to 14 + 340 + 14 = 368, so the second goes to the right.
    const column = this.#ends.indexOf(Math.min(...this.#ends));
    tips.scale(SCALE);
    // Width and height are unscaled, hence the factor. The left edge follows from this tooltip's
    // own width, so the right column is straight only if its tooltips are equally wide.
    tips.move(MARGIN + column * (tips.width * SCALE + MARGIN), this.#ends[column]!);
    this.#ends[column]! += tips.height * SCALE + MARGIN;
  }
}
