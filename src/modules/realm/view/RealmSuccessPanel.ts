import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { RoleGradeConfig, type StageRow } from '#data/roles/RoleGradeConfig';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { RealmSuccessUI } from './ui/RealmSuccessUI';

const LEAST_HEIGHT = 680;
const BELOW_ATTRIBUTES = 40;

/** What a break-through has brought. When it goes, the whole window closes. */
export class RealmSuccessPanel extends RealmSuccessUI {
  readonly #figure = this.bodySp.addChild(new RoleDisplay());

  constructor() {
    super();
    this.on('leave', this, this.#end);
  }

  showInfo(stage: StageRow | undefined): void {
    const before = stage && RoleGradeConfig.getInstance().stageDic.get(stage.grade - 1);
    this.popUp();
    this.#figure.updateLogo({ clothesId: GameData.roleVO.clothId });
    this.#figure.startPlay();
    if (!before) return;
    this.boxName1.show(before);
    this.boxName2.show(stage);
    this.attrBox.setData(before.gradeAttribute, stage.gradeAttribute, true);
    this.height = Math.max(LEAST_HEIGHT, this.attrBox.y + this.attrBox.height + BELOW_ATTRIBUTES);
  }

  #end(): void {
    this.#figure.stopPlay();
    DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_STAGE);
  }
}
