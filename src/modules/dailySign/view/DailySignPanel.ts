import { FunctionUIConst } from '#tables/FunctionUIConst';
import { DailySignConfig } from '../DailySignConfig';
import type { DailySignModule } from '../DailySignModule';
import { DailySignItem } from './DailySignItem';
import { DailySignPanelUI } from './ui/DailySignPanelUI';

const LAST_DAY = 7;

/** The seven rewards, and the button while a sign-in is owed. */
export class DailySignPanel extends DailySignPanelUI {
  readonly _param = FunctionUIConst.UI_SEVEN_DAY_LOGIN;

  constructor(module: DailySignModule) {
    super();
    this.title.skin = 'dailySign/img_title.png';
    this.boxUI.mouseEnabled = false;
    this._list.cell = DailySignItem;
    this.btn_sign.clickHandler = () => module.onSign_S();
    this.on('enter', this, () => this._eff.play()).on('leave', this._eff, this._eff.stop);
  }

  protected override onData(): void {
    const { signNum, day } = this.dataSource;
    const isOwed = signNum < day;
    this.txt_state.text = `第${day}天${isOwed ? '待签到' : ''}`;
    this.btn_sign.visible = isOwed;
    this.imgSigned.visible = !isOwed;
    this._list.array = Array.from({ length: LAST_DAY - 1 }, (_, index) => ({
      day: index + 1,
      isSigned: index < signNum,
    }));
    this.itemBox7.showGou = signNum >= LAST_DAY;
    this.itemBox7.dataSource = DailySignConfig.getInstance().awardOf(LAST_DAY);
  }
}
