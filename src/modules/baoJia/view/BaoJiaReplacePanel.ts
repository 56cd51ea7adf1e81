import { DispatchManager } from '#core/schedule/DispatchManager';
import type { EquipVO } from '#data/items/EquipVO';
import { GuideID } from '#data/progress/GuideID';
import { SettingManager } from '#data/SettingManager';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Question } from '#ui/messages/Question';
import type { ForgeOrders } from '../ForgeOrders';
import { changeForgeSetting, ForgeSetting } from '../forgeSettings';
import { NAME_SIZE, pieceLook } from './pieceLook';
import { BaoJiaEquipReplaceUI } from './ui/BaoJiaEquipReplaceUI';

/** Between the columns and the bottom of the stage. */
const BELOW = 270;
const LOSES_BETTER = '此件宝甲的效果比现有宝甲更好，是否分解？<br/>（分解会使宝甲永久消失）';
const WEARS_WORSE = '替换此宝甲后战力下降，原宝甲分解是否继续？';

/** A forged piece beside the worn one. The player wears it or decomposes it; the worse choice is asked about. */
export class BaoJiaReplacePanel extends BaoJiaEquipReplaceUI {
  readonly _param = FunctionUIConst.UI_BAO_JIA_REPLACE;
  /** The piece that is worn in the slot. Set it before the new one. */
  orgSource: EquipVO | undefined;
  /** When it has left the stage: whether the player has put it aside without a choice. */
  outerClose = false;

  readonly #decomposing = new Question('goAhead');
  readonly #wearing = new Question('goAhead');

  constructor(private readonly orders: ForgeOrders) {
    super();
    const { btnReplace, btnBroken, chk, boxOrg, boxNew } = this.comparison;
    boxOrg.lblName.fontSize = boxNew.lblName.fontSize = NAME_SIZE;
    chk.label = '替换后自动舍弃原装备';
    chk.on('change', this, this.#keepTick);
    btnReplace.clickHandler = () => this.onClickReplaceEquip();
    btnBroken.clickHandler = () => this.onBrokenEquip();
    GuideID.regiestUI(GuideID.ID104, btnReplace);
    this.on('enter', this, this.#enter);
  }

  override removeSelf(): void {
    this.outerClose = false;
    super.removeSelf();
  }

  onClickReplaceEquip(): void {
    if (this.comparison.isUnseen) return;
    const piece = this.dataSource!;
    const wear = () => this.orders.wear(piece);
    if (this.#gain < 0) this.#wearing.ask(WEARS_WORSE, wear, { okLabel: '替换', noLabel: '取消', window: this });
    else wear();
  }

  onBrokenEquip(): void {
    if (this.comparison.isUnseen) return;
    const piece = this.dataSource!;
    const decompose = () => {
      this.orders.decompose([piece]);
      this.removeSelf();
    };
    if (this.#gain > 0)
      this.#decomposing.ask(LOSES_BETTER, decompose, { okLabel: '分解', noLabel: '取消', window: this });
    else decompose();
  }

  protected override onData(): void {
    const { dataSource: piece, orgSource: worn } = this;
    if (!piece) return;
    this.comparison.show(
      pieceLook(piece, { before: worn?.baseAttrs ?? [] }),
      worn && pieceLook(worn, { isWorn: true }),
    );
    this.height = this.comparison.height + BELOW;
  }

  /** In power, over the worn piece; 0 without one. */
  get #gain(): number {
    return this.orgSource ? this.dataSource!.power - this.orgSource.power : 0;
  }

  #enter(): void {
    this.outerClose = true;
    this.comparison.chk.selected = SettingManager.autoForgetBJ;
  }

  #keepTick(): void {
    const { selected } = this.comparison.chk;
    if (selected === SettingManager.autoForgetBJ) return;
    changeForgeSetting(ForgeSetting.autoForget, Number(selected));
    DispatchManager.dispatchEventN(ModuleCommand.SAVE_SETTING, 0);
  }
}
